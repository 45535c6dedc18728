namespace Grimhold.Progression;

/// <summary>Plays back chests that have been granted already.</summary>
public interface IChestOpeningView : IScreen
{
    /// <param name="chests">At least one. The list becomes the queue, and is used up.</param>
    /// <param name="callback">Runs when the last one has been closed.</param>
    void Show(List<ChestLoot> chests, Action? callback);
}

/// <summary>The chest wobbles until it is tapped, bursts open, and deals its cards. All in real time.</summary>
public sealed class ChestOpeningView : PausingScreen, IChestOpeningView
{
    /// <summary>A longer queue plays by itself.</summary>
    private const int MostSlowChests = 2;

    private const float FirstTapDelay = 0.2f;
    private const float TapDelay = 0.05f;
    private const float CardSeconds = 0.5f;
    private const float FastCardSeconds = 0.05f;
    private const float FastOpeningSeconds = 0.01f;
    private const float CollectDelay = 1;

    [Authored] public Image ChestIcon = null!;
    [Authored] public Group GridLayoutCanvas = null!;
    [Authored] public Button CollectButton = null!;

    /// <summary>Covers the screen, and takes the taps.</summary>
    [Authored] public Button SkipButton = null!;

    /// <summary>Lays out all cards at once.</summary>
    [Authored] public Button SkipAllButton = null!;

    [Authored] public SceneObject TapToOpenText = null!;
    [Authored] public List<Effect> OpenFX = [], BeforeOpenFX = [];

    /// <summary>Further entries are copied from the first one as needed.</summary>
    [Authored] public List<ChestLootVisual> LootVisuals = [];

    [Inject] private readonly UIManager _uiManager = null!;

    private List<ChestLoot> _incomingChests = [];
    private ChestLoot _loot = null!;
    private Action? _callback;
    private Tween? _motion;
    private Tween? _nextStep;
    private int _currentIndex;
    private float _skipTiming;
    private float _autoSkipTiming;
    private bool _veryFastChest;

    public enum State
    {
        /// <summary>The closed chest waits for a tap.</summary>
        ChestOpen = 0,
        CardOpen = 1,

        /// <summary>All cards are out.</summary>
        Resume = 2,
    }

    public State CurrentState { get; private set; }

    public override bool ShowBackground => false;

    public void Show(List<ChestLoot> chests, Action? callback)
    {
        _veryFastChest |= chests.Count > MostSlowChests;
        (_loot, _incomingChests, _callback) = (chests[0], chests, callback);
        chests.RemoveAt(0);

        StopPlaying();
        (CurrentState, _currentIndex) = (State.ChestOpen, 0);
        (_skipTiming, _autoSkipTiming) = (FirstTapDelay, _veryFastChest ? FastOpeningSeconds : 0);
        (ChestIcon.Sprite, GridLayoutCanvas.Alpha) = (_loot.Config.IconClosed, 0);
        TapToOpenText.SetActive(true);
        CollectButton.Object.SetActive(false);
        SkipAllButton.Object.SetActive(true);
        LootVisuals.Fill(_loot.Loots, (card, entry) => card.Setup(entry, ChestIcon.Transform));

        _motion = ChestMotion.Arrive(ChestIcon.Transform);
        _nextStep = Later(ChestMotion.SecondsUntilWobble, () => _motion = ChestMotion.Wobble(ChestIcon.Transform));
        GearsManager.DoVibrate();
    }

    /// <summary>What a tap does: it opens the chest, or deals the next card.</summary>
    public void Skip()
    {
        TapToOpenText.SetActive(false);
        if (CurrentState == State.Resume) return;

        StopPlaying(keepsChest: CurrentState == State.CardOpen);
        if (CurrentState == State.ChestOpen)
        {
            CurrentState = State.CardOpen;
            BeforeOpenFX.ForEach(effect => effect.Play());
            Sound.Play(SoundKeys.Knock);
            _motion = ChestMotion.Burst(ChestIcon.Transform, GridLayoutCanvas);
            _nextStep = Later(ChestMotion.SecondsUntilOpen, OpenLid);
            return;
        }

        LootVisuals[_currentIndex++].Skip();
        Deal();
    }

    public void SkipAll()
    {
        StopPlaying();
        CurrentState = State.Resume;
        (ChestIcon.Sprite, GridLayoutCanvas.Alpha) = (_loot.Config.IconOpened, 1);
        TapToOpenText.SetActive(false);
        LootVisuals.ForEach(card => card.Settle());
        OfferCollecting();
    }

    protected override void OnUpdate()
    {
        if (_skipTiming > 0 && (_skipTiming -= Time.RealDelta) <= 0) SkipButton.Interactable = true;
        if (_autoSkipTiming > 0 && (_autoSkipTiming -= Time.RealDelta) <= 0) Skip();
    }

    protected override void OnClosed()
    {
        base.OnClosed();
        StopPlaying();
        var callback = _callback;
        _callback = null;
        if (_incomingChests.Count > 0)
        {
            _uiManager.TryOpen<IChestOpeningView>()?.Show(_incomingChests, callback);
            return;
        }

        _veryFastChest = false;
        callback?.Invoke();
    }

    private void OpenLid()
    {
        GearsManager.DoVibrate();
        Sound.Play(SoundKeys.ChestOpens);
        OpenFX.ForEach(effect => effect.Play());
        ChestIcon.Sprite = _loot.Config.IconOpened;
        Deal();
    }

    private void Deal()
    {
        if (_currentIndex >= _loot.Loots.Count)
        {
            CurrentState = State.Resume;
            _nextStep = Later(CollectDelay, OfferCollecting);
            return;
        }

        LootVisuals[_currentIndex].Show();
        (_skipTiming, _autoSkipTiming) = (TapDelay, _veryFastChest ? FastCardSeconds : CardSeconds);
    }

    private void OfferCollecting()
    {
        SkipAllButton.Object.SetActive(false);
        CollectButton.Object.SetActive(true);
    }

    /// <summary>Drops whatever was to come next, and takes no tap until it is asked for again.</summary>
    private void StopPlaying(bool keepsChest = false)
    {
        (_skipTiming, _autoSkipTiming, SkipButton.Interactable) = (0, 0, false);
        _nextStep?.Stop();
        if (keepsChest) return;

        _motion?.Stop();
        ChestMotion.Rest(ChestIcon.Transform);
    }

    private Tween Later(float seconds, Action step) => Tween.Delay(seconds, step).InRealTime().EndWith(this);
}
