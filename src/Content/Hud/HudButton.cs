using UI;

namespace Grimhold.Content;

/// <summary>A button of the heads-up display. Switch its object off to hide it; the others close the gap.</summary>
public sealed class HudButton : Element
{
    [Authored] public IconButton Button = null!;

    /// <summary>Dark at first. It is joined to the dot of the drawer or of the folding column.</summary>
    [Authored] public UINotific Badge = null!;

    /// <summary>On the lower edge. Hidden until a countdown is started, or its object is switched on.</summary>
    [Authored] public CountdownView Countdown = null!;
}

/// <summary>How a feature gets onto the heads-up display, from its <see cref="IFeatureContent.Connect"/>.</summary>
public static class HudEntries
{
    /// <summary>An empty entry of the size of a button, for a widget of the feature's own.</summary>
    public static Rect AddToHud(this Scene scene, HudSlot slot) => scene.Find<HudSlots>()!.Add(slot);

    /// <summary><c>scene.AddHudButton(HudSlot.Shop, Icons.Gift).Button.OnClick.Wire(shop, s => s.Open())</c></summary>
    public static HudButton AddHudButton(
        this Scene scene, HudSlot slot, Sprite icon, ButtonColor color = ButtonColor.Blue)
    {
        var slots = scene.Find<HudSlots>()!;
        var entry = slots.Add(slot).AddHudButton(icon, color);
        if (slot.Area != HudArea.Drawer || !slot.ShowsIn(GameModeController.currentGameMode)) return entry;

        slots.Drawer?.Join(entry, slot);
        slots.Fold?.Join(entry, slot);
        return entry;
    }

    /// <summary>The same look in any rectangle, such as that of a widget's template.</summary>
    public static HudButton AddHudButton(this Rect entry, Sprite icon, ButtonColor color = ButtonColor.Blue)
    {
        var button = entry.AddRoundButton(entry.Object.Name, icon, color, HudLayout.ButtonSize).At(Anchor.Top);
        button.Icon.Rect.Between(new Vector2(0.14f, 0.2f), new Vector2(0.86f, 0.92f));

        var badge = button.AddNotific();
        badge.notificObj.Rect.Sized(46).On(Anchor.TopRight, -14, -14);
        var countdown = button.AddCountdownPill().On(Anchor.Bottom, 0, 6).Hidden();
        return entry.Add(new HudButton
        {
            Button = button,
            Badge = badge,
            Countdown = countdown.Require<CountdownView>(),
        });
    }
}
