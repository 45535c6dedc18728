/*
 * Fills one canvas with a header of counters and a wave bar, then a popup whose three tabs hold
 * buttons, cards and icons. Build makes the header first, because the Collect button on the first
 * page sends its coins to the purse that AddHeader returns. Each page method fills a Rect made by
 * Page and hands its scene object to the tabs. The counters show fixed texts, so a click on
 * Collect flies coins and plays a sound but adds nothing to the purse.
 */
namespace Grimhold.Content;

/// <summary>
/// Every widget and every icon, alive under the mouse. It is also the example of how a screen is written.
/// </summary>
public static class GalleryShowcase
{
    public static void Build(Scene scene)
    {
        var screen = scene.Add("Gallery").AddCanvas("Canvas");
        screen.AddImage("Backdrop", null, Palette.WallFace).Stretch().LowerColor = Palette.Navy;
        screen.AddRays(1300).On(Anchor.Center, 0, 620);

        var purse = AddHeader(screen);
        var popup = screen.AddPopup("Gallery", height: 1560);
        popup.Curtain.Hidden();
        popup.Sheet.On(Anchor.Center, 0, -130);
        // The handler added here restarts the sheet's object rather than closing the popup, so the
        // gallery stays in view.
        popup.Close.OnClick.Add(popup.Sheet.Object.Restart);

        var tabs = popup.Body.AddTabs("Tabs", "Buttons", "Cards", "Icons").AlongTop(124);
        // The pages stand in the order of the tab names above: buttons, cards, icons. A new tab
        // needs its name and its page at the same place in both lists.
        tabs.Pages = [ButtonPage(Page(popup), screen, purse), CardPage(Page(popup)), IconPage(Page(popup))];
    }

    /// <summary>
    /// The top margin of 136 is the tab strip's height of 124 and a gap of 12, so change it
    /// together with AlongTop in Build.
    /// </summary>
    private static Rect Page(PopupFrame popup) => popup.Body.AddElement("Page").Stretch(0, 136, 0, 0);

    private static CounterPill AddHeader(Rect screen)
    {
        var counters = screen.AddRow("Counters", align: Anchor.Left).AlongTop(88, 28, sides: 28);
        var purse = counters.AddCounter("Coins", Icons.Coin, "12,480");
        counters.AddCounter("Gems", Icons.Gem, "64");
        counters.AddCounter("Bricks", Icons.Of(LootType.Brick_1), "137");
        screen.AddRoundButton("Pause", Icons.Pause).At(Anchor.TopRight, -20, -16);

        var wave = screen.AddBar("Wave", Palette.Gold, 0.62f, "Wave 7").At(Anchor.Top, 0, -140);
        wave.AddIcon("Start", Icons.Blast, 84).On(Anchor.Left);
        wave.AddIcon("Goal", Icons.Chest, 84).On(Anchor.Right);
        return purse;
    }

    private static SceneObject ButtonPage(Rect page, Rect screen, CounterPill purse)
    {
        var column = page.AddColumn("Column", spacing: 10);

        var choice = column.AddRow("Choice");
        var collect = choice.AddButton("Collect", "Collect").Growing();
        var twice = choice.AddButton("Twice", "×2", ButtonColor.Orange, Icons.Ads).Sized(280, 150);

        var others = column.AddRow("Others");
        others.AddButton("Later", "Later", ButtonColor.Blue).Growing();
        others.AddButton("Reset", "Reset", ButtonColor.Red).Growing();
        others.AddButton("Locked", "Locked").Growing().Interactable = false;

        var small = column.AddRow("Small");
        small.AddIconButton("Bag", Icons.Backpack, ButtonColor.Orange).AddBadge("3");
        small.AddIconButton("Settings", Icons.Settings);
        small.AddRoundButton("Fever", Icons.Bolt, ButtonColor.Violet);
        small.AddPriceButton("Buy", Icons.Gem, "1.25K");

        var music = column.AddListCard("Music", Icons.Trophy, "Music");
        music.End.AddSwitch("Switch").OnValueChanged.Add(isOn => Music.Play(isOn ? SoundKeys.MusicSchool : ""));
        // The handler is added after the slider has its 0.7, so Music.Volume is set only by later
        // changes of the slider.
        column.AddSlider("Volume", 0.7f).OnValueChanged.Add(volume => Music.Volume = volume);
        column.AddTextField("Name", "Your name");
        column.AddBar("Health", Palette.Green, 0.8f, "80 / 100");
        column.AddBar("Boss", Palette.Red, 0.35f, height: 28);
        column.AddParagraph("Story", "Carry loot to a zone to open a room. A key costs <sprite name=\"Coin_1\"> 250.");

        var coins = screen.AddEffect("Coins", Effects.FlyingIcons(Icons.Coin));
        var attractor = purse.Icon.Object.Add<Attractor>();
        attractor.OnArrived.Add(() => Sound.Play(SoundKeys.Coin));
        // The effect is moved to the button before the coins fly, so they start from there. The
        // position is read at each click, wherever the layout has put the button by then.
        collect.OnClick.Add(() =>
        {
            coins.Transform.Position = collect.Transform.Position;
            attractor.Fly(coins, 12);
        });
        twice.OnClick.Add(screen.AddEffect("Confetti", Effects.ScreenConfetti).Play);
        return page.Object;
    }

    private static SceneObject CardPage(Rect page)
    {
        var prizes = page.AddRow("Prizes").AlongTop(Widgets.SlotSize);
        prizes.AddSlot("Coins", Icons.Coin, "×480");
        prizes.AddSlot("Gems", Icons.Gem, "×12");
        prizes.AddSlot("Keys", Icons.Key, "×2");
        prizes.AddSlot("Chest", Icons.Chest, "×1")
            .Rect.AddEffect("Twinkle", Effects.ScreenTwinkle).Running();

        var list = page.AddList("Upgrades").Stretch(0, Widgets.SlotSize + Widgets.Gap, 0, 0);

        // The range drops the enum's first value, and Index counts from 0 after that. The second
        // value thus gets index 0, "Level 1" and a price of 250, the next "Level 2" and 500.
        foreach (var (index, stat) in Enum.GetValues<NewUpgradeEnum>()[1..].Index())
        {
            var card = list.Content.AddListCard($"{stat}", Icons.Of(stat), $"{stat}", $"Level {index + 1}");
            // Disables every third price button, at index 2, 5 and so on, so that both states can
            // be compared in one list.
            card.End.AddPriceButton("Buy", Icons.Coin, $"{250 * (index + 1)}").Interactable = index % 3 != 2;
            card.Selection.SetActive(index == 1);
        }

        return page.Object;
    }

    private static SceneObject IconPage(Rect page)
    {
        var grid = page.AddList("Icons").Content.AddGrid("Grid", columns: 6, cell: 120).Sized(800, 0);
        // The grid keeps its width of 800, of which six cells of 120 take 720. Its height is given
        // as 0 and is left to this component, since it depends on the number of icons.
        grid.Object.Add(new FitSize { FitsWidth = false });

        // An icon registered under several keys gets one slot, named after the first of them.
        foreach (var (key, icon) in LooksAndSounds.AllIcons().DistinctBy(entry => entry.Icon)) grid.AddSlot(key, icon);
        return page.Object;
    }
}
