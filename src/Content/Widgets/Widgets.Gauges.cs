namespace Grimhold.Content;

/// <summary>What shows a number: counters, bars and badges.</summary>
public static partial class Widgets
{
    private const float GrooveRim = 6;

    /// <summary>What the player owns of one kind, on a dark pill that can lie over the game.</summary>
    public static CounterPill AddCounter(this SceneComponent parent, string name, Sprite? icon, string amount = "0")
    {
        var counter = parent.AddImage(name, Skin.Pill).Sized(260, 88).Object.Add(new CounterPill());
        counter.Icon = counter.AddIcon("Icon", icon, 88).On(Anchor.Left, 40, 2);
        counter.Label = counter.AddLabel("Amount", amount, TextStyles.Amount, Anchor.Right).Stretch(88, 8, 30, 12);
        return counter;
    }

    /// <summary>The same, small enough for a row of a list.</summary>
    public static CounterPill AddSmallCounter(
        this SceneComponent parent, string name, Sprite icon, float width, float height = 68, string amount = "")
    {
        var counter = parent.AddCounter(name, icon, amount).Sized(width, height);
        counter.Icon.Sized(height).On(Anchor.Left, height / 2 - 2, 2);
        counter.Label.Stretch(height, 4, 20, 8);
        return counter;
    }

    /// <summary>An empty dark pill whose ends are half circles at any height.</summary>
    public static Image AddRoundPill(this SceneComponent parent, string name, float width, float height)
    {
        var pill = parent.AddImage(name, Skin.Pill).Sized(width, height);
        pill.BorderScale = height / Skin.Pill.Height;
        return pill;
    }

    /// <summary>A bar of any height. Set the fill of its <see cref="FillBar.Filling"/>.</summary>
    public static FillBar AddBar(
        this SceneComponent parent, string name, Color color, float fill = 1, string text = "", float height = 52)
    {
        var groove = parent.AddImage(name, Skin.Groove).Sized(600, height);
        var bar = groove.Object.Add(new FillBar());
        groove.BorderScale = MathF.Min(1, height / Skin.Groove.Height);

        bar.Filling = bar.AddImage("Filling", Skin.Filling, color).Stretch(GrooveRim * groove.BorderScale);
        (bar.Filling.Fill, bar.Filling.BorderScale) = (fill, groove.BorderScale);
        bar.Gloss = bar.Filling.AddImage("Gloss", Skin.Gloss).Stretch();
        bar.Gloss.BorderScale = groove.BorderScale;
        bar.Label = bar.AddLabel("Label", text, TextStyles.Caption).Stretch(Gap, 0, Gap, 0);
        return bar;
    }

    /// <summary>A red dot on the upper right corner of its parent, which pops in whenever it is shown.</summary>
    public static Image AddBadge(this SceneComponent parent, string text = "!")
    {
        var badge = parent.AddImage("Badge", Skin.Badge).Sized(62).On(Anchor.TopRight, -14, -14);
        badge.AddLabel("Count", text, TextStyles.Caption).Stretch(8, 0, 8, 2);
        badge.Object.Add(new LayoutItem { IsIgnored = true });
        badge.Object.Add(new PopIn { From = 0.2f });
        return badge;
    }
}
