namespace Grimhold.Content;

/// <summary>
/// Makes room for every kind of loot in one row: when the bars no longer fit side by side, they become narrower, and
/// their amounts lie on the icons.
/// </summary>
internal sealed class LootRow : SceneComponent
{
    private const float BarWidth = LootDisplay.BarWidth;
    private const float BarHeight = LootDisplay.BarHeight;

    [Authored] public List<LootBar> bars = [];
    [Authored] public float width;
    [Authored] public float spacing;

    private int _shown;

    // Late, so that a new bar has its size in the first picture that shows it.
    protected override void OnLateUpdate()
    {
        var shown = 0;
        foreach (var bar in bars) shown += bar.isActive ? 1 : 0;
        if (shown == _shown) return;

        _shown = shown;
        var room = (width + spacing) / Math.Max(shown, 1) - spacing;
        foreach (var bar in bars)
        {
            if (room >= BarWidth) LootDisplay.Spread(bar);
            else Squeeze(bar, room);
        }
    }

    private static void Squeeze(LootBar bar, float room)
    {
        bar.Sized(room, BarHeight);
        bar.lootImage.Sized(78).On(Anchor.Center, 0, 12);
        bar.amountText.Stretch(8, 36, 8, -4).Align = Anchor.Center;
    }
}
