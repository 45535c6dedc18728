namespace Grimhold.Content;

/// <summary>The parts of the heads-up display in which entries stand.</summary>
public enum HudArea
{
    LeftColumn,
    RightColumn,

    /// <summary>The line of the world's progress. Its entries belong to different modes.</summary>
    Bar,

    /// <summary>Stacked below that line.</summary>
    UnderBar,

    /// <summary>Side by side below those.</summary>
    StatusRow,

    /// <summary>In the classic display, the folding end of the left column.</summary>
    Drawer,
}

/// <summary>Where the player is. Hardcore counts as the story.</summary>
[Flags]
public enum HudModes
{
    Story = 1,
    Base = 2,
    Mission = 4,
    StoryAndBase = Story | Base,
}

/// <summary>
/// A named place on the heads-up display, and the modes in which it shows. From which level on it shows is the business
/// of its feature, which switches the entry's object on and off.
/// </summary>
/// <param name="Order">Within the area, the lowest comes first.</param>
public sealed record HudSlot(string Name, HudArea Area, int Order, HudModes Modes)
{
    public static readonly HudSlot Drawer = new(nameof(Drawer), HudArea.LeftColumn, 1, HudModes.StoryAndBase);
    public static readonly HudSlot Base = new(nameof(Base), HudArea.LeftColumn, 2, HudModes.StoryAndBase);
    public static readonly HudSlot Profile = new(nameof(Profile), HudArea.LeftColumn, 3, HudModes.StoryAndBase);
    public static readonly HudSlot Leagues = new(nameof(Leagues), HudArea.LeftColumn, 4, HudModes.StoryAndBase);
    public static readonly HudSlot Fold = new(nameof(Fold), HudArea.LeftColumn, 99, HudModes.StoryAndBase);

    public static readonly HudSlot LuckyWheel = new(nameof(LuckyWheel), HudArea.RightColumn, 1, HudModes.StoryAndBase);
    public static readonly HudSlot PiggyRace = new(nameof(PiggyRace), HudArea.RightColumn, 2, HudModes.Story);
    public static readonly HudSlot InfiniteOffer = new(nameof(InfiniteOffer), HudArea.RightColumn, 3, HudModes.StoryAndBase);
    public static readonly HudSlot Drinks = new(nameof(Drinks), HudArea.RightColumn, 4, HudModes.Story);

    public static readonly HudSlot World = new(nameof(World), HudArea.Bar, 1, HudModes.Story);
    public static readonly HudSlot MissionBar = new(nameof(MissionBar), HudArea.Bar, 2, HudModes.Mission);
    public static readonly HudSlot PerkBar = new(nameof(PerkBar), HudArea.UnderBar, 1, HudModes.Story);
    public static readonly HudSlot HelperBars = new(nameof(HelperBars), HudArea.StatusRow, 1, HudModes.StoryAndBase);
    public static readonly HudSlot Lives = new(nameof(Lives), HudArea.StatusRow, 2, HudModes.Story);

    public static readonly HudSlot Shop = InDrawer(nameof(Shop), 1, "hud_shop") with { IsLockedAtFirstLevel = true };
    public static readonly HudSlot Tasks = InDrawer(nameof(Tasks), 2, "hud_tasks") with { IsLockedAtFirstLevel = true };
    public static readonly HudSlot Stats = InDrawer(nameof(Stats), 3, "hud_stats") with { IsLockedAtFirstLevel = true };

    public static readonly HudSlot Gifts =
        InDrawer(nameof(Gifts), 3, "tasks_tab_login") with { IsLockedAtFirstLevel = true };

    public static readonly HudSlot Missions =
        InDrawer(nameof(Missions), 4, "hud_missions") with { Modes = HudModes.Story, LightsDot = false };

    public static readonly HudSlot Offers = InDrawer(nameof(Offers), 5, "hud_offers") with { Modes = HudModes.Story };
    public static readonly HudSlot BattlePass = InDrawer(nameof(BattlePass), 6, "hud_battle_pass");
    public static readonly HudSlot Gear = InDrawer(nameof(Gear), 7, "hud_gear");
    public static readonly HudSlot PlayerLevel = InDrawer(nameof(PlayerLevel), 8, "hud_player_level");
    public static readonly HudSlot WebShop = InDrawer(nameof(WebShop), 9, "hud_web_shop");
    public static readonly HudSlot Community = InDrawer(nameof(Community), 20, "hud_community");

    /// <summary>The key of the word below a button in the drawer.</summary>
    public string? CaptionKey { get; init; }

    public bool IsLockedAtFirstLevel { get; init; }

    /// <summary>Whether its badge lights the dot of the drawer.</summary>
    public bool LightsDot { get; init; } = true;

    public bool ShowsIn(GameMode mode) => Modes.HasFlag(mode switch
    {
        GameMode.Base => HudModes.Base,
        GameMode.Mission => HudModes.Mission,
        _ => HudModes.Story,
    });

    private static HudSlot InDrawer(string name, int order, string captionKey) =>
        new(name, HudArea.Drawer, order, HudModes.StoryAndBase) { CaptionKey = captionKey };
}
