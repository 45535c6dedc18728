namespace Grimhold.Gameplay;

public interface IRogueliteBuffPanel : IScreen
{
    /// <summary>Offers up to three perks. Without any it offers coins.</summary>
    void SetBuffs(IReadOnlyList<RogueliteBuffType> perks);
}

/// <summary>The choice at a level-up. It closes on the change of a perk's level, whoever has granted that.</summary>
public sealed class RogueliteBuffPanel : UIScreen, IRogueliteBuffPanel
{
    /// <summary>Real seconds for which the choice is shown; two levels light two stars and take longer.</summary>
    private const float CloseDelay = 1, DoubleCloseDelay = 1.5f;

    [Authored] public RogueliteBuffView[] _rogueliteBuffViews = [];

    /// <summary>Holds the caption and both buttons that take all perks.</summary>
    [Authored] public SceneObject _getAllObject = null!;

    [Authored] public LootPurchaseButton _gemButton = null!;
    [Authored] public PurchaseButton _rewardedButton = null!;
    [Authored] public Label _levelText = null!;

    private AnalyticsPlacement _gemPlacement;
    private bool _isClosing;

    static RogueliteBuffPanel() => Statics.OnNewRun(() => OnBuffObtained = null);

    /// <summary>Raised after a choice, just before the screen closes.</summary>
    public static event Action? OnBuffObtained;

    public void SetBuffs(IReadOnlyList<RogueliteBuffType> perks)
    {
        foreach (var card in _rogueliteBuffViews) card.DisableView();
        _getAllObject.SetActive(perks.Count > 1);
        if (perks.Count == 0)
        {
            _rogueliteBuffViews[0].SetGoldPanel();
            return;
        }

        var rewards = perks.Select(perk => new RogueliteBuffReward(perk, 1)).ToList();
        foreach (var (card, reward) in _rogueliteBuffViews.Zip(rewards)) card.SetBuffView(reward);

        _gemButton.SetRewards(rewards);
        _gemButton.SetAnalyticsPlacement(new(Placement.all_perks, "gem"));
        _gemButton.SetPrice(RogueliteUtils.Config.ClaimAllGemAmount, LootType.Gem_1);
        _gemPlacement = RogueliteUtils.Describe(Placement.roguelite_claim_all_gem, rewards);
        _rewardedButton.SetRewards(rewards);
        _rewardedButton.SetAnalyticsPlacement(RogueliteUtils.Describe(Placement.roguelite_claim_all_rewarded, rewards));
    }

    protected override void OnCreated()
    {
        _gemButton.OnPurchaseComplete += () => ZKAnalytics.SendRogueliteTrack(_gemPlacement);

        // The way out of the gem packs lies over a card, which a second click must not choose.
        _gemButton.OnPurchaseFailed += () => GiveTimeToRead(Require<Group>());
        _rewardedButton.OnPurchaseComplete += () => ZKAnalytics.SendRogueliteTrack(_rewardedButton.analyticsPlacement);
        foreach (var card in _rogueliteBuffViews)
        {
            card.OnBuffSelected += OnBuffSelected;
            card.OnGoldCollected += () => CloseAfterDelay(CloseDelay).Forget();
        }
    }

    protected override void OnEnabled() => RogueliteData.OnBuffLevelChanged += OnBuffLevelChanged;

    protected override void OnDisabled() => RogueliteData.OnBuffLevelChanged -= OnBuffLevelChanged;

    protected override void OnOpening()
    {
        _levelText.Text = LocaHelper.GetText("perks_level", RogueliteUtils.Data.CurrentLevel + 1);
        GiveTimeToRead(Require<Group>());
    }

    protected override void OnOpened() => ToggleCards(!_isClosing);

    private void OnBuffSelected(RogueliteBuffType perk)
    {
        ToggleCards(false);
        foreach (var card in _rogueliteBuffViews) card.ToggleVisibility(perk);
    }

    private void OnBuffLevelChanged(RogueliteBuffType perk, int increaseAmount) =>
        CloseAfterDelay(increaseAmount == 2 ? DoubleCloseDelay : CloseDelay).Forget();

    private void ToggleCards(bool isInteractable)
    {
        foreach (var card in _rogueliteBuffViews) card.ToggleBuffButtons(isInteractable);
    }

    private async Task CloseAfterDelay(float seconds)
    {
        if (_isClosing) return;

        _isClosing = true;
        _gemButton.IsInteractable = _rewardedButton.IsInteractable = false;
        ToggleCards(false);
        RogueliteUtils.Data.CompleteLevelUp();
        DataManager.Instance.SaveNextFrame(localOnly: true);
        Sound.Play(SoundKeys.Upgrade);

        await Wait.RealSeconds(seconds, LifeToken);
        OnBuffObtained?.Invoke();
        if (IsStaying) UI_Close();
    }
}
