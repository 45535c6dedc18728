namespace Grimhold.Progression;

/// <summary>Holds the upgrade of each weapon, and points at the bench while one of them can be bought.</summary>
public sealed class WeaponUpgradesController : SceneService<WeaponUpgradesController>
{
    [Authored] public Upgrade[] upgrades = [];

    /// <summary>Raised when a level, or what the player can pay for, may have changed.</summary>
    public event Action? OnUpgradeDataUpdated;

    /// <summary>Whether the player can pay for any weapon on sale.</summary>
    public bool HasOffer => Array.Exists(upgrades, static it => it.IsOnSale && it.canBuy);

    /// <summary>Runs when the catalogue is loaded, before a weapon is chosen from it.</summary>
    public void Init()
    {
        foreach (var upgrade in upgrades) upgrade.Init();
        if (HeroStats.UsesUpgrades || WorldsController.instance.currentWorld is not { } world) return;

        world.weaponsUpgradeArrows?.AddIndicators(IndicatorType.WeaponUpgrade);
        LootContainer.onLootChanged += OnLootChanged;
        world.onRoomOpen.Add(_ => UpdateHelpArrows());
        After(0, this, static self => self.UpdateHelpArrows());
    }

    public Upgrade? Find(WeaponType weaponType) => Array.Find(upgrades, upgrade => upgrade.weaponType == weaponType);

    public void TryBuyWeaponUpgrade(WeaponType weaponType)
    {
        if (Find(weaponType) is { } upgrade) upgrade.BuyUpgrade().Forget();
        else Log.Error($"Can't upgrade {weaponType}, upgrade not found!");
    }

    public void Refresh()
    {
        UpdateHelpArrows();
        OnUpgradeDataUpdated?.Invoke();
    }

    public void ResetAll() => Array.ForEach(upgrades, upgrade => upgrade.ResetData());

    protected override void OnGone()
    {
        LootContainer.onLootChanged -= OnLootChanged;
        base.OnGone();
    }

    private void OnLootChanged(LootContainerData loot)
    {
        if (loot.lootType == LootType.Coin_1) Refresh();
    }

    private void UpdateHelpArrows() =>
        WorldsController.instance.currentWorld?.SetActiveWeaponsUpgradeHelpArrows(HasOffer);
}
