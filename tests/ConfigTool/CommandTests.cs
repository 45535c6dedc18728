/*
 * Drives the configuration tool from end to end: export to CSV sheets, import, exchange with an
 * online spreadsheet and upload to a bucket. The constructor gives each test a temporary folder
 * with copies of the shipped files, and Dispose deletes it. Run and Fail both go through Call,
 * which builds a new Commands each time, so successive commands of a test meet in the same folder,
 * settings file and FakeCloud. A push or pull needs SignIn and a map from a field to a sheet title
 * before it.
 */
using Newtonsoft.Json.Linq;

namespace Grimhold.Tests;

/// <summary>The command, on a copy of the shipped configuration.</summary>
public sealed class CommandTests : IDisposable
{
    private const string Config = "ShardCompensationConfiguration";
    private const string Field = "BaseUnitsCompensationData";
    /// <summary>
    /// Three rows come before the data: a free one, the column paths and the types. The first data
    /// row is therefore row 4 of the sheet.
    /// </summary>
    private const string Head = "free\nrarity,loot_type,amount\nstring,string,int\n";

    private readonly string _folder = Directory.CreateTempSubdirectory("config-tool-").FullName;
    private readonly FakeCloud _cloud = new();

    public CommandTests()
    {
        Directory.CreateDirectory(In("Configs"));
        Directory.CreateDirectory(In("sheets"));
        foreach (var file in Directory.GetFiles(Path.Combine(AppContext.BaseDirectory, "data/Configs")))
            File.Copy(file, In($"Configs/{Path.GetFileName(file)}"));
    }

    public static TheoryData<string> Shipped => [.. ShippedConfig.All.Select(type => type.Name)];

    private string ShippedText => File.ReadAllText(Directory.GetFiles(In("Configs"), $"*{Config}*").Single());

    public void Dispose() => Directory.Delete(_folder, recursive: true);

    [Theory]
    [MemberData(nameof(Shipped))]
    public async Task A_shipped_file_goes_to_sheets_and_back_unchanged(string config)
    {
        await Run("export", config, In("sheets"));

        // The export leaves out a field that would come back changed, so only these may be missing.
        string[] withoutSheet = ["LeagueStarConfig", "AllowedLocales", "RoomEnemyConfigs", "NonConsumables"];
        // Without this check, a field that the export silently left out would still pass the
        // import below, which has no sheet to compare for it.
        Assert.All(
            ShippedConfig.FieldsOf(ShippedConfig.All.Single(type => type.Name == config))
                .Where(field => !ConversionUtil.HasCustomConverter(field) && !withoutSheet.Contains(field.Name)),
            field => Assert.True(File.Exists(In($"sheets/{field.Name}.csv")), field.Name));
        Assert.Equal("Changed: nothing.", await Run("import", config, In("sheets")));
    }

    [Theory]
    [InlineData("BaseDefenceConfig")]
    [InlineData("BotsConfiguration")]
    [InlineData("RogueliteConfig")]
    public void Every_field_of_the_large_tables_has_a_sheet(string name)
    {
        var config = new ShippedConfig(ShippedConfig.All.Single(type => type.Name == name), _folder);

        Assert.Equal(config.Fields.Select(field => field.Name), config.Export().Keys);
    }

    [Fact]
    public async Task An_edited_sheet_changes_the_file_and_a_bad_one_changes_nothing()
    {
        var before = ShippedText;
        // The first row is valid on its own, so the unchanged file shows that nothing is written
        // when a later row is bad. Head takes rows 1 to 3, Rare is row 4, the blank line still
        // counts as row 5, and the quoted 2,9 stands in row 6, column C.
        File.WriteAllText(In($"sheets/{Field}.csv"), Head + "Rare,Coin_1,7\n\nEpic,Coin_1,\"2,9\"\n");
        Assert.Equal(
            $"Sheet {Field}, row 6, column C: int expected but got 2,9", await Fail("import", Config, In("sheets")));
        Assert.Equal(before, ShippedText);

        File.WriteAllText(In($"sheets/{Field}.csv"), Head + "Rare,Coin_1,7\n");
        await Run("import", Config, In("sheets"));

        Assert.Equal(7, (int)Assert.Single(JObject.Parse(ShippedText)[Field]!)["amount"]!);
    }

    [Theory]
    [InlineData("Rare,Coin_1,7", "Epic,Coin_1,2", "Epic,Coin_1,3")]
    [InlineData("Rare,Coin_1,7", "Common,Coin_1,5\nEpic,Coin_1,2")]
    [InlineData("Rare,Coin_1,7\nEpic,Coin_1,2\nCommon,Coin_1,5")]
    [InlineData("Epic,Coin_1,2")]
    [InlineData("Common,Gem_1,1\nRare,Coin_1,7\nEpic,Coin_1,2")]
    public async Task An_import_keeps_the_comments_and_the_layout_of_what_does_not_change(params string[] edits)
    {
        const string rare = "    { \"rarity\": \"Rare\",   \"loot_type\": \"Coin_1\", \"amount\": 7 }";
        const string epic = "{ \"rarity\": \"Epic\", \"loot_type\": \"Coin_1\", \"amount\": 2 }";
        var path = Directory.GetFiles(In("Configs"), $"*{Config}*").Single();
        var table = $"  \"{Field}\": [\n{rare}, // Of a row.\n    {epic}\n  ]";
        File.WriteAllText(path, $"// Of the file.\n{{\n  // Of the table.\n{table}\n}}\n");

        // The edits go into the same file one after another, so each starts from what the one
        // before left. In the first case Epic goes, then it replaces Rare, then its amount changes
        // from 2 to 3.
        foreach (var rows in edits)
        {
            File.WriteAllText(In($"sheets/{Field}.csv"), Head + rows + "\n");
            await Run("import", Config, In("sheets"));

            Assert.Equal("Changed: nothing.", await Run("import", Config, In("sheets")));
            Assert.StartsWith("// Of the file.\n{\n  // Of the table.\n", ShippedText);
            // The Rare row must keep its spacing and its comment while the sheet has it, and be
            // gone otherwise. Its comma belongs there only while another row follows, hence the
            // two accepted forms.
            Assert.Equal(rows.Contains("Rare"), ShippedText.Contains(rare + ", // Of a row.\n")
                || ShippedText.Contains(rare + " // Of a row.\n"));
        }
    }

