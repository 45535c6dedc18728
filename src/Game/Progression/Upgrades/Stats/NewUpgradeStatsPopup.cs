namespace Grimhold.Progression;

/// <summary>The screen of the hero's stats.</summary>
public interface INewUpgradeStatsPopup : IScreen;

/// <summary>The stats under one heading.</summary>
[Shared]
public sealed record StatsCategoryData(string LocTitle, params NewUpgradeEnum[] UpgradeEnums);

/// <summary>Lists the stats by category. A press on one shows where it comes from.</summary>
public sealed class NewUpgradeStatsPopup : PausingScreen, INewUpgradeStatsPopup
{
    [Authored] public MoreStatsPopup MoreStatsPopup = null!;

    /// <summary>Further entries are copied from the first one as needed.</summary>
    [Authored] public List<UpgradeStatsCategory> CategoriesPrefab = [];

    [Authored] public StatsCategoryData[] StatsToDisplay = [];

    /// <summary>The weapon in hand, with the number that its hits show in a fight.</summary>
    [Authored] public WeaponPortrait Weapon = null!;

    [Authored] public Label Hits = null!;

    protected override void OnOpening()
    {
        base.OnOpening();
        MoreStatsPopup.Hide();
        CategoriesPrefab.Fill(StatsToDisplay, (category, data) => category.Refresh(data));
        Weapon.ShowHeld();
        if (WeaponsController.instance.currentWeapon?.weaponLevelData is not { } held) return;

        var hit = DamagePipeline.Apply(held.CurrentDamage, receiver: null, fevered: false);
        Hits.Text = LocaHelper.GetText("stats_hits", StringFormats.FormatBigInt(hit));
    }
}

/// <summary>A heading and its stats.</summary>
public sealed class UpgradeStatsCategory : SceneComponent
{
    [Authored] public Label Title = null!;

    /// <summary>Further entries are copied from the first one as needed.</summary>
    [Authored] public List<UpgradeStatsElement> StatsElementPrefabs = [];

    public void Refresh(StatsCategoryData data)
    {
        Title.Text = LocaHelper.GetText(data.LocTitle);
        StatsElementPrefabs.Fill(data.UpgradeEnums, (element, stat) => element.Refresh(stat));
    }
}

/// <summary>One stat and its value.</summary>
public sealed class UpgradeStatsElement : SceneComponent
{
    [Authored] public Label Title = null!, Value = null!;
    [Authored] public Image Icon = null!;

    public NewUpgradeEnum Stat { get; private set; }

    public static string IconKey(NewUpgradeEnum stat) => $"Stats/{stat}";

    public void Refresh(NewUpgradeEnum stat)
    {
        (Stat, Icon.Sprite) = (stat, Assets.Get<Sprite>(IconKey(stat)));
        (Title.Text, Value.Text) = (LocaHelper.GetText(StatSources.TitleKey(stat)), StatSources.ValueText(stat));
    }

    public void OnClicked() => FindAbove<NewUpgradeStatsPopup>()?.MoreStatsPopup.Show(Stat);
}
