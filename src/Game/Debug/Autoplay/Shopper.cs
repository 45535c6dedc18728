using static Grimhold.Debug.KnownWorld;

namespace Grimhold.Debug;

/// <summary>When the scripted player goes to a bench, and what he buys there.</summary>
internal sealed class Shopper(KnownWorld scene, Temperament temperament)
{
    /// <summary>Metres within which a bench is on his way, and seconds before he stops at such a one again.</summary>
    private const float Passing = 7, PassingPause = 25;

    /// <summary>Metres from the middle of a pad within which he surely stands on it.</summary>
    private const float OnPad = 1.5f;

    private readonly List<UpgradeUIInstance> _stations = scene.All<UpgradeUIInstance>();
    private double _lastTrip = Time.Game.Seconds;

    /// <summary>He has spent his coins since the boss appeared; those found on the way back can wait.</summary>
    private bool _hasPrepared;

    public bool IsOnTrip { get; private set; }

    /// <summary>Whether this is the buy button of an upgrade that he can pay for.</summary>
    public static bool Tempts(Button button) => HeroStats.UsesUpgrades
        ? button.FindAbove<NewUpgradeElement>() is { State: GenericStatesHandler.State.Available } offer
            && offer.NewUpgradeCostsLayout?.Object.IsWithin(button.Object) == true && offer.Config!.CanUpgrade(out _)
        : TemptsOnOlderScreen(button);

    /// <summary>The pad to walk to, if it is time to shop. A trip lasts until no bench has anything for him.</summary>
    public Vector3? TripTo(bool isUrgent)
    {
        var station = _stations.Where(HasOffer).MinBy(scene.WalkTo);
        if (IsOnTrip) _lastTrip = Time.Game.Seconds;

        IsOnTrip = station is not null && (IsOnTrip || (isUrgent && !_hasPrepared) || IsDue(station));
        _hasPrepared = isUrgent;
        return IsOnTrip ? PadOf(station!) : null;
    }

    private static Vector3 PadOf(UpgradeUIInstance station) => station.FindBelow<ActionArea>()!.Transform.Position;

    private static NewUpgradeGroupConfig GroupOf(UpgradeUIInstance station) => station.upgradeUIType switch
    {
        UpgradeUIType.Hats => NewUpgradeController.Instance.HatsUpgrades,
        UpgradeUIType.Helpers => NewUpgradeController.Instance.HelpersUpgrades,
        _ => NewUpgradeController.Instance.BenchUpgrades,
    };

    private static bool HasOlderOffer(UpgradeUIType kind) => kind switch
    {
        UpgradeUIType.Weapons => WeaponUpgradesController.instance.HasOffer,
        UpgradeUIType.Hats => HatsController.instance.CanBuyAny(),
        _ => HelpersUpgradeController.instance.allHelpUpgrades.canBuy,
    };

    private static bool TemptsOnOlderScreen(Button button)
    {
        if (button.FindAbove<HatButton>() is { } hat) return HatsController.instance.GetDataByID(hat.skinID)!.canBuy;
        if (button.FindAbove<UpgradeButton>() is not { } card) return false;

        return card.FindAbove<CanvasHelpersUpgrades>() is not null
            ? HasOlderOffer(UpgradeUIType.Helpers)
            : WeaponUpgradesController.instance.Find(card.weaponType) is { canBuy: true, IsOnSale: true };
    }

    // A screen that he has closed stays closed until he has left its pad.
    private static bool HasOffer(UpgradeUIInstance station) => station.Object.IsActive
        && (HeroStats.UsesUpgrades
            ? GroupOf(station).HasAnyUpgradeAvailable(ignoreGems: true)
            : HasOlderOffer(station.upgradeUIType))
        && !(UpgradeUIController.instance.isActive && DistanceTo(PadOf(station)) < OnPad);

    // He waits one second longer for each metre that he would have to walk.
    private bool IsDue(UpgradeUIInstance station) => Time.Game.Seconds - _lastTrip
        > (DistanceTo(PadOf(station)) < Passing ? PassingPause : temperament.ShoppingPause + scene.WalkTo(station));
}