    [Fact]
    public async Task An_import_writes_only_the_reward_anew_that_becomes_one_of_another_kind()
    {
        const string wheel = "LuckyWheelConfig";
        await Run("export", wheel, In("sheets"));
        var (path, sheet) = (Directory.GetFiles(In("Configs"), $"*.{wheel}*").Single(), In("sheets/Rewards.csv"));
        var before = File.ReadAllLines(path);
        // The row turns from Loot into Currency and so fills other columns. If the replaced text
        // were not in the sheet, the import would change nothing and Single below would find no
        // new line.
        var rows = File.ReadAllText(sheet).Replace("gems_20,Gem_1,20,Loot,,,,,", "gems_20,,2,Currency,,,,,KeyRare");
        File.WriteAllText(sheet, rows);

        await Run("import", wheel, In("sheets"));

        Assert.Equal("Changed: nothing.", await Run("import", wheel, In("sheets")));
        Assert.Contains("\"gems_20\"", Assert.Single(File.ReadAllLines(path).Except(before)));
    }

    [Fact]
    public async Task A_text_that_looks_like_a_number_stays_a_text_in_the_spreadsheet()
    {
        await SignIn();
        // The fake treats pushed cells as typed input: a text such as 007 comes back as 7 unless
        // an apostrophe leads it, and the pull would then report a change.
        _cloud.Sheets["Seasons"] = new JArray();
        await Run("map", "InfiniteOfferConfiguration", "book", "EventData=Seasons");

        await Run("push", "InfiniteOfferConfiguration");

        Assert.Equal("Changed: nothing.", await Run("pull", "InfiniteOfferConfiguration"));
    }

    [Fact]
    public async Task A_push_leaves_nothing_of_a_longer_sheet_and_a_pull_brings_an_edit_home()
    {
        await SignIn();
        _cloud.Sheets["Shards"] = JArray.FromObject(Enumerable.Repeat<string[]>(["old", "old", "int", "int"], 30));
        await Run("map", Config, "book", $"{Field}=Shards");
        Assert.Equal("Shards", await Run("titles", Config));

        await Run("push", Config);
        Assert.Equal("Changed: nothing.", await Run("pull", Config));

        // Index 3 is the first row after the free row, the paths and the types, and index 2 is the
        // amount. It ends up in element 0 of the table.
        _cloud.Sheets["Shards"][3]![2] = "777";
        await Run("pull", Config);
        Assert.Equal(777, (int)JObject.Parse(ShippedText)[Field]![0]!["amount"]!);
    }

    [Fact]
    public async Task A_missing_key_or_spreadsheet_is_a_failure()
    {
        // There is no key yet, so the pull fails at signing in. The mapping stays for the calls
        // after SignIn, where the fake answers 404 for a spreadsheet not named book.
        await Run("map", Config, "no such book", $"{Field}=Shards");
        Assert.StartsWith("authentication error ", await Fail("pull", Config));

        await SignIn();
        Assert.StartsWith("Error fetching sheet info.", await Fail("titles", Config));
        await Fail("push", Config);
    }

    [Fact]
    public async Task An_upload_is_public_has_the_keys_of_the_CDN_and_replaces_no_file()
    {
        await SignIn();
        _cloud.Files["prod/a.json"] = "{}";

        Assert.Contains("CdnFileName", await Run("upload", Config, "bucket", "b"));

        Assert.Equal("allUsers", $"{_cloud.Upload.SelectToken("acl[0].entity")}");
        // The fake spreads its files over two pages, so both names appear only if the command
        // follows the page token.
        Assert.Equal(["prod/a.json", "prod/b.json"], (await Run("files", "bucket")).Split(Environment.NewLine));
        Assert.NotEmpty(JObject.Parse(await Run("get", "bucket", "prod/b.json"))["base_unit_compensation"]!);
        Assert.Contains("choose a new name", await Fail("upload", Config, "bucket", "a"));
    }

    private string In(string name) => Path.Combine(_folder, name);

    private async Task SignIn()
    {
        File.WriteAllText(In("key.json"), FakeCloud.NewKey());
        Assert.Contains("tables@example.com", await Run("key", In("key.json")));
    }

    private Task<string> Run(params string[] words) => Call(0, words);

    private Task<string> Fail(params string[] words) => Call(1, words);

    private async Task<string> Call(int exitCode, string[] words)
    {
        // Commands gets this writer twice, so whatever it prints to either comes back in one
        // string, which is also the message when the exit code is wrong.
        var printed = new StringWriter();
        var commands = new Commands(printed, printed, _cloud);
        var code = await commands.Run(["--data", _folder, "--settings", In("settings.json"), .. words]);
        Assert.True(code == exitCode, printed.ToString());
        return printed.ToString().Trim();
    }
}
