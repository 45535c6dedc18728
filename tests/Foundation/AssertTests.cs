namespace Grimhold.Tests;

public sealed class AssertTests
{
    [Fact]
    public void TuplesThatDifferNameTheirValues()
    {
        var (words, count) = (new[] { "one", "two" }, 2);
        Assert.Equal(("one", 2, true), (words[0], count, count > 1));

        var failure = Xunit.Assert.ThrowsAny<Exception>(() => Assert.Equal(
            (7, "one", true, null), (Math.Max(count, 1), words[0], string.Join(", ", words) == "one, two!", words)));

        Xunit.Assert.StartsWith(
            """
            Math.Max(count, 1): expected 7, but was 2
            string.Join(", ", words) == "one, two!": expected True, but was False
            words: expected null, but was ["one", "two"]

            """.ReplaceLineEndings("\n"),
            failure.Message);
    }
}
