/*
 * Tests translation on two levels. The shipped text files are read directly and checked entry by
 * entry, while lookups, labels, number formats and the debug keys mostly run on a small sheet that
 * UseSheet puts in place of the localization asset. Tests that need this sheet call UseSheet
 * before anything else, then choose a language and compare what a helper or a label shows. English
 * is in force until another language is chosen.
 */
using System.Text.RegularExpressions;

namespace Grimhold.Tests;

public sealed class LocalizationTests : IDisposable
{
    private readonly Stage _stage = Stage.Start();

    public void Dispose() => _stage.Dispose();

    [Fact]
    public void Every_shipped_key_is_unique_and_has_its_text_with_the_same_placeholders_in_every_language()
    {
        // The closing brace is left out of the match, so {0} and {0:N0} count as the same. A text
        // with {1}, {0} and {1} gives {0{1, whatever the order and number of uses.
        static string Placeholders(string text) =>
            string.Concat(Regex.Matches(text, @"\{\d+").Select(match => match.Value).Distinct().Order());

        var problems = new List<string>();
        var fileOf = new Dictionary<string, string>();
        foreach (var file in DataFiles.List(ShippedTexts.Folder))
        {
            foreach (var (key, texts) in DataFiles.Read<Dictionary<string, Dictionary<string, string>>>(file))
            {
                if (!fileOf.TryAdd(key, file)) problems.Add($"{file}, {key}: is also in {fileOf[key]}");

                var english = Placeholders(texts.GetValueOrDefault("EN", ""));
                problems.AddRange(ShippedTexts.Languages
                    .Where(code => texts.GetValueOrDefault(code) is not { Length: > 0 } text
                        || Placeholders(text) != english)
                    .Select(code =>
                        $"{file}, {key}: expected a text in {code} with the placeholders of the English one"));
            }
        }

        // Without this, an empty folder would pass with nothing checked.
        Assert.NotEmpty(fileOf);
        Assert.True(problems.Count == 0, string.Join('\n', problems));
    }

    [Fact]
    public void French_texts_have_curly_apostrophes_and_a_no_break_space_before_high_marks()
    {
        // Tags and placeholders become 0 first, so marks inside them are not judged, but {0}%
        // still needs its space. The pattern then finds a straight apostrophe, a high mark after
        // anything but a no-break space, and an opening « without one behind it; ! and ? may also
        // precede a mark, as in ?!.
        var faults = DataFiles.List(ShippedTexts.Folder)
            .SelectMany(file => DataFiles.Read<Dictionary<string, Dictionary<string, string>>>(file))
            .Select(entry => (entry.Key, Text: Regex.Replace(entry.Value["FR"], @"<.*?>|\{.*?\}", "0")))
            .Where(entry => Regex.IsMatch(entry.Text, @"'|[^\u00A0!?][:;!?%»]|«[^\u00A0]"));

        Assert.Empty(faults);
    }

    /// <summary>
    /// The test sheet has no Korean column, no German cell for short and no key Gold with a
    /// capital, since keys are told apart by case.
    /// </summary>
    [Theory]
    [InlineData("DE", "gold", "7 Taler")]
    [InlineData("KO", "gold", "7 coins")]
    [InlineData("DE", "short", "")]
    [InlineData("DE", "Gold", "Gold")]
    public void A_missing_language_reads_as_English_a_missing_cell_as_empty_and_a_missing_key_as_itself(
        string language, string key, string expected)
    {
        UseSheet();

        Localization.SetLanguage(language);

        Assert.Equal(expected, LocaHelper.GetText(key, 7));
    }

    [Theory]
    [InlineData("EN", "12.5 1,234 7.5 coins 1.5K 35%")]
    [InlineData("DE", "12,5 1\u00A0234 7,5 Taler 1,5K 35\u00A0%")]
    public void Numbers_are_written_as_in_the_language(string language, string expected)
    {
        UseSheet();

        Localization.SetLanguage(language);

        string[] texts =
        [
            StringFormats.FormatDouble(12.5), 1234.OnScreen("N0"), LocaHelper.GetText("gold", 7.5),
            1500.ReturnWithUnit(), 35.Percent(),
        ];
        Assert.Equal(expected, string.Join(' ', texts));
    }

    [Fact]
    public void Labels_follow_the_language_and_a_forced_one_wins_over_later_choices()
    {
        UseSheet();
        var label = new SceneObject("Label").Add<Label>();
        label.Object.Add(new Translator { key = "gold" });
        Assert.Equal("{0} coins", label.Text);

        Localization.forcedLanguage = "DE";
        Localization.SetLanguage("EN");

        Assert.Equal("{0} Taler", label.Text);
    }

    [Fact]
    public void A_label_moves_to_the_side_where_its_language_begins_and_keeps_its_height()
    {
        UseSheet();
        var label = new SceneObject("Label").Add(new Label { Align = new(0.5f, 0.25f) });
        var translator = label.Object.Add(new Translator { key = "gold" });

        // Hebrew has no column in the sheet and still sets the direction, so the side depends on
        // the chosen language and not on the text found.
        foreach (var (language, isRightToLeft, side) in new[] { ("HE", true, 1f), ("DE", false, 0f) })
        {
            Localization.SetLanguage(language);
            translator.UpdateRightToLeft();
            Assert.Equal((isRightToLeft, side, 0.25f), (label.RightToLeft, label.Align.X, label.Align.Y));
        }
    }

