/*
 * Checks where a configuration gets its values from: the shipped file, a developer's settings
 * file, a remote text in a field, or a file from the CDN with its local cache. Settings writes the
 * developer's file, and StartWithCdn uses it to point the piggy race at a served address before it
 * loads the game, which triggers the download. Tests then compare Race, as the running manager
 * gives it, with ShippedRace, and look at _requests and the cache file. Expected errors are
 * announced before the call that raises them.
 */
namespace Grimhold.Tests;

public sealed class ConfigManagerTests : IDisposable
{
    private const string CachedRace = "ConfigCache/prod/piggy_race_v2.json";
    private const string OnlyTiers = """{"tiers":[{"id":9,"promotion_value":77}]}""";

    private readonly Stage _stage = Stage.Start();
    private readonly List<string> _requests = [];

    private static PiggyRaceConfigDeserialized Race => ConfigManager.Instance.Get<PiggyRaceConfig>().GetDeserialized();

    /// <summary>
    /// A config made by hand has no CDN file name, so this reads the shipped tables whatever the
    /// test has served.
    /// </summary>
    private static PiggyRaceConfigDeserialized ShippedRace => new PiggyRaceConfig().GetDeserialized();

    public void Dispose() => _stage.Dispose();

    [Fact]
    public void Nothing_can_be_read_before_the_SDK_has_started_even_if_that_fails()
    {
        ZentarKit.HoldStart();
        var calls = 0;
        ConfigManager.SubscribeOnInitFinished(() => calls++);
        var config = SavedGame.Begin().Resolve<ConfigManager>();
        var loader = new SceneObject("Loader").Add<RemoteConfigLoader>();
        _stage.Step(10);

        Assert.False(loader.IsInitialized);
        // The flag is false before the start and true after it, even though the start fails, so
        // the failed start still ends with usable values.
        Assert.False(RemoteConfigLoader.MusicSettingsConfig.enabled);
        Assert.Equal(
            "Trying to get AdsConfig before config init. This might lead to bugs",
            Assert.Throws<InvalidOperationException>(config.Get<AdsConfig>).Message);

        ZentarKit.FinishStart(succeeded: false);
        _stage.RunUntil(() => config.InitFinished);
        Assert.True(RemoteConfigLoader.MusicSettingsConfig.enabled);
        ConfigManager.SubscribeOnInitFinished(() => calls += 10);

        // The early subscriber adds 1 and the late one 10, so 11 shows that both ran exactly once,
        // the late one although the start was already over.
        Assert.Equal(11, calls);
        Assert.True(loader.IsInitialized);
        Assert.Same(RemoteConfigLoader.AdsConfig, config.Get<AdsConfig>());
    }

    [Fact]
    public void A_developers_settings_win_over_the_shipped_ones_and_a_bad_item_changes_nothing()
    {
        Settings("""
            "CustomKillSwitches": { "LoginActive": true }, "ShopFreeGemsConfig": { "gemFreeQuantities": [1, 2] },
            "AdsConfig": { "fsDelay": 1, "MinLevelForFs": "soon" }
            """);
        _stage.ExpectError("remote-settings.json, AdsConfig: ");

        var switches = ZentarKit.GetItemOrDefault<CustomKillSwitches>();
        // Only LoginActive is in the file; the other two switches keep the values they have
        // without it.
        Assert.Equal((true, false, true), (switches.LoginActive, switches.ForcedUpdateCheck, switches.SrDebugEnabled));
        var gems = RemoteConfigLoader.ShopFreeGemsConfig;
        // Positions outside the list go to its nearest end: -1 reads the first entry and 10 the
        // last.
        Assert.Equal((1ul, 2ul), (gems.GetFreeGems(-1), gems.GetFreeGems(10)));
        // The text "soon" does not fit its field, and so the valid fsDelay of 1 beside it is
        // refused too.
        Assert.Equal(180, RemoteConfigLoader.AdsConfig.fsDelay);
    }

