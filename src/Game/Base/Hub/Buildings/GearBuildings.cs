namespace Grimhold.Base;

/// <summary>Shows an indicator while a piece that the hero wears can be upgraded.</summary>
public sealed class GearsViewBuilding : IndicatorBuilding
{
    [Authored] public Sprite? Icon;

    protected override string IndicatorId => "GearViewBuilding";

    protected override Sprite? IndicatorIcon => Icon;

    protected override bool IsWaiting() => GearsManager.Instance.HasUpgradeToDo();
}

/// <summary>Shows an indicator while the daily deals have something to collect.</summary>
public sealed class GearShopBuilding : IndicatorBuilding
{
    [Authored] public Sprite? ShopIcon;

    protected override string IndicatorId => nameof(GearShopBuilding);

    protected override Sprite? IndicatorIcon => ShopIcon;

    protected override bool IsWaiting() => GearDailyDealsController.Instance.HasNotif();
}

/// <summary>Shows its arrow while the player has pieces to merge.</summary>
public sealed class GearMergeBuilding : SceneComponent
{
    [Authored] public HelpArrow HelpArrow = null!;

    protected override void OnStarted()
    {
        GearEvents.OnGearCollected += Refresh;
        GearEvents.OnGearDestroyed += Refresh;
        Refresh();
    }

    protected override void OnGone()
    {
        GearEvents.OnGearCollected -= Refresh;
        GearEvents.OnGearDestroyed -= Refresh;
    }

    private void Refresh() => HelpArrow.SetActive(GearsManager.Instance.HasStuffToMerge());
}
