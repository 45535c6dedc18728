/*
 * Tests how text becomes placed letters: tags, line breaks, fonts, direction, shrinking, number
 * formats and links. Tests of a whole Label add it to the canvas and compare its preferred size
 * with WidthOf a known text, so they do not depend on the measures of a font. Tests of line
 * breaking skip the canvas: Lines feeds a TextBlock directly and joins the lines it finds with a
 * bar.
 */
using Grimhold.Engine.Typesetting;

namespace Grimhold.Tests;

public sealed class LabelTests : CanvasTest
{
    private static readonly Sprite Coin = new(10, 10, _ => { });

    [Fact]
    public void A_colour_tag_in_a_name_is_shown_as_text()
    {
        var (tagged, plain) = (Add(new Label { Text = "<color=red>Bob" }), Add(new Label()));
        plain.SetPlain("<color=red>Bob");

        // Equal widths mean that the tag took no room, though it is never closed. The plain label
        // must be wider even than the tag's letters without their brackets.
        Assert.Equal(WidthOf("Bob"), tagged.PreferredSize.X);
        Assert.True(plain.PreferredSize.X > WidthOf("color=red Bob"));
    }

    [Fact]
    public void Half_a_character_in_a_name_is_shown_as_one_sign()
    {
        var label = Add(new Label());
        // The first half of a surrogate pair without its second. It must neither vanish nor fail,
        // hence a width above "ab" and below two wide letters.
        label.SetPlain("a\uD83Db");

        Assert.InRange(label.PreferredSize.X, WidthOf("ab") + 1, WidthOf("aWWb"));
    }

    /// <summary>
    /// Closing tags without an opening one vanish as well. Lines knows a single sprite, so index 0
    /// gives the object sign U+FFFC, while index 7 and an unknown name give nothing. A size that is
    /// no number stays as text.
    /// </summary>
    [Theory]
    [InlineData("a<color=#FFCC00>b</color>c", "abc")]
    [InlineData("<size=60>a</size></size></color>b", "ab")]
    [InlineData("1<sprite=0><sprite=7><sprite name=\"Nothing\">", "1\uFFFC")]
    [InlineData("1 < 2 <link=\"x\">a</link>", "1 < 2 a")]
    [InlineData("<size=huge><b><", "<size=huge><b><")]
    public void Known_tags_vanish_and_others_stay(string text, string shown) => Assert.Equal(shown, Lines(text, 9000));

    [Theory]
    [InlineData("one two three", 190, "one two|three")]
    [InlineData("one\ntwo", 900, "one|two")]
    [InlineData("mmmmm", 130, "mmm|mm")]
    public void Lines_break_between_words_and_in_them_only_if_they_must(string text, float width, string lines) =>
        Assert.Equal(lines, Lines(text, width));

    [Theory]
    [InlineData("Русский", true)]
    [InlineData("A\uE123", false)]
    public void A_text_can_be_written_if_some_font_has_each_of_its_letters(string text, bool canBeWritten) =>
        Assert.Equal(canBeWritten, Fonts.CanWrite(text));

    /// <summary>
    /// In the first case the width would hold six signs, but the line ends early to keep the second
    /// phrase whole. In the second a phrase of five signs cannot fit in three, so it is broken
    /// inside, and its rest still ends before the next phrase.
    /// </summary>
    [Theory]
    [InlineData("黄金のバズーカだ", "黄金のバズー", "黄金の|バズーカだ")]
    [InlineData("バズーカと黄金", "バズー", "バズー|カと|黄金")]
    public void Japanese_lines_end_between_phrases_unless_that_leaves_them_too_short(
        string text, string widest, string lines) => Assert.Equal(lines, Lines(text, WidthOf(widest)));

    /// <summary>
    /// Four signs would fit, but the fifth is a small letter, so the break moves one sign forward
    /// and takes the large one along.
    /// </summary>
    [Fact]
    public void No_Japanese_line_begins_with_a_small_letter() =>
        Assert.Equal("ゲーム|ウォッチ", Lines("ゲームウォッチ", WidthOf("ゲームウ")));

    /// <summary>
    /// The expected string lists letters from left to right as placed: the words are reversed, the
    /// digits are not.
    /// </summary>
    [Fact]
    public void From_the_right_a_number_keeps_its_own_direction() =>
        Assert.Equal("ג 120 בא", Lines("אב 120 ג", 900, rightToLeft: true));

    [Fact]
    public void A_text_shrinks_until_it_fits_but_not_below_its_least_size()
    {
        // Three quarters of the width allow at most three quarters of the normal size 40, which is
        // 30.
        var label = Add(new Label { Text = "Continue", MinSize = 20 }, WidthOf("Continue") * 0.75f, 60);
        Assert.InRange(label.ShownSize, 28, 30);

        label.Text = "Continue with a far longer text";
        Assert.Equal(20, label.ShownSize);

        label.Text = "Go";
        Assert.Equal(40, label.ShownSize);
    }

    [Fact]
    public void Format_starts_from_the_authored_text_each_time_and_in_a_copy()
    {
        var label = Add(new Label { Text = "Level {0} of {1}" });
        label.Format(1, 9);
        // The copy is made after the first Format, so it must bring along the pattern with its
        // braces and not just "Level 1 of 9".
        var copy = label.Copy(Root.Object);

        copy.Format(2.5, 9);

        Assert.Equal(("Level 1 of 9", "Level 2.5 of 9"), (label.Text, copy.Text));
    }

    [Fact]
    public void A_copy_shows_a_number_that_was_set_without_a_string()
    {
        var label = Add(new Label());
        label.SetNumber(42);
        var copy = label.Copy(Root.Object);

        // Changed after the copy was made, to show that the two do not share their number.
        label.SetNumber(7);

        Assert.Equal(("7", "42"), (label.Text, copy.Text));
    }

    [Fact]
    public void A_link_is_found_under_its_own_letters_only()
    {
        var label = Add(new Label { Text = "Read <link=\"terms\">this</link>" }, 600);
        // Five pixels inside either end of the centred text: the right end lies on "this", the
        // left one on "Read".
        var half = new Vector2(label.PreferredSize.X / 2 - 5, 0);

        Assert.Equal("terms", label.LinkAt(Middle + half));
        Assert.Null(label.LinkAt(Middle - half));
    }

    private float WidthOf(string text) => Add(new Label { Text = text }).PreferredSize.X;

    /// <summary>
    /// Letters of one line share their Y, so grouping by it gives the lines. The separator is not
    /// part of the text, and spaces or line breaks at which a line ended do not show up.
    /// </summary>
    private static string Lines(string text, float width, bool rightToLeft = false)
    {
        var block = new TextBlock();
        block.Set(text, new TextStyle(), [Coin]);
        block.Arrange(new Vector2(width, 900), wraps: true, smallest: 1, align: 0, rightToLeft);

        var lines = block.Placed.ToArray().GroupBy(letter => letter.Place.Y, letter => letter.Character);
        return string.Join('|', lines.Select(line => string.Concat(line)));
    }
}
