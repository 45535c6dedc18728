using Zentar.Network;

namespace Grimhold.Tests;

public sealed class WebRequestTests
{
    [Theory]
    [InlineData("Bearer abc1", true)]
    [InlineData("abc\r\nHost: elsewhere", false)]
    [InlineData("", false)]
    public void The_default_header_is_sent_only_if_its_value_is_harmless(string value, bool isSent)
    {
        using var stage = Stage.Start();
        Web.Serve("game.invalid", call => new WebAnswer(200, $"{call.Headers.ContainsKey("Key")}"));
        WebRequest.requestHeader = ("Key", value);

        Assert.Equal($"{isSent}", stage.Await(WebRequest.PostAsync("https://game.invalid", "{}")).Text);
    }

    [Fact]
    public void A_request_that_cannot_even_be_sent_is_logged_and_calls_only_the_failure_callback()
    {
        using var stage = Stage.Start();
        stage.ExpectError("web request with url : nowhere 0\nFailed with message : \n");
        var calls = new List<string>();

        WebRequest.Get("nowhere?token=secret", _ => calls.Add("success"), _ => calls.Add("failure"));
        stage.Step(2);

        Assert.Equal(["failure"], calls);
    }
}
