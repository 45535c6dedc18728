namespace Grimhold.Store;

/// <summary>The row that lists an offer's items. Places without an item are hidden.</summary>
public sealed class SpecialOfferDescriptionsController : SceneComponent
{
    [Authored] public List<SpecialOfferButtonDescription> specialOfferButtonDescriptions = [];

    public void UpdateDescriptions(OfferData[] items) =>
        specialOfferButtonDescriptions.Fill(items, (description, item) => description.UpdateDescription(item));
}

/// <summary>The picture that stands for one type of item.</summary>
public sealed record SpecialOfferButtonData(SpecialOfferItemType specialOfferItemType, SceneObject icoObj);

/// <summary>One item of an offer: its picture, and its amount and name.</summary>
public sealed class SpecialOfferButtonDescription : SceneComponent
{
    [Authored] public SpecialOfferButtonData[] specialOfferButtonDatas = [];
    [Authored] public Label descriptionText = null!;

    public static string TextOf(OfferData item, bool useCurrencyIcon = false, bool disableCurrencyWord = false)
    {
        if (item.Loot is not { } loot) return LocaHelper.GetText("l_removeFA");

        var icon = useCurrencyIcon ? TmpSpriteHelper.GetSprite(loot) : "";
        var word = disableCurrencyWord ? "" : " " + LocaHelper.GetText(loot == LootType.Gem_1 ? "l_gems" : "l_gold");
        return icon + StringFormats.FormatBigInt(item.amount) + word;
    }

    public void UpdateDescription(OfferData item)
    {
        foreach (var (type, icon) in specialOfferButtonDatas) icon.SetActive(type == item.specialOfferItemType);
        descriptionText.Text = TextOf(item);
    }
}
