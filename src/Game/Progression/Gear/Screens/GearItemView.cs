namespace Grimhold.Progression;

/// <summary>The card of a piece, or of a design at a rarity.</summary>
public sealed class GearItemView : Element
{
    [Authored] public Image Icon = null!;
    [Authored] public Image CardBackground = null!;
    [Authored] public Image? TypeIcon;

    /// <summary>Empty on the card of a design, which has no level.</summary>
    [Authored] public Label? LevelText;

    public static string LevelTextOf(int level) => LocaHelper.GetText("gear_level", level + 1);

    public void Refresh(GearGenericConfig design, Rarity rarity)
    {
        var look = GearsManager.Instance.Config.LookOf(rarity);
        Icon.Sprite = design.GetIcon(rarity) ?? Icon.Sprite;
        (CardBackground.Sprite, CardBackground.Color) = (look.GearSprite, look.Color);
        TypeIcon?.Sprite = design.GetTypeIcon();
        LevelText?.Text = "";
    }

    public void Refresh(GearInstance gear)
    {
        Refresh(gear.Config, gear.Rarity);
        LevelText?.Text = LevelTextOf(gear.GetLevel());
    }
}

internal static class RarityEffects
{
    private const string Name = "Celebration";

    /// <summary>Plays the effect of a rarity over an element, in place of the last one.</summary>
    public static void Celebrate(this Rect place, Rarity rarity)
    {
        place.Object.FindChild(Name)?.Destroy();
        if (GearsManager.Instance.Config.LookOf(rarity).FXPrefab?.Copy(place.Object) is not { } effect) return;

        effect.Name = Name;
        effect.FindBelow<Effect>()?.Play();
    }
}
