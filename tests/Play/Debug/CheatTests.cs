/*
 * Exercises the developers' tools: the cheat menu, the options page, and the debug displays in the
 * scene. The test framework builds a new instance of the class for each test, so each gets its own
 * stage, entered as a development build and closed by Dispose. Values are typed into the menu or
 * options as text or properties, applied by a separate call, and then checked in the running game.
 */
using Gameplay.Core.Debug;
using Grimhold.Debug;
using Zentar.BuildInfo;

namespace Grimhold.Tests;

public sealed class CheatTests : IDisposable
{
    private readonly Stage _stage = Enter(_ => App.IsDevelopment = true);

    private static CMMenuController Menu => CMMenuController.instance;

    private static SROptions Options => SROptions.Current;

    public void Dispose() => _stage.Dispose();

    [Fact]
    public void A_jump_ahead_counts_as_a_finish_and_arms_the_hero_and_the_target_stays_within_the_chain()
    {
        string[] typed = ["0", "999", "many", "3"];
        // The order matters: "0" is raised to 1, "999" is lowered to the last world, "many" is no
        // number and leaves that value standing, and "3" is the world that GoLvl then uses.
        Assert.Equal(["1", $"{Levels.worldsCount}", $"{Levels.worldsCount}", "3"], typed.Select(text =>
        {
            Menu.OnLvlInputFieldValueChanged(text);
            return Menu.lvlInputField.Text;
        }));

        var finishes = 0;
        LevelController.OnLevelComplete += () => finishes++;
        Menu.GoLvl();
        _stage.RunUntilPlayable();

        // The jump counts as one finish, and the mark it leaves in the preferences must be cleared
        // by the time the world is playable.
        Assert.Equal((3, 1, 0), (Levels.worldNum, finishes, Prefs.GetInt("LevelChangeByCM")));
        Assert.Equal(WeaponType.MicroSMG, WeaponsController.instance.currWeaponType);
    }

    [Fact]
    public void Loot_damage_and_health_take_numbers_and_ignore_anything_else()
    {
        var loot = Enum.Parse<LootType>(Menu.lootDropDown.Chosen!);
        // Adds 70, ignores "lots" and takes 20 away, which leaves 50.
        foreach (var (text, add) in new[] { ("70", true), ("lots", true), ("20", false) })
        {
            Menu.lootInputField.Text = text;
            if (add) Menu.AddLoot();
            else Menu.WithdrawLoot();
        }

        Menu.OnHealthInputValueChanged("777");
        // A fraction is not accepted, so the 777 typed before it is what SetHealth applies.
        Menu.OnHealthInputValueChanged("7.5");
        Menu.SetHealth();
        Menu.OnDamageInputValueChanged("4321");
        Menu.SetDamage();

        Assert.Equal((50, "Current value: 50"), (Owned(loot), Menu.currLootValueText.Text));
        Assert.Equal(777, PlayerHealth.instance.currHealth);
        Assert.Equal(4321, WeaponsController.instance.currentWeapon!.weaponLevelData.CurrentDamage);
    }

    [Fact]
    public void A_level_preset_sets_world_coins_and_weapon_without_a_finish_and_an_unknown_one_changes_nothing()
    {
        Give(LootType.Coin_1, 5000);
        LevelController.OnLevelComplete += () => Assert.Fail("A preset finishes nothing.");
        // Announced before the jump, since the stage has to expect the error when it is logged.
        _stage.ExpectError("No preset configured for level 12");
        Options.Level = 12;
        Options.JumpToLevel();
        Assert.False(GameController.isOnLoading);

        Options.Level = 3;
        Options.JumpToLevel();
        _stage.RunUntilPlayable();

        // The preset's 3000 coins replace the 5000 he had and are not added to them.
        Assert.Equal((3, 3000), (Levels.worldNum, Owned(LootType.Coin_1)));
        Assert.Equal(WeaponType.MicroSMG, WeaponsController.instance.currWeaponType);
        Assert.Equal(3, HatsController.instance.skinDatas.Count(hat => hat.isOpen));
    }

    /// <summary>
    /// Adding or removing an option or a category changes these counts, so the numbers must be
    /// changed with it.
    /// </summary>
    [Fact]
    public void The_page_lists_105_options_in_20_categories() => Assert.Equal(
        (105, 20), (OptionRegistry.Categories.Sum(category => category.Count()), OptionRegistry.Categories.Count()));

    /// <summary>
    /// Day, month, year is the accepted order. The second text starts with the year, so the clock
    /// keeps the time it had.
    /// </summary>
    [Theory]
    [InlineData("17/1/2025 9:30", "17/1/2025 9:30")]
    [InlineData("2025/1/17 9:30", "15/1/2025 12:00")]
    public void The_manual_clock_takes_its_own_format_only(string typed, string shown)
    {
        Options.ManualTime = typed;
        _stage.Run(1);

        Assert.Equal(shown, Options.ManualTime);
    }

    [Fact]
    public void The_multiplier_counts_for_the_loot_of_enemies_alone()
    {
        Options.LootMultiplierX100 = true;

        Carried.AddLoot(LootType.Coin_1, 2, new AnalyticsPlacement(Placement.enemy_drop));
        Give(LootType.Coin_1, 3);

        // The enemy's 2 coins count a hundredfold and the 3 given directly count once: 200 + 3.
        Assert.Equal(203, Owned(LootType.Coin_1));
    }

    [Fact]
    public void Room_names_appear_over_their_rooms_when_asked_and_stay_on_in_the_next_scene()
    {
        Assert.Empty(Scenes.FindAll<DebugRoomNameView>());

        Options.DrawRoomNames = true;
        // The option is set before the restart, so it has to outlive the scene in which it was
        // chosen.
        _stage.RestartWorld();

        var view = AllRooms[0].FindBelow<DebugRoomNameView>()!;
        Assert.Equal(AllRooms[0].Object.Name, view.roomNameTmp.Text);
        Assert.InRange(view.Transform.Position.Y, 1.5f, 4);
    }

    [Fact]
    public void What_lies_under_the_pointer_is_logged_only_between_two_presses()
    {
        var camera = Camera.Main!.Transform;
        // Placed 6 ahead with a radius of 5, the sphere begins 1 in front of the camera, which
        // thus stays outside it.
        new SceneObject("Pane") { Transform = { Position = camera.Position + camera.Forward * 6 } }
            .Add(new SphereCollider { Radius = 5 });
        LogOutput.Filter = LogKind.Info;

        foreach (var isLogged in new[] { true, false })
        {
            Menu.SwitchPointerLog();
            // Drops the lines logged so far, so only the two steps after the press are judged:
            // logged after the first press, silent after the second.
            _stage.ForgetLines();
            _stage.Step(2);
            Assert.Equal(isLogged, _stage.Lines.Any(line => line.Text == "Pane"));
        }
    }

    [Fact]
    public void The_dropper_drops_at_least_one_and_the_build_line_cuts_a_long_model()
    {
        // No amount is set on the dropper, and yet one coin must arrive.
        var dropper = Hero.Object.Add(new DebugLootDropper { lootType = LootType.Coin_1 });
        dropper.DropLoot();
        _stage.RunUntil(() => Owned(LootType.Coin_1) == 1);

        var line = Scenes.Find<DebugBuildInfo>()!;
        // Twenty characters are the longest model shown whole; with 21 the first 20 remain,
        // followed by three dots.
        Assert.EndsWith($") {new string('m', 20)} 01/15 12:00", line.Describe(new string('m', 20)));
        Assert.EndsWith($") {new string('m', 20)}... 01/15 12:00", line.Describe(new string('m', 21)));
    }
}
