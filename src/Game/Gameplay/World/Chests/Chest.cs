using Gameplay.Core.Chests;

namespace Grimhold.Gameplay;

/// <summary>One of the places at which a world's chests appear.</summary>
public sealed class Chest : SceneComponent
{
    /// <summary>It does not pop up while the player is nearer than this, in metres.</summary>
    private const float Clearance = 1.5f;

    [Authored] public Transform dropTransform = null!;
    [Authored] public DropLootSettings dropLootSettings = new();

    /// <summary>The first row gives the number of coins and the worth of each.</summary>
    [Authored] public DropLootData[] dropLootDatas = [];

    [Authored] public Room roomOwner = null!;

    /// <summary>No indicator points at the chest until this is complete.</summary>
    [Authored] public Quest? reqQuest;

    [Authored] public SceneObject chestBody = null!, actionAreaBody = null!;

    /// <summary>Raised when it becomes visible.</summary>
    [Authored] public readonly WiredEvent onActivate = new();

    /// <summary>Raised when the menu has been used and has closed.</summary>
    [Authored] public readonly WiredEvent onOpenFromMenu = new();

    private static readonly AnalyticsPlacement Source = new(Placement.chest_in_game);

    private UIIndicator? uIIndicator;
    private LootDelivery? _coins;

    public bool isActivated { get; private set; }

    public void ActivateChest()
    {
        isActivated = true;
        chestBody.SetActive(false);
        actionAreaBody.SetActive(false);

        // Its room may still be building itself up. Either way it appears once it is enabled.
        SetActiveChest(false);
        SetActiveChest(true);
    }

    public void DeactivateChest()
    {
        isActivated = false;
        UpdateIndicator();
        FindAbove<WorldChests>(includeInactive: true)!.OnChestDeactiveted(this);
    }

    public void SetActiveChest(bool value) => Object.SetActive(value);

    public void OpenChestUI()
    {
        if (isActivated) ChestsCollectController.instance.OnChestOpen(this);
    }

    /// <summary>Its coins are the player's, and it is used up, before the menu closes and it is seen to open.</summary>
    public void Pay()
    {
        var (count, worth) = ChestsCollectController.instance.Chosen;
        _coins = PlayerLootCollector.instance.lootContainer.SendLoot(LootType.Coin_1, count * worth, Source, count);
        DataManager.Instance.Get<CoreGameChestDataContainer>().IsFirstChestOpened = true;
        FindAbove<WorldChests>(includeInactive: true)!.ForgetChest(this);
    }

    public void OnCollectFromMenu() => onOpenFromMenu.Invoke();

    public void DropLoot()
    {
        var (count, worth) = ChestsCollectController.instance.Chosen;
        Haptics.Success();
        GeneralLootDropController.instance.DropExactLoot(
            saveDropped: false, dropLootSettings, LootType.Coin_1, count, worth, dropTransform.Position,
            Source, hasTimer: false, userBonuses: false, useWorldMul: false, delivery: _coins);
    }

    protected override void OnWake() => reqQuest?.onComplete.Add(UpdateIndicator);

    protected override void OnEnabled()
    {
        if (isActivated) Run(Appear());
    }

    protected override void OnDisabled() => uIIndicator.IfAlive()?.SetActive(false);

    private IEnumerator<Wait> Appear()
    {
        // The hero is put in his place while the world loads.
        yield return Wait.Until(static () => GameController.instance.loaded);
        while (Transform.Position.Distance(PlayerController.instance.Transform.Position) < Clearance)
            yield return Wait.Seconds(1);

        chestBody.SetActive(true);
        actionAreaBody.SetActive(true);
        UpdateIndicator();
        onActivate.Invoke();
    }

    private void UpdateIndicator()
    {
        var isShown = isActivated && chestBody.IsActive && reqQuest is not { isComplete: false };
        if (isShown) uIIndicator ??= UIIndicatorsController.instance.CreateNewIndicator(IndicatorType.Chest, Transform);
        uIIndicator?.SetActive(isShown);
    }
}
