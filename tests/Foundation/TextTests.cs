/*
 * Checks the helpers for text and colour: replacing, parsing, splitting words, comparing versions,
 * reading hex colours and making random letters. Most are pure functions, so the class holds no
 * state and a stage is started only in the tests that expect a logged error or draw random
 * letters. The inputs are chosen at the edges, where a simpler version of the function would give
 * another result.
 */
namespace Grimhold.Tests;

public sealed class TextTests
{
    /// <summary>
    /// Replacing goes on while it uncovers new matches: "aaaa" becomes "aa" and then "a", and "aab"
    /// becomes "abca" and then "bcaca". It must still end when the replacement brings the
    /// placeholder back, as "x{name}x" does, or when "aabb" turns into "abbaab" with two matches in
    /// place of one.
    /// </summary>
    [Theory]
    [InlineData("aaaa", "aa", "a", "a")]
    [InlineData("Hi {name}!", "{name}", "x{name}x", "Hi x{name}x!")]
    [InlineData("aab", "ab", "bca", "bcaca")]
    [InlineData("aabb", "ab", "bbaa", "abbaab")]
    public void Replacing_always_ends(string text, string placeHolder, string replacement, string expected) =>
        Assert.Equal(expected, text.ReplaceWith(placeHolder, replacement));

    [Fact]
    public void Placeholders_without_a_replacement_stay_and_are_reported()
    {
        using var stage = Stage.Start();
        stage.ExpectError("Placeholder count isn't same with replacement count! 2/1");

        // Pairs are taken by position, so the first placeholder is filled and the second is left
        // standing.
        Assert.Equal("5 of {b}", "{a} of {b}".ReplaceWith(["{a}", "{b}"], ["5"]));
        Assert.Equal("5 of 7", "{0} of {1}".Format(5, 7));
    }

    /// <summary>
    /// A failed parse gives the enum's default, which is Sunday here, so callers can't tell it from
    /// a real Sunday.
    /// </summary>
    [Theory]
    [InlineData("Monday", false, DayOfWeek.Monday)]
    [InlineData("monday", false, default(DayOfWeek))]
    [InlineData("monday", true, DayOfWeek.Monday)]
    [InlineData(null, true, default(DayOfWeek))]
    public void A_name_that_no_member_has_means_the_first_member(string? name, bool ignoreCase, DayOfWeek expected) =>
        Assert.Equal(expected, name.Parse<DayOfWeek>(ignoreCase));

    [Fact]
    public void A_cast_is_tried_or_insisted_on()
    {
        Assert.True(Extensions.TryCast("text", out string? text) && text == "text");
        // Null does not count as a successful cast, although a string variable could hold it.
        Assert.False(Extensions.TryCast(5, out string? _) || Extensions.TryCast(null, out text));
        Assert.Throws<InvalidCastException>(() => Extensions.SafeCast<int, string>(5));
        Assert.False(Extensions.IsSameInstanceWith(new TextTests(), new TextTests()));
    }

    [Fact]
    public void Words_are_told_apart_by_their_capitals_and_spaces()
    {
        // No second space is added where one already stands.
        Assert.Equal("Player Level Up", "Player LevelUp".AddSpaces());
        Assert.Equal("HTML Parser", "HTMLParser".AddSpacesToSentence(preserveAcronyms: true));
        // Without the flag, a capital that follows a capital gets no space, so the whole run stays
        // joined to the next word.
        Assert.Equal("HTMLParser", "HTMLParser".AddSpacesToSentence(preserveAcronyms: false));
        // Only plain Latin letters are raised; the accented one keeps its form.
        Assert.Equal("Big élan Here", "big élan here".Capitalize());
        Assert.Equal(2, "  two  words ".GetWordCount());
        // The arguments are a start and a length. A piece that reaches the end of the text or
        // passes it comes back empty.
        Assert.Equal(["bcd", "", ""], ["abcdef".GetSubstring(1, 3), "abc".GetSubstring(2, 2), "ab".GetSubstring(0, 2)]);
    }

    [Fact]
    public void Tags_name_icons_and_colours()
    {
        Assert.Equal("<sprite name=\"Monday\">", TextHelper.GetSprite(DayOfWeek.Monday));
        Assert.Equal("<color=#FF8000FF>hot</color>", "hot".ColorString(0xFF8000));
    }

