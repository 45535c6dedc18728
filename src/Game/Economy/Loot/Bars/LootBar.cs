namespace Grimhold.Economy;

/// <summary>An icon and an amount. Unless somebody sets it up, it follows its own kind of loot in the wallet.</summary>
public sealed class LootBar : Element
{
    private const int CountSteps = 4;
    private const float CountStepTime = 0.05f;
    private const float PunchTime = 0.22f;
    private const float PunchSize = 0.28f;

    [Authored] public Image lootImage = null!;
    [Authored] public Label amountText = null!;
    [Authored] public Attractor lootAttractor = null!;
    [Authored] public LootType lootType;

    /// <summary>With one, the bar keeps its old amount until the icons of a reward have landed.</summary>
    [Authored] public RewardReceiver? rewardReceiver;

    private LootDataContainer? _lootDataContainer;
    private bool _isSetup;
    private BigInteger _shown;
    private int _stepsLeft;
    private float _untilStep;
    private float _punchLeft;

    /// <summary>What the bar shows, or is counting towards.</summary>
    public BigInteger amount { get; private set; }

    public bool isActive => Object.IsActiveSelf;

    public GraveCurrencyLoss? GraveCurrencyLoss => Get<GraveCurrencyLoss>();

    private bool IsHeld => rewardReceiver is { WillReceive: true };

    /// <param name="selfSetup">Lets the bar still begin to follow the wallet when it starts.</param>
    public void SetBar(LootType type, Sprite? sprite, BigInteger value, bool selfSetup = false)
    {
        (lootType, _isSetup) = (type, !selfSetup);
        rewardReceiver?.SetIdentifier(RewardIdentifier.Of(type));
        SetBarSprite(sprite);
        SetBarText(value);
    }

    public void SetBarText(BigInteger value)
    {
        (amount, _stepsLeft) = (value, 0);
        Show(value);
    }

    /// <summary>Runs to a new amount in a few quick steps. A gain also makes the icon jump.</summary>
    public void CountTo(BigInteger value)
    {
        if (value > amount && !IsHeld) Punch();
        (amount, _stepsLeft) = (value, CountSteps);
    }

    public void Punch() => _punchLeft = PunchTime;

    public void SetBarSprite(Sprite? sprite) => lootImage.Sprite = sprite ?? lootImage.Sprite;

    public void SetActive(bool value) => Object.SetActive(value);

    public void SetParticleForAttractor(Effect particleSystem) => lootAttractor.Pull(particleSystem);

    protected override void OnStarted() => Run(SetUpAlone());

    // In real time: loot is also spent and granted while a screen pauses the game.
    protected override void OnUpdate()
    {
        if (_stepsLeft > 0 && !IsHeld) Count(Time.RealDelta);
        if (_punchLeft <= 0) return;

        _punchLeft = MathF.Max(0, _punchLeft - Time.RealDelta);
        lootImage.Transform.LocalScale = new Vector3(1 + PunchSize * Ease.InQuad.At(_punchLeft / PunchTime));
    }

    protected override void OnGone() => _lootDataContainer?.OnLootValueChanged -= OnLootValueChanged;

    private IEnumerator<Wait> SetUpAlone()
    {
        while (DataManager.Instance is not { InitFinished: true }) yield return Wait.NextFrame();
        if (_isSetup) yield break;

        _lootDataContainer = DataManager.Instance.Get<LootDataContainer>();
        SetBar(lootType, null, _lootDataContainer.GetLoot(lootType));
        _lootDataContainer.OnLootValueChanged += OnLootValueChanged;
    }

    private void OnLootValueChanged(string dataId, LootType type, BigInteger balance)
    {
        if (type == lootType && dataId == LootUtility.GetCurrentModeSaveId(type)) CountTo(balance);
    }

    private void Count(float delta)
    {
        _untilStep -= delta;
        if (_untilStep > 0) return;

        _untilStep = CountStepTime;
        var gap = amount - _shown;
        var step = gap / _stepsLeft--;
        if (!gap.IsZero) Show(_shown + (step.IsZero ? gap.Sign : step));
    }

    private void Show(BigInteger value)
    {
        _shown = value;
        amountText.Text = StringFormats.FormatBigInt(value);
    }
}
