/*
 * Follows the start of the game from launch to the core scene, with a normal start as well as a
 * late SDK, silent servers, a broken scene or font, and different clocks and languages.
 * TestGame.Boot returns with the core scene reached, while Launch returns earlier, so that a test
 * can watch the loading and drive it itself. Faults and settings go into the callback, which runs
 * before the game reads them.
 */
using Grimhold.Protocol;

namespace Grimhold.Tests;

public sealed class StartTests
{
    [Fact]
    public void The_game_goes_through_every_step_of_loading_into_the_core_scene()
    {
        using var stage = TestGame.Boot();

        string[] expected =
        [
            "Splash screen load", "Loading scene start", "ZK initialized", "Config manager initialized",
            "Data manager initialized", "Force update check", "Start of game scene load",
            "Game scene context initialized", "Game scene load",
        ];
        // Other steps in the log are filtered out, but a missing, repeated or misplaced one of
        // these nine fails the test.
        Assert.Equal(expected, LoadingLog.Logs.Select(step => step.StepId).Where(expected.Contains));
        Assert.Equal(SceneType.Core, TestGame.Service<GameSceneManager>().ActiveScene.Value);
        Assert.False(SceneContextHelper.HasContext(SceneContextType.Loading));
        Assert.True(TrustedTime.Trusted);
    }

    [Fact]
    public void While_the_SDK_is_late_the_bar_creeps_to_its_half_and_waits_there()
    {
        using var stage = TestGame.Launch(_ => ZentarKit.HoldStart());
        stage.Run(0.7);
        var loading = Scenes.Find<LoadingController>()!;
        Assert.InRange(loading.LoadingProgress, 0.2f, 0.31f);

        stage.Run(5);
        Assert.InRange(loading.LoadingProgress, 0.5f, 0.56f);

        // Even a failed start of the SDK releases the bar, and the core scene must follow within
        // two seconds.
        ZentarKit.FinishStart(succeeded: false);
        stage.RunUntilInCoreScene(2);
    }

    [Fact]
    public void With_a_silent_server_and_CDN_the_game_opens_on_the_clock_of_the_device()
    {
        using var stage = TestGame.Launch(stage =>
        {
            // A handler that returns null stands for a server that gives no answer, so the
            // requests have to run into their time limit.
            Web.Serve(ServerAddress.Host, _ => null);
            Web.Serve(new Uri(new CdnConfiguration().BaseUrl).Host, _ => null);
            // Names a file to download, so that there is a request to the CDN that can fail.
            ZentarKit.GetItemOrDefault<PiggyRaceConfig>().CdnFileName = "piggy_race_v2";
            stage.ExpectError("Error downloading piggy_race_v2");
        });
        stage.ExpectError("server_time");
        stage.ExpectError("ERROR in Trusted Time.");

        // The lower bound shows that the game did wait for the answers before it gave up, the
        // upper one that the waits end.
        Assert.InRange(stage.RunUntil(() => !GameController.isOnLoading, limit: 15), ConfigDownloader.Timeout + 5, 15);

        Assert.False(TrustedTime.Trusted);
        Assert.InRange(stage.Clock.UtcNow.ToUnixTimeSeconds() - TrustedTime.Timestamp, 0, 1);
    }

    [Fact]
    public void A_core_scene_that_fails_to_load_leaves_no_black_screen()
    {
        using var stage = TestGame.Launch(_ => Scenes.Register(SceneNames.Core, _ => throw new IOException("Broken")));
        stage.ExpectError("Broken");
        stage.RunUntil(() => Project.IsBuilt);
        var ui = Project.Container.Resolve<UIManager>();

        // Waits first for the panel to open, because before that the next wait would be over at
        // once and prove nothing.
        stage.RunUntil(ui.IsOpen<IFadePanel>);
        stage.RunUntil(() => !ui.IsOpen<IFadePanel>(), 2);

        Assert.Equal(SceneNames.Loader, Scenes.Active.Name);
    }

    [Theory]
    [InlineData(0, typeof(TrustedTimeProvider))]
    [InlineData(1, typeof(DeviceTimeProvider))]
    [InlineData(2, typeof(ManualTimeProvider))]
    [InlineData(3, typeof(TrustedTimeProvider))]
    public void The_stored_choice_decides_the_clock(int choice, Type clock)
    {
        using var stage = Stage.Start();
        // The choice is stored before the installer is called by hand. A 3 gives the same clock as
        // a 0.
        Prefs.SetInt("DebugTimeType", choice);

        ProjectInstaller.InstallTimeProvider(Project.Container);

        Assert.IsType(clock, Project.Container.Resolve<ITimeProvider>());
    }

