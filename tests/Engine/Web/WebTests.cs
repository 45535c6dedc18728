namespace Grimhold.Tests;

public sealed class WebTests : IDisposable
{
    private readonly Stage _stage = Stage.Start();

    public WebTests() => Web.Serve("game.invalid", call => new Uri(call.Url).AbsolutePath switch
    {
        "/echo" => new WebAnswer(200, call.Body!),
        "/silent" => null,
        "/broken" => throw new InvalidOperationException("Out of order"),
        _ => new WebAnswer(404, "Nothing here"),
    });

    public void Dispose() => _stage.Dispose();

    [Theory]
    [InlineData("https://game.invalid/echo", 200, "hello")]
    [InlineData("https://game.invalid/other", 404, "Nothing here")]
    [InlineData("https://game.invalid/broken", 500, "Out of order")]
    [InlineData("http://game.invalid/echo", 0, "")]
    [InlineData("https://elsewhere.invalid/echo", 0, "")]
    [InlineData("no address", 0, "")]
    public void Every_outcome_arrives_in_the_next_frame_without_an_exception(string url, int status, string text)
    {
        var request = Web.Send(WebCall.Post(url, "hello"));
        Assert.False(request.IsCompleted);

        _stage.Step();

        Assert.True(request.IsCompletedSuccessfully);
        Assert.Equal(
            (status, text, status == 200), (request.Result.Status, request.Result.Text, request.Result.IsSuccess));
    }

    [Fact]
    public void A_silent_server_costs_ten_seconds_of_real_time_even_in_a_pause()
    {
        Time.Pause(this);
        var request = Web.Send(WebCall.Get("https://game.invalid/silent"));

        Assert.Equal(10, _stage.RunUntil(() => request.IsCompleted, 11), 1);
        Assert.True(request.Result.IsUnanswered);
    }

    [Fact]
    public void Offline_nothing_is_answered_and_what_may_be_logged_holds_no_secret()
    {
        App.IsOnline = false;
        var call = WebCall.Post("https://me:secret@game.invalid/echo?token=secret", "secret");

        var answer = _stage.Await(Web.Send(call));

        Assert.True(answer.IsUnanswered);
        Assert.DoesNotContain("secret", $"{call} {answer} {answer.Url}");
    }
}