    /// <summary>
    /// The short form doubles each digit, so "f80" means FF8800. On a bad channel the ones already
    /// read are kept: "FFzz11" fails but leaves red at FF and the others at 0. A wrong length
    /// leaves black.
    /// </summary>
    [Theory]
    [InlineData("#FF8800", true, 0xFF8800)]
    [InlineData("f80", true, 0xFF8800)]
    [InlineData("12345", false, 0)]
    [InlineData("FFzz11", false, 0xFF0000)]
    public void A_colour_is_read_up_to_its_first_bad_channel(string text, bool isValid, uint expected)
    {
        Assert.Equal(isValid, text.HexToColor(out var color));
        Assert.Equal((Color)expected, color);
    }

    /// <summary>
    /// Parts are compared as numbers, so 10 is above 9 and "02" equals "2". If the shared parts are
    /// equal, the version with more parts is the higher one.
    /// </summary>
    [Theory]
    [InlineData("1.9", "1.10", -1)]
    [InlineData("1.0", "1.0.0", -1)]
    [InlineData("2.0", "1.9.9.9", 1)]
    [InlineData("1.02", "1.2", 0)]
    public void Versions_are_compared_by_their_numbers(string first, string second, int order) =>
        Assert.Equal(order, first.CompareAsVersion(second));

    /// <summary>
    /// "ab" and "abcd" agree in 2 places out of 4. "ba" has the same letters as "ab", but none in
    /// the same place.
    /// </summary>
    [Theory]
    [InlineData("abc", "abd", 2f / 3)]
    [InlineData("ab", "abcd", 0.5f)]
    [InlineData("ab", "ba", 0)]
    public void Texts_match_by_position_over_the_longer_length(string first, string second, float share) =>
        Assert.Equal(share, first.MatchPercentage(second));

    [Theory]
    [InlineData('z', true, true)]
    [InlineData('7', false, true)]
    [InlineData('٣', false, true)]
    [InlineData('é', false, false)]
    public void Latin_letters_are_plain_ones_and_digits_are_of_any_script(char sign, bool isLetter, bool isEither) =>
        Assert.Equal((isLetter, isEither), (sign.IsLatinLetter(), sign.IsLatinLetterOrDigit()));

    [Fact]
    public void Small_text_functions_keep_to_their_edges()
    {
        Assert.Equal("abc", " a\tb \nc".RemoveSpaces());
        Assert.Equal(["title", "TITLE"], ["TiTLE".ToLowerUs(), "Title".ToUpperUs()]);
        // A negative count gives an empty text instead of an exception.
        Assert.Equal(["---", ""], new[] { 3, -1 }.Select(count => StringExtensions.ReturnRepeatingString(count, '-')));
        Assert.True("Hero".ContainsOrEquals("hero", StringComparison.OrdinalIgnoreCase));
        Assert.False("Hero".ContainsOrEquals("hero"));
    }

    [Fact]
    public void Random_texts_are_mostly_small_letters_and_a_change_spares_the_last()
    {
        using var stage = Stage.Start();
        var text = StringExtensions.GetRandomText(2000);

        Assert.Matches("^[a-zA-Z]{2000}$", text);
        // The range lies around 1400, a share of 70 per cent, and is wide enough for chance not to
        // fail the test.
        Assert.InRange(text.Count(char.IsLower), 1300, 1500);
        // The back reference demands that both X become the same letter: all occurrences of the
        // chosen letter change together. The final sign must survive, and the new letter lies
        // between a and y.
        for (var round = 0; round < 50; round++) Assert.Matches(@"^([a-y])\1!$", "XX!".ChangeRandomLetter());
    }

    [Fact]
    public void A_shade_keeps_its_opacity_and_grey_weighs_green_most()
    {
        var orange = new Color(1, 0.5f, 0).WithAlpha(0.4f);

        Assert.Equal(new Color(0.5f, 0.25f, 0).WithAlpha(0.4f), orange.ShadeColor(0.5f));
        // A negative factor stops at black and does not push the channels below zero.
        Assert.Equal(new Color(0, 0, 0).WithAlpha(0.4f), orange.ShadeColor(-2));
        // With the usual luma weights this is 0.2989 * 1 + 0.587 * 0.5 = 0.5924.
        Assert.Equal(0.5924f, orange.Rgb2Gray().B, 1e-4f);
        Assert.Equal(orange.Rgb2Gray(), new Image { Color = orange }.Rgb2Gray());
        Assert.Equal(new Color(1, 0.5f, 0, 0.1f), orange.SetAlpha(0.1f));
    }
}
