/*
 * Checks how WebRequest sends its default header, reports a failure and hands over an answer.
 * Web.Serve registers the handler that answers for a host, and a request makes progress only while
 * the stage is stepped or awaited, so a test queues its requests first and looks at the results
 * afterwards.
 */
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
        // The second case holds a line break, which in raw HTTP would end this header and begin
        // another one. For it and for the empty value the handler must see no Key at all.
        WebRequest.requestHeader = ("Key", value);

        Assert.Equal($"{isSent}", stage.Await(WebRequest.PostAsync("https://game.invalid", "{}")).Text);
    }

    [Fact]
    public void A_request_that_cannot_even_be_sent_is_logged_and_calls_only_the_failure_callback()
    {
        using var stage = Stage.Start();
        // The expected address ends before the question mark, so the token in the query stays out
        // of the log.
        stage.ExpectError("web request with url : nowhere 0\nFailed with message : \n");
        var calls = new List<string>();

        WebRequest.Get("nowhere?token=secret", _ => calls.Add("success"), _ => calls.Add("failure"));
        stage.Step(2);

        Assert.Equal(["failure"], calls);
    }

    [Fact]
    public void Every_kind_of_request_brings_its_answer_to_a_callback_or_a_task()
    {
        using var stage = Stage.Start();
        var calls = new List<string>();
        stage.ExpectError("HTTP status 500");
        // PUT is refused with 500, so Note goes in as the failure callback of Put but as the
        // success callback of Post.
        Web.Serve("game.invalid", call =>
            new WebAnswer(call.Method == "PUT" ? 500 : 200, $"{call.Method} {call.Body}"));

        WebRequest.Post("https://game.invalid", "a", Note, _ => Assert.Fail("It was answered."));
        WebRequest.Put("https://game.invalid", "b", _ => Assert.Fail("It was refused."), Note);
        Note(stage.Await(WebRequest.GetAsync("https://game.invalid")));
        var put = WebRequest.PutAsync("https://game.invalid", "c");
        Note(stage.Await(put));

        Assert.Equal(["POST a", "PUT b", "GET ", "PUT c"], calls);
        // A refused request still completes its task with an answer, which is why callers need
        // HadErrors to tell; a cancelled task counts as an error too.
        Assert.True(WebRequest.HadErrors(put) && WebRequest.HadErrors(Task.FromCanceled<WebAnswer>(new(true))));

        void Note(WebAnswer answer) => calls.Add(answer.Text);
    }
}
