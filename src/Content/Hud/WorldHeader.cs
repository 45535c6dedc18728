/*
 * Builds the world header of the heads-up display from a progress bar and a goal pill, and ties
 * both to a WorldGuide. Whenever the guide raises OnLooked, the bar's view is shown the world and
 * the pill's view the finder of that look. The header reads nothing from the guide by itself, so
 * until the first look the bar is empty and the pill hidden.
 */
using UI.HelperComponents;

namespace Grimhold.Content;

/// <summary>Below the loot bars: the way through the world's rooms to its boss, and what to do next.</summary>
internal static class WorldHeader
{
    /// <summary>The most kinds that a zone asks for.</summary>
    private const int PriceKinds = 4;

    public static SceneObject AddTo(Scene scene, WorldGuide guide)
    {
        var header = scene.AddToHud(HudSlot.World).Sized(0);
        // The exclamation marks check nothing at run time: a null World or Finder would be passed
        // on to Show as it is.
        guide.OnLooked.Wire(AddProgress(header), (view, looked) => view.Show(looked.World!));
        guide.OnLooked.Wire(AddGoal(header), (view, looked) => view.Show(looked.Finder!));
        return header.Object;
    }

    private static WorldProgressView AddProgress(Rect header)
    {
        var bar = header.AddBar("Progress", Palette.Gold, fill: 0, height: HudLayout.BarHeight)
            .Sized(HudLayout.BarWidth, HudLayout.BarHeight).On(Anchor.Center);
        // The right inset of 150 keeps a long title off the count, which is 100 wide and starts 52
        // from the right end.
        bar.Label.Stretch(50, 0, 150, 2).Align = Anchor.Left;
        var count = bar.AddLabel("Count", "", TextStyles.Caption, Anchor.Right).AlongRight(100, 52);

        var medal = bar.AddIcon("Medal", Skin.RoundButton(Palette.Violet), 100).On(Anchor.Left, -4, -2);

        return bar.Object.Add(new WorldProgressView
        {
            Number = medal.AddLabel("Number", "", TextStyles.Amount).Stretch(16, 8, 16, 20),
            Title = bar.Label,
            Rank = medal.AddIcon("Rank", null, 112).On(Anchor.Bottom, 0, -34).Hidden(),
            Finish = bar.AddIcon("Finish", Icons.Boss, 96).On(Anchor.Right, 4, 2),
            BossIcon = Icons.Boss,
            FlagIcon = Icons.Flag,
            OpenRooms = bar.Object.Add(new CountProgressBar
            {
                // The medal covers the beginning of the bar.
                progressBar = bar.Object.Add(new ProgressBar { fillImage = bar.Filling, fillInterval = new(0.05f, 1) }),
                progressText = count,
            }),
        });
    }

    private static WorldGoalView AddGoal(Rect header)
    {
        var pill = header.AddImage("Goal", Skin.Pill).Sized(300, 76).On(Anchor.Center, 0, -72).Hidden();
        // Row and FitSize work together: the width follows the words and icons inside, while the
        // height stays at 76.
        pill.Object.Add(new Row { Spacing = 8, Align = Anchor.Center, Padding = new(34, 0, 34, 6) });
        pill.Object.Add(new FitSize { FitsHeight = false });
        pill.Object.Add(new PopIn { From = 0.5f });

        // The text is made first and then the pairs "Icon 1", "Amount 1" up to "Icon 4", "Amount
        // 4". The row lays them out in that order, so the order of these initialisers matters.
        return pill.Object.Add(new WorldGoalView
        {
            Text = AddWords("Text"),
            Lacking = [.. Enumerable.Range(1, PriceKinds).Select(AddLacking)],
        });

        WorldGoalView.LackingLoot AddLacking(int place) =>
            new(pill.AddIcon($"Icon {place}", null, 54), AddWords($"Amount {place}"));

        Label AddWords(string name)
        {
            var label = pill.AddLabel(name, "", TextStyles.Caption with { Size = 32 });
            label.Object.Add(new FitSize { FitsHeight = false });
            return label;
        }
    }
}
