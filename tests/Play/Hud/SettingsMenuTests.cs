/*
 * Plays the settings menu in a booted game: the tests press keys and buttons as a player would,
 * let game time pass, and read the game's state back. xUnit makes a new instance for each test, so
 * the constructor boots a fresh stage and Dispose ends it. Menu and Question look their object up
 * again at each use, so they stay valid after the world has been restarted. Press and Escape wait
 * half a second after the input, so that the lines after them see its effect.
 */
using Grimhold.Debug;

namespace Grimhold.Tests;

public sealed class SettingsMenuTests : IDisposable
{
    private readonly Stage _stage = TestGame.Boot();

    public SettingsMenuTests()
    {
        _stage.RunUntil(() => GameController.instance.loaded && !GameController.isOnLoading);
        _stage.Run(1);
    }

    private static SceneObject Menu => UI.Legacy.UIManager.settings.Object;

    private static ActionPopup Question => ActionPopupController.instance.actionPopup;

    public void Dispose() => _stage.Dispose();

    [Fact]
    public void In_a_side_mission_neither_the_level_can_be_reset_nor_language_or_account_changed()
    {
        Setting<CustomKillSwitches>().LoginActive = true;
        _stage.EnterSurvival();
        Escape();

        // Intersect keeps the order of the buttons and drops other names, so one comparison proves
        // that "To start" is there and the other three are not.
        var buttons = Menu.FindAllBelow<Button>().ConvertAll(button => button.Object.Name);
        Assert.Equal(["To start"], buttons.Intersect(["To start", "Restart", "Language", "Sign in"]));
    }

    [Fact]
    public void Escape_opens_the_menu_which_pauses_and_then_closes_one_layer_at_a_time()
    {
        Escape();
        Assert.True(Menu.IsActive && Time.IsPaused);

        Press("Language");
        Escape();
        Assert.Equal((false, true), (CanvasLanguageSelection.Instance.IsOpen, Menu.IsActive));

        Press("Restart");
        Assert.True(Question.Object.IsActive);
        Escape();
        Assert.Equal((false, true), (Question.Object.IsActive, Menu.IsActive));

        Escape();
        Assert.False(Menu.IsActive || Time.IsPaused);
    }

    [Fact]
    public void Who_has_just_let_go_of_the_hero_can_use_the_menu_as_soon_as_he_has_opened_it()
    {
        _stage.Hold(Thumb.Home);
        _stage.Run(0.3);
        _stage.Release();
        _stage.Run(0.3);

        // Searched in all scenes, because ButtonNamed looks only below the menu, which is not open
        // yet.
        _stage.Press(Scenes.FindAll<Button>().Single(button => button.Object.Name == "Settings"));
        _stage.Run(0.3);
        _stage.Press(ButtonNamed("Sound"));
        Assert.True(Sound.Muted);
    }

    [Fact]
    public void The_base_cannot_be_restarted()
    {
        GameModeController.GoToBaseMode();
        _stage.RestartWorld();

        Escape();

        Assert.True(ButtonNamed("To start").Object.IsActive);
        Assert.DoesNotContain(Menu.FindAllBelow<Button>(), button => button.Object.Name == "Restart");
    }

    [Fact]
    public void Each_button_changes_its_own_setting_and_says_so()
    {
        Escape();
        Press("Sound");
        // The first member is inverted: true means muted, while the other two are true when the
        // setting is on.
        Assert.Equal((true, true, true), State());
        Press("Music");
        Assert.Equal((true, false, true), State());
        Press("Vibration");
        Assert.Equal((true, false, false), State());
        Press("Sound");

        // The second and third press come too soon, and share one message.
        for (var i = 0; i < 3; i++) Press("Quality");

        // Sound was pressed twice and is back to "On"; Music and Vibration were pressed once. The
        // three presses on Quality came half a second apart and add up to a single step.
        Assert.Equal(["On", "Off", "Off", "Low"], new[] { "Sound", "Music", "Vibration", "Quality" }.Select(TextOn));
        Assert.Equal(QualityLevel.Low, Quality.Level);

        static (bool, bool, bool) State() =>
            (Sound.Muted, AudioSettingsController.instance.isMusicEnabled, Haptics.Enabled);
    }

    [Fact]
    public void A_confirmed_restart_closes_the_rooms_takes_what_lay_in_them_and_leaves_the_game_running()
    {
        var world = Current;
        world.rooms.roomsArray[1].OpenRoom();
        LootLoader.instance.SaveLoot(LootType.Key_1, world.rooms.roomsArray[1].Transform.Position, out _);
        LootType[] owned = [LootType.Coin_1, LootType.HelperMedal_1, LootType.BossAttackToken];
        foreach (var kind in owned) Give(kind, 3);
        _stage.Run(4);

        Escape();
        Press("Restart");
        _stage.Press(Question.yesButton);
        // The old world can still be the current one just after the press, so the wait also asks
        // for a different object.
        _stage.RunUntil(() => WorldsController.IsInitialized
            && WorldsController.instance.currentWorld is { } now && now != world);

        Assert.False(AllRooms[1].IsOpen);
        Assert.Empty(LootLoader.instance.savedLootDatas);
        // Three of each kind were given; the restart takes the medals but leaves the coins and the
        // boss tokens.
        Assert.Equal([3, 0, 3], owned.Select(Owned));
        Assert.False(Menu.IsActive || Time.IsPaused);
    }

    [Fact]
    public void A_press_on_the_build_line_copies_it()
    {
        Escape();
        Press("Build");

        Assert.Equal($"{App.Version} // {AnalyticsUserIdHelper.GetUserId()}", App.Clipboard);
        Assert.True(TestGame.Service<UIManager>().IsOpen<IToastPopup>());
    }

    /// <summary>
    /// Single makes a missing or a doubled name fail here, before anything is pressed.
    /// </summary>
    private static Button ButtonNamed(string name) => Menu.FindAllBelow<Button>().Single(b => b.Object.Name == name);

    private static string TextOn(string button) => ButtonNamed(button).FindAllBelow<Label>().Single().Text;

    private void Press(string button)
    {
        _stage.Press(ButtonNamed(button));
        _stage.Run(0.5);
    }

    private void Escape()
    {
        _stage.Press(Key.Escape);
        _stage.Run(0.5);
    }
}