    [Fact]
    public void A_players_own_settings_are_not_read()
    {
        Settings(""" "AdsConfig": { "fsDelay": 1 } """);
        // Settings has just switched development on, so this must come after it.
        App.IsDevelopment = false;

        Assert.Equal(180, RemoteConfigLoader.AdsConfig.fsDelay);
    }

    [Theory]
    [InlineData("true", "false", false, false)]
    [InlineData("true", "true", false, true)]
    [InlineData("false", "false", true, true)]
    public void Stat_upgrades_switch_the_player_level_off_and_the_pass_without_an_inventory(
        string upgrades, string inventory, bool hasPlayerLevel, bool hasPass)
    {
        // Both features are enabled here, so where one reads false below, the loader has switched
        // it off.
        Settings($$"""
            "PlayerLevelConfig": { "enabled": true }, "BattlePassConfig": { "enabled": true },
            "UpgradeSystemConfig": { "enabled": {{upgrades}} },
            "BaseSystemConfig": { "IsEnable": true, "UseInventory": {{inventory}} }
            """);

        new SceneObject("Loader").Add<RemoteConfigLoader>();

        Assert.Equal(hasPlayerLevel, RemoteConfigLoader.PlayerLevelConfig.enabled);
        Assert.Equal(hasPass, RemoteConfigLoader.BattlePassConfig.enabled);
    }

    [Theory]
    [InlineData("""["en","FR"]""", true)]
    [InlineData("""["en",""", false)]
    [InlineData("", false)]
    public void A_remote_text_replaces_its_field_if_it_parses(string text, bool replaces)
    {
        var shipped = new LocalizationConfiguration().GetDeserialized().AllowedLocales;
        var allowed = new LocalizationConfiguration { AllowedLocalesJson = text }.GetDeserialized().AllowedLocales;

        // A text that is cut off or empty leaves the shipped list as it was.
        Assert.Equal(replaces ? ["en", "FR"] : shipped, allowed);
    }

    [Theory]
    [InlineData("piggy_race_v2")]
    [InlineData("piggy_race_v2.json")]
    [InlineData("  piggy_race_v2")]
    public void A_CDN_file_replaces_the_tables_that_it_holds_and_no_others(string name)
    {
        // The three spellings lead to the same address and cache file. Only the one with spaces
        // causes this additional error.
        if (name[0] == ' ') _stage.ExpectError("CDN file piggy_race_v2.json has spaces on ZD!'");
        _stage.ExpectError(" is not present in " + name);
        StartWithCdn(name, new WebAnswer(200, OnlyTiers));

        Assert.Equal(["https://cdn.test/grimhold_config/prod/piggy_race_v2.json"], _requests);
        Assert.Equal(OnlyTiers, Files.Read(CachedRace).Value);
        Assert.Equal(77, Assert.Single(Race.Tiers).PromotionValue);
        // The file holds no rewards, so that table must stay the shipped one.
        Assert.Equal(Json.Write(ShippedRace.Rewards), Json.Write(Race.Rewards));
    }

    [Fact]
    public void A_cached_file_is_not_fetched_again_and_a_bad_table_in_it_spoils_no_other()
    {
        // The 7 is no list, so BotBehaviours stays as shipped. An empty list is a valid table and
        // does replace the shipped scores.
        Files.Write(CachedRace, """{"bot_behaviours":7,"rewards":[],"tiers":[],"level_score":[]}""");
        _stage.ExpectError("Error overriding BotBehaviours of PiggyRaceConfigDeserialized with cdn: ");
        StartWithCdn("piggy_race_v2", new WebAnswer(200, OnlyTiers));

        Assert.Empty(_requests);
        Assert.NotEmpty(Race.BotBehaviours);
        Assert.Empty(Race.LevelScore);
    }

