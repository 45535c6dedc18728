namespace Grimhold.Progression;

/// <summary>The screen of the weapon bench.</summary>
public interface IWeaponNewUpgradePopup : IScreen;

/// <summary>A screen that sells the upgrades of one group.</summary>
public abstract class BenchScreen : UIScreen
{
    [Authored] public NewUpgradeGroupView UpgradeGroupView = null!;

    /// <summary>Each shows the weapon in the hero's hand.</summary>
    [Authored] public List<WeaponPortrait> HeldWeapon = [];

    private int _levelsAtOpening;

    protected static NewUpgradeGroupConfig Bench => NewUpgradeController.Instance.BenchUpgrades;

    /// <summary>What it sells from.</summary>
    protected virtual NewUpgradeGroupConfig Group => Bench;

    private int LevelsBought => UpgradeGroupView.UpgradeGroupConfig!.Configs.Sum(config => config.CurrentLevel);

    public void Hide() => UI_Close();

    protected override void OnOpening()
    {
        UpgradeGroupView.Init(Group, OnGroupRefreshed);
        UpgradeGroupView.Refresh();
        _levelsAtOpening = LevelsBought;
    }

    /// <summary>The hero reappears with a star effect.</summary>
    protected override void OnClosed()
    {
        if (LevelsBought > _levelsAtOpening && PlayerController.instance is { Object.IsActive: true } hero)
            SharedEffects.Play(EffectKeys.UpgradeBurst, hero.Transform.Position);
    }

    protected virtual void OnGroupRefreshed() => HeldWeapon.ForEach(portrait => portrait.ShowHeld());
}

/// <summary>Sells the upgrades of weapon and hero, and then the next weapon.</summary>
public sealed class WeaponNewUpgradePopup : BenchScreen, IWeaponNewUpgradePopup
{
    [Authored] public WeaponPortrait NextWeapon = null!;

    protected override void OnOpening()
    {
        UpgradeGroupView.MainUpgradeElement?.UpgradePopupWindow?.OnClose();
        base.OnOpening();
    }

    protected override void OnGroupRefreshed()
    {
        base.OnGroupRefreshed();

        var benchLevel = Bench.MainLevel + 1;
        if (Bench.MainConfig is not { } main || WeaponsController.instance.GetBenchWeapon(benchLevel) is not { } next)
            return;

        var damageStat = NewUpgradeController.Instance.GetValueAfter(main);
        NextWeapon.Show(next, next.LevelAt(benchLevel), damageStat);
    }
}
