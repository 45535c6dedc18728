/*
 * Checks text helpers for replacing, word splitting, rich-text tags and colour codes, as pure
 * calls with expected strings and no shared state.
 */
namespace Grimhold.Tests;

public sealed class TextTests
{
    /// <summary>
    /// Replacing repeats on its own output: aaaa becomes aa, then a, and aab becomes abca, then
    /// bcaca. It must stop where that would never end, as with a replacement that contains its
    /// placeholder; abbaab also stays although it holds ab again.
    /// </summary>
    [Theory]
    [InlineData("aaaa", "aa", "a", "a")]
    [InlineData("Hi {name}!", "{name}", "x{name}x", "Hi x{name}x!")]
    [InlineData("aab", "ab", "bca", "bcaca")]
    [InlineData("aabb", "ab", "bbaa", "abbaab")]
    public void Replacing_always_ends(string text, string placeHolder, string replacement, string expected) =>
        Assert.Equal(expected, text.ReplaceWith(placeHolder, replacement));

    [Fact]
    public void Words_are_told_apart_by_their_capitals_and_spaces()
    {
        Assert.Equal("Player Level Up", "Player LevelUp".AddSpaces());
        Assert.Equal("HTML Parser", "HTMLParser".AddSpacesToSentence(preserveAcronyms: true));
        Assert.Equal("HTMLParser", "HTMLParser".AddSpacesToSentence(preserveAcronyms: false));
        Assert.Equal("Big élan Here", "big élan here".Capitalize());
        Assert.Equal(2, "  two  words ".GetWordCount());
        Assert.Equal(["bcd", "", ""], ["abcdef".GetSubstring(1, 3), "abc".GetSubstring(2, 2), "ab".GetSubstring(0, 2)]);
    }

    [Fact]
    public void Tags_name_icons_and_colours()
    {
        Assert.Equal("<sprite name=\"Gem_1\">", TextHelper.GetSprite(LootType.Gem_1));
        Assert.Equal("<color=#FF8000FF>hot</color>", "hot".ColorString(0xFF8000));
    }

    /// <summary>
    /// Three digits are doubled, so f80 means FF8800. In FFzz11 red is read before green fails, so
    /// the colour is partly filled and callers must check the returned flag.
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
}