    [Theory]
    [InlineData("it", """["IT", "fr"]""", null, null, "EN")]
    [InlineData("fr", """["IT", "fr"]""", null, null, "FR")]
    [InlineData("de", """["IT", "fr"]""", null, null, "EN")]
    [InlineData("fr", """["IT", "fr"]""", "DE", null, "DE")]
    [InlineData("fr", """["IT", "fr"]""", "DE", "RU", "RU")]
    [InlineData("ja", """["JA"]""", null, null, "JA")]
    [InlineData("ko", """["JA"]""", "JA", null, "JA")]
    [InlineData("pt", """["IT", "fr"]""", "ES", null, "ES")]
    public void The_language_is_that_of_the_command_line_else_the_players_choice_else_the_devices_if_allowed(
        string device, string allowed, string? chosen, string? forced, string expected)
    {
        using var stage = TestGame.Boot(_ =>
        {
            // The order of precedence shows in the data: RU from the command line beats the chosen
            // DE, and DE beats the device's fr without being on the allowed list. Only the
            // device's language is held against that list, and even there IT is allowed yet ends
            // in EN.
            Device.Language = device;
            ZentarKit.GetItemOrDefault<LocalizationConfiguration>().AllowedLocalesJson = allowed;
            if (chosen is not null) Prefs.SetString("Language", chosen);
            Localization.forcedLanguage = forced;
        });

        // The device's language needs a font that not every machine has.
        if (device == "ja" && !LocaManager.IsLegible("JA")) expected = "EN";

        Assert.Equal(expected, Localization.LanguageCode);
        Assert.Equal(expected == "JA", Fonts.Language == "ja");
        Assert.Equal(expected is "EN" or "JA" ? "1.5" : "1,5", 1.5.OnScreen());
    }

    [Theory]
    [InlineData("Deutsch", "DE")]
    [InlineData("\uE123", "EN")]
    public void The_devices_language_is_left_alone_where_no_font_has_its_letters(string nameOfGerman, string expected)
    {
        using var stage = TestGame.Boot(_ =>
        {
            Device.Language = "de";
            var sheet = ShippedTexts.Sheet;
            // Puts the same name into each column, so it does not matter in which language the
            // game looks it up. The second name is a private-use character, for which an ordinary
            // font has no glyph.
            var names = Array.ConvertAll(sheet.languageCodes, _ => nameOfGerman);
            var renamed = Array.ConvertAll(
                sheet.translationRows, row => row.key == "DE" ? row with { translations = names } : row);
            Assets.Replace(LocalizationIO.AssetName, () => new LocalizationData
            {
                selectedSheetIndex = 0,
                sheetVersions = [sheet with { translationRows = renamed }],
            });
        });

        Assert.Equal(expected, Localization.LanguageCode);
    }

    [Fact]
    public void A_language_chosen_in_the_selection_is_kept_and_play_restarts_in_it()
    {
        using var stage = Enter();
        // A restart enters a scene of the same name, so the object is kept to tell the old scene
        // from the new.
        var before = Scenes.Active;
        CanvasLanguageSelection.Instance.Open();
        stage.Run(1);

        stage.Press(Scenes.FindAll<LanguageButton>().Single(button => button._text.Text == "Deutsch"));
        stage.Run(1);
        // The press only asks; nothing changes until the question is answered with yes.
        Assert.Equal("EN", Localization.LanguageCode);
        stage.Press(ActionPopupController.instance.actionPopup.yesButton);
        stage.RunUntil(() => Scenes.Active != before && !GameController.isOnLoading);

        Assert.Equal(("DE", "Sprache ändern"), (Prefs.GetString("Language"), LocaHelper.GetText("changeLang")));
    }

    [Fact]
    public void A_font_that_cannot_be_loaded_keeps_neither_the_language_nor_the_game_from_starting()
    {
        using var stage = TestGame.Boot(stage =>
        {
            stage.ExpectError("Error setting up fonts: No ink");
            Assets.Replace<FontAsset>("Fonts/Japanese", () => throw new IOException("No ink"));
            Prefs.SetInt("loca_override", 1);
            Prefs.SetString("loca_override_language", "JA");
        });

        Assert.Equal("JA", Localization.LanguageCode);
    }
}
