namespace Grimhold.Progression;

/// <summary>Names every source of one stat.</summary>
public sealed class MoreStatsPopup : SceneComponent
{
    [Authored] public Label Title = null!;

    /// <summary>How the sources make the value, or that there are none.</summary>
    [Authored] public Label Summary = null!;

    /// <summary>Further entries are copied from the first one as needed.</summary>
    [Authored] public List<UpgradeMoreStatsCategory> CategoriesPrefab = [];

    public void Show(NewUpgradeEnum stat)
    {
        Object.SetActive(true);
        var categories = StatSources.ProcessUpgrades(stat);
        Title.Text = LocaHelper.GetText(StatSources.TitleKey(stat));
        Summary.Text = categories is [] ? LocaHelper.GetText("stats_no_source") : StatSources.Calculation(stat);
        CategoriesPrefab.Fill(categories, (view, category) => view.Refresh(category.TitleLoc, category.Details));
    }

    public void Hide() => Object.SetActive(false);
}

/// <summary>The sources of one kind (added or multiplied), under their heading.</summary>
public sealed class UpgradeMoreStatsCategory : SceneComponent
{
    [Authored] public Label Title = null!;

    /// <summary>Further entries are copied from the first one as needed.</summary>
    [Authored] public List<UpgradeMoreStatsElement> StatsElementPrefabs = [];

    public void Refresh(string titleLoc, List<StatDetails> details)
    {
        Title.Text = LocaHelper.GetText(titleLoc);
        StatsElementPrefabs.Fill(details, (element, source) => element.Refresh(source));
    }
}

/// <summary>One source.</summary>
public sealed class UpgradeMoreStatsElement : SceneComponent
{
    [Authored] public Label StatTitle = null!, SourceTitle = null!, ValueText = null!;

    public void Refresh(StatDetails details) => (SourceTitle.Text, StatTitle.Text, ValueText.Text) = details;
}