    [Fact]
    public void Without_a_sheet_the_error_is_logged_once_and_keys_are_shown()
    {
        _stage.ExpectError("No valid Localization dataset");
        Assets.Replace(LocalizationIO.AssetName, () => new LocalizationData());

        // Both lookups lack a sheet, yet one error line is logged. The helper falls back to the
        // key, the provider to an empty text.
        Assert.Equal(("gold", ""), (LocaHelper.GetText("gold"), Loca.Provider.GetText("gold")));
        Assert.Single(_stage.Lines);
        Assert.False(LocalizationIO.HasData);
    }

    [Fact]
    public void A_pattern_of_several_keys_is_translated_when_it_is_shown_and_not_by_a_change_of_language()
    {
        UseSheet();
        var label = new SceneObject("Label").Add<Label>();
        // The numbers in the pattern index the keys, so {1} is gold and comes first. The {0}
        // inside the text for gold is not filled in again and appears as written.
        label.Object.Add(
            new DynamicTranslator { keys = ["wide", "gold"], _formatedString = "{1}: {0}", _onEnable = true });

        Localization.SetLanguage("DE");
        Assert.Equal("{0} coins: illil", label.Text);

        label.Object.Restart();
        Assert.Equal("{0} Taler: WM", label.Text);
    }

    [Theory]
    [InlineData(true, "WM", "{0} Taler")]
    [InlineData(false, "illil", "{0} coins")]
    public void The_keys_for_the_widest_texts_and_the_next_language_are_for_developers(
        bool isDevelopment, string afterO, string afterL)
    {
        UseSheet();
        App.IsDevelopment = isDevelopment;
        new SceneObject("Debugger").Add<LocalizationDebugger>();

        // In development, O switches to the widest text of a key and L to the next language, here
        // from EN to DE; otherwise both keys do nothing.
        _stage.Press(Key.O);
        Assert.Equal(afterO, LocaHelper.GetText("wide"));

        _stage.Press(Key.L);
        Assert.Equal(afterL, LocaHelper.GetText("gold"));
    }

    [Fact]
    public void Another_sheet_replaces_the_texts_and_an_unknown_one_changes_nothing()
    {
        UseSheet();
        // Reads a text before the change, so that the first sheet is already in use and really has
        // to be replaced.
        Assert.Equal("illil", LocaHelper.GetText("wide"));
        LocalizationIO.Data.sheetVersions.Insert(0, new("Draft", ["EN"], [new("wide", ["broad"])]));

        LocalizationIO.SelectSheet(LocalizationIO.SheetIndexOf("Draft"));
        LocalizationIO.SelectSheet(LocalizationIO.SheetIndexOf("Lost"));

        Assert.Equal("broad", LocaHelper.GetText("wide"));
        Assert.Equal(["Draft", "Test"], LocalizationIO.GetSheetNames());
        Assert.Equal(["wide"], Loca.Provider.Keys);
    }

    [Fact]
    public void The_longest_translation_is_the_widest_one_and_not_the_one_with_most_letters()
    {
        UseSheet();

        // The text illil has five letters and WM two, but WM takes up more width.
        Assert.Equal("WM", Localization.GetLongestString("wide"));
    }

    /// <summary>
    /// The sign becomes RUB and a space; the space already in the price stays, hence two.
    /// </summary>
    [Theory]
    [InlineData("₽ 99", "RUB  99")]
    [InlineData("$1", "$1")]
    [InlineData(null, "")]
    public void A_currency_sign_that_the_font_lacks_is_spelt_out(string? price, string shown) =>
        Assert.Equal(shown, LocaHelper.RemapCurrencyIcon(price));

    [Fact]
    public void Every_rarity_bonus_and_sort_order_has_a_name_and_an_unknown_value_is_reported()
    {
        _stage.ExpectError("Please add localization key for rarity 6");
        // Reads the shipped texts, since no test sheet is put in place. A missing key comes back
        // as itself, so a name that begins with l_ is a key without a text.
        string[] names =
        [
            .. Enum.GetValues<Rarity>().Select(GrimholdLocUtil.ToLocalizedString),
            .. Enum.GetValues<ShopBonusType>().Select(GrimholdLocUtil.ToLocalizedString),
            .. Enum.GetValues<SortType>().Select(GrimholdLocUtil.ToLocalizedSortText),
        ];

        Assert.DoesNotContain(names, name => name.StartsWith("l_"));
        Assert.Equal("6", ((Rarity)6).ToLocalizedString());
    }

    /// <summary>
    /// Holds cases that lookups must bear: a selected index beyond the only sheet, a language code
    /// in lower case, a key given twice, of which the first counts, and a row with fewer cells than
    /// languages.
    /// </summary>
    private static void UseSheet() => Assets.Replace(LocalizationIO.AssetName, () => new LocalizationData
    {
        selectedSheetIndex = 5,
        sheetVersions =
        [
            new("Test", ["en", "DE"],
            [
                new("gold", ["{0} coins", "{0} Taler"]),
                new("gold", ["again", "nochmal"]),
                new("short", ["only English"]),
                new("wide", ["illil", "WM"]),
            ]),
        ],
    });
}
