/*
 * Sends each request through Web.Send to the origin of the game server and compares status and
 * body together: a wrong method on a known path must give 405, an unknown path 404.
 */
using Grimhold.Protocol;

namespace Grimhold.Tests;

public sealed class ServerTests
{
    [Theory]
    [InlineData("GET", "/v2/server_time", 200, """{"epoch_seconds":1736942400}""")]
    [InlineData("POST", "/v2/server_time", 405, """{"message":"Method not allowed"}""")]
    [InlineData("GET", "/v2/nothing", 404, """{"message":"Not found"}""")]
    public void The_server_answers_behind_the_ordinary_web_call(string method, string path, int status, string body)
    {
        using var stage = TestGame.Launch();

        var answer = stage.Await(Web.Send(new WebCall(method, ServerAddress.Origin + path)));

        Assert.Equal((status, body), (answer.Status, answer.Text));
    }
}
