namespace Grimhold.Ui;

/// <summary>An amount of loot in a list of rewards: its icon, the amount and a word for its kind.</summary>
public sealed class UIResourcesRewardBar : SceneComponent
{
    /// <summary>Without one it is the first image below.</summary>
    [Authored] public Image? icoImage;

    /// <summary>Without one it is the first label below.</summary>
    [Authored] public Label? descriptionText;

    public void SetData(LootPackData lootPackData)
    {
        icoImage ??= FindBelow<Image>(includeInactive: true)!;
        descriptionText ??= FindBelow<Label>(includeInactive: true)!;

        icoImage.Sprite = LootController.instance.GetLootDataByType(lootPackData.lootType).LootSprite;
        descriptionText.Text = $"{lootPackData.amount.ToShortString()} {WordFor(lootPackData.lootType)}";
        icoImage.Rect.ParentRect?.RebuildNow();
    }

    public void SetActiveBar(bool state) => Object.SetActive(state);

    private static string WordFor(LootType type) => (type switch
    {
        LootType.BossAttackToken => "",
        LootType.Coin_1 => LocaHelper.GetText("l_gold"),
        LootType.Gem_1 => LocaHelper.GetText("l_gems"),
        _ => LocaHelper.GetText("l_loot"),
    }).ToUpperInvariant();
}
