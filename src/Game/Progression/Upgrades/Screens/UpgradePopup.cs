namespace Grimhold.Progression;

/// <summary>Celebrates a new main level: the thing that it brings, and the resulting stats.</summary>
public sealed class UpgradePopup : SceneComponent
{
    [Authored] public UpgradeType upgradeType;
    [Authored] public Image ItemIcon = null!;

    /// <summary>One is shown, by the new level. Higher levels keep the last.</summary>
    [Authored] public List<SceneObject> BackgroundPerLevels = [];

    /// <summary>One is shown, by the new level. Higher levels keep the last.</summary>
    [Authored] public List<SceneObject> FXPerLevels = [];

    /// <summary>For the first of the group's smaller upgrades.</summary>
    [Authored] public List<UpgradeStatRow> StatInfos = [];

    public enum UpgradeType
    {
        None = 0,
        Weapon = 1,
        Hat = 2,
    }

    public void RefreshAndShow(NewUpgradeConfig config, NewUpgradeGroupConfig groupConfig)
    {
        ItemIcon.Object.SetActive(upgradeType != UpgradeType.None);
        if (upgradeType == UpgradeType.Weapon)
            ItemIcon.Sprite = WeaponsController.instance.currentWeapon?.weaponLevelData.weaponSprite;

        ShowOne(BackgroundPerLevels, config.CurrentLevel);
        ShowOne(FXPerLevels, config.CurrentLevel);

        var subs = groupConfig.SubsAt(config.CurrentLevel);
        foreach (var (index, row) in StatInfos.Index())
            row.Show(index < subs.Length && !subs[index].IsLocked ? subs[index].Config : null);

        Object.SetActive(true);
    }

    public void OnClose() => Object.SetActive(false);

    private static void ShowOne(List<SceneObject> byLevel, int level)
    {
        foreach (var (index, part) in byLevel.Index()) part.SetActive(index == Math.Min(level, byLevel.Count - 1));
    }
}

/// <summary>An upgrade's picture, name and present value.</summary>
public sealed class UpgradeStatRow : SceneComponent
{
    [Authored] public Image Icon = null!;
    [Authored] public Label Title = null!;
    [Authored] public Label Value = null!;

    /// <summary>Without an upgrade the row hides.</summary>
    public void Show(NewUpgradeConfig? config)
    {
        Object.SetActive(config is not null);
        if (config is null) return;

        Icon.Sprite = config.Icon.FirstOrDefault();
        Icon.Object.SetActive(Icon.Sprite is not null);
        Title.Text = LocaHelper.GetText(config.LocTitle);
        Value.Text = NewUpgradeElement.StatsFormat(config.CurrentValue, config.UpgradeType);
    }
}