    [Fact]
    public void A_damaged_file_leaves_the_cache_so_that_the_next_start_fetches_it()
    {
        Files.Write(CachedRace, """{"tiers":[{"id":9""");
        _stage.ExpectError("Error parsing JObject for PiggyRaceConfigDeserialized: ");
        // The server has a good answer ready, yet this start goes on with the shipped tables and
        // only clears the cache.
        StartWithCdn("piggy_race_v2", new WebAnswer(200, OnlyTiers));

        Assert.Equal(ShippedRace.Tiers.Count, Race.Tiers.Count);
        Assert.False(Files.Exists(CachedRace), "The damaged file is still in the cache.");
    }

    [Theory]
    [InlineData(404, "{}")]
    [InlineData(200, "<html>Please log in</html>")]
    [InlineData(200, """{"tiers":[{"id":9""")]
    [InlineData(200, "{} and more")]
    [InlineData(200, "[]")]
    [InlineData(0, "")]
    public void A_bad_or_missing_answer_is_reported_and_not_cached(int status, string text)
    {
        _stage.ExpectError("Error downloading piggy_race_v2. ");
        // Status 0 stands for no answer at all. The other cases fail by their status or by a body
        // that is not exactly one JSON object; the 404 has a body that would parse.
        StartWithCdn("piggy_race_v2", status == 0 ? null : new WebAnswer(status, text));

        // A server that stays silent may hold up the start for no longer than the timeout and a
        // second.
        Assert.InRange(Time.Real.Seconds, 0, ConfigDownloader.Timeout + 1);
        Assert.False(Files.Exists(CachedRace));
        Assert.Equal(ShippedRace.Tiers.Count, Race.Tiers.Count);
        Assert.Equal((long)status, ZKAnalytics.Events.Single(e => e.Name == "config_download").Values["response_code"]);
    }

    [Theory]
    [InlineData("../../x", "prod", "https", "leaves its folder")]
    [InlineData("..\\\\..\\\\x", "prod", "https", "leaves its folder")]
    [InlineData("/x", "prod", "https", "leaves its folder")]
    [InlineData("x", "..", "https", "leaves its folder")]
    [InlineData("x", "prod", "http", "not https")]
    public void Remote_names_cannot_write_outside_the_cache(string name, string folder, string scheme, string error)
    {
        _stage.ExpectError(error);
        // The doubled backslashes in the second case pass through JSON, which leaves single ones
        // in the name. The folder is checked as well as the name, and a refusal comes before a
        // request is made.
        StartWithCdn(name, new WebAnswer(200, OnlyTiers), folder, scheme);

        Assert.Empty(_requests);
        Assert.Empty(Directory.GetFiles(_stage.UserFolder, "x.json", SearchOption.AllDirectories));
    }

    [Fact]
    public void A_missing_shipped_file_is_named_every_time()
    {
        var config = new Unshipped();
        // The second attempt shows that a failure is not remembered as a result.
        for (var attempt = 0; attempt < 2; attempt++)
        {
            var error = Assert.Throws<InvalidDataException>(config.GetDeserialized);
            Assert.StartsWith("Local config file for Grimhold.Publisher.AdsConfig is missing.", error.Message);
        }
    }

    /// <summary>
    /// Takes the members without the outer braces, which it adds itself. Development is switched on
    /// because the file is ignored otherwise.
    /// </summary>
    private static void Settings(string items)
    {
        App.IsDevelopment = true;
        Files.Write(ZentarDialManager.SettingsFile, $"{{{items}}}");
    }

    private void StartWithCdn(string fileName, WebAnswer? answer, string folder = "prod", string scheme = "https")
    {
        Settings($$"""
            "CdnConfiguration": { "BaseUrl": "{{scheme}}://cdn.test/", "ProductionFolder": "{{folder}}" },
            "PiggyRaceConfig": { "CdnFileName": "{{fileName}}" }
            """);
        // Settings and server must be ready before LoadSavedGame. A null answer stands for a
        // server that does not respond, and the recorded addresses tell a download from a read of
        // the cache.
        Web.Serve("cdn.test", call =>
        {
            _requests.Add(call.Url);
            return answer;
        });
        _stage.LoadSavedGame();
    }

    private sealed class Unshipped : DeserializedConfiguration<AdsConfig>;
}
