namespace Grimhold.Progression;

/// <summary>Hides its object while there is no upgrade system.</summary>
public class OnlyInUpgradeSystem : SceneComponent
{
    protected override void OnEnabled()
    {
        if (!HeroStats.UsesUpgrades) Object.SetActive(false);
    }
}

/// <summary>Hides its object, which belongs to the older progression, while the upgrade system is on.</summary>
public sealed class DisableInUpgradeSystem : SceneComponent
{
    protected override void OnEnabled()
    {
        if (HeroStats.UsesUpgrades) Object.SetActive(false);
    }
}

/// <summary>Opens the stats screen.</summary>
public sealed class StatsButtonScript : OnlyInUpgradeSystem
{
    [Inject] private readonly UIManager _uiManager = null!;

    public void OnClicked() => _uiManager.TryOpen<INewUpgradeStatsPopup>();
}
