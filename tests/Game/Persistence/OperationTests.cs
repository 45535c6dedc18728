/*
 * Checks when an Operation sends, holds, repeats or drops its requests. The constructor brings a
 * server online and hands it to a Probe, which records what is sent and keeps the callbacks
 * instead of answering. A test then plays the server by calling Succeed, Refuse or Fail, and lets
 * time go by with Pass, which drives both the stage and the ticker.
 */
using Grimhold.Content;
using HelperSystems.FeatureServerOperations;
using NakamaHttp;
using Zentar.Nakama.Server;

namespace Grimhold.Tests;

public sealed class OperationTests : IDisposable
{
    private readonly Stage _stage = Stage.Start();
    private readonly TimedElementsManager _ticker = new();
    private readonly Probe _operation;

    public OperationTests()
    {
        LocalServer.Start();
        var server = new NakamaServer(ServerSetup.Table);
        server.StartServer("", null);
        _stage.RunUntil(() => server.IsOnline);
        _operation = new Probe(_ticker, server);
    }

    public void Dispose() => _stage.Dispose();

    [Fact]
    public void Within_the_cooldown_only_a_forced_request_goes_and_the_latest_one_follows_later()
    {
        _operation.Execute("first");
        _operation.Execute("forced", forced: true);
        _operation.Execute("replaced");
        _operation.Execute("latest");
        // All four calls fall into the same instant. After 44 seconds the held request is still
        // waiting, and after 46 it has gone, with "latest" in the place of "replaced".
        Pass(44);
        Assert.Equal(["first", "forced"], _operation.Sent);

        Pass(2);
        Assert.Equal(["first", "forced", "latest"], _operation.Sent);
    }

    [Fact]
    public void Failures_of_the_transport_wait_longer_each_time_and_cancelling_drops_what_waits()
    {
        _stage.ExpectError("Generic error in operation");
        _operation.Execute("a");
        // Each failure adds 45 seconds to the wait. Nothing may go one second before the end, and
        // the retry must have gone one second after it, because the next Fail has to answer that
        // retry.
        foreach (var seconds in (int[])[45, 90, 135])
        {
            var sent = _operation.Sent.Count;
            _operation.Fail(new IOException());
            Pass(seconds - 1);
            Assert.Equal(sent, _operation.Sent.Count);
            Pass(2);
        }

        App.IsOnline = false;
        // Being offline keeps "b" waiting, so Cancel has something to drop. The 200 seconds are
        // longer than any wait tested above.
        _operation.Execute("b");
        _operation.Cancel();
        App.IsOnline = true;
        Pass(200);
        Assert.Equal(["a", "a", "a", "a"], _operation.Sent);
    }

    [Fact]
    public void Neither_a_new_request_nor_a_retry_waits_for_a_clock_that_was_ahead()
    {
        _stage.ExpectError("Generic error in operation");
        _operation.Execute("a");
        _operation.Fail(new IOException());
        // The failure was noted at a time that now lies an hour ahead. Waiting for the clock to
        // catch up would delay the retry far beyond 46 seconds.
        _stage.Clock.Advance(TimeSpan.FromHours(-1));
        Pass(46);
        Assert.Equal(["a", "a"], _operation.Sent);

        _stage.Clock.Advance(TimeSpan.FromHours(-1));
        _operation.Execute("b");
        Assert.Equal("b", _operation.Sent[^1]);
    }

    [Theory]
    [InlineData(false, new[] { "a", "a", "b", "b" })]
    [InlineData(true, new[] { "a", "a", "b" })]
    public void A_newer_request_is_repeated_only_if_the_success_may_be_that_of_a_retry(
        bool isRetryRefused, string[] sent)
    {
        _stage.ExpectError("in operation");
        if (isRetryRefused) _stage.ExpectError("No.");
        _operation.Execute("a");
        _operation.Fail(new IOException());
        Pass(46);

        if (isRetryRefused) _operation.Refuse(new ApiResponseException(400, "No.", GrpcStatusCode.INVALID_ARGUMENT));
        // If the retry of "a" is still unanswered, the success cannot be pinned on "b", so "b"
        // goes twice. A retry that was refused beforehand leaves no such doubt, and "b" goes once.
        _operation.Execute("b");
        _operation.Succeed("");
        Pass(100);

        Assert.Equal(sent, _operation.Sent);
    }

    [Fact]
    public void Offline_the_latest_request_is_held_and_sent_once()
    {
        App.IsOnline = false;
        _operation.Execute("a", forced: true);
        _operation.Execute("b", forced: true);
        Pass(30);
        Assert.Empty(_operation.Sent);

        App.IsOnline = true;
        Pass(30);
        Assert.Equal(["b"], _operation.Sent);
    }

    /// <summary>
    /// Steps of 0.1 seconds make ten ticks a second. The ticker is not moved by the stage here, so
    /// it has to be ticked by hand after each step.
    /// </summary>
    private void Pass(int seconds)
    {
        for (var step = 0; step < seconds * 10; step++)
        {
            _stage.Step(dt: 0.1);
            _ticker.Tick();
        }
    }

    private sealed class Probe(TimedElementsManager ticker, NakamaServer server)
        : Operation<string, string>(10, 15, new DeviceTimeProvider(), ticker, server, _ => { })
    {
        public List<string> Sent { get; } = [];

        public Action<string> Succeed { get; private set; } = null!;

        public Action<ApiResponseException> Refuse { get; private set; } = null!;

        public Action<Exception> Fail { get; private set; } = null!;

        // Each sending replaces the three callbacks, so they belong to the latest request and are
        // null before the first.
        protected override ServerCallDelegate ServerCall => (request, success, apiFail, genericFail) =>
        {
            Sent.Add(request);
            (Succeed, Refuse, Fail) = (success, apiFail, genericFail);
        };
    }
}
