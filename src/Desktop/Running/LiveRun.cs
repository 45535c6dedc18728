using System.Runtime.InteropServices;

namespace Grimhold.Desktop;

/// <summary>Plays in real time until the window is closed.</summary>
internal sealed class LiveRun(Session session, WindowDisplay window, Options options)
{
    private const int SuspendedNapInMs = 40;

    /// <summary>A suspended window is painted again now and then, in case something has covered it meanwhile.</summary>
    private const double SuspendedRepaintSeconds = 1;

    private readonly Hands _hands = new(window);
    private readonly Pace _pace = new();
    private readonly Action _draw = session.Draw;
    private readonly Measurements? _measurements = options.Measures ? new() : null;
    private double _nextRepaint;
    private volatile bool _isToldToEnd;

    public void Play()
    {
        using var interrupt = PosixSignalRegistration.Create(PosixSignal.SIGINT, EndInOrder);
        using var termination = PosixSignalRegistration.Create(PosixSignal.SIGTERM, EndInOrder);
        using var hangUp = PosixSignalRegistration.Create(PosixSignal.SIGHUP, EndInOrder);
        using var soundDevice = new SoundDevice();
        if (!Sound.Open(soundDevice)) Console.Error.WriteLine("There is no sound device, so the game runs in silence.");

        session.OpenFirstScene();
        _pace.Skip();

        var end = _pace.Now + (options.Seconds ?? double.PositiveInfinity);
        while (!window.IsClosing && !_isToldToEnd && _pace.Now < end)
        {
            App.SetFocus(window.HasFocus || options.IsUnattended);

            if (App.IsSuspended) Rest();
            else Step();
        }

        if (options.Picture is { } file)
        {
            session.Frame.IsLive = false;
            session.Draw();
            window.Save(file);
        }

        _measurements?.Print();
        App.Close(() => Loop.Step(_pace.WaitForFrame()));
    }

    /// <summary>
    /// Ctrl+C, a closed terminal or a shutdown closes the window, which saves the game. A second signal ends it at
    /// once, unless it is a hang-up: a terminal sends two of those.
    /// </summary>
    private void EndInOrder(PosixSignalContext signal) =>
        (signal.Cancel, _isToldToEnd) = (!_isToldToEnd || signal.Signal == PosixSignal.SIGHUP, true);

    private void Step()
    {
        if (App.NoticeSleep()) _pace.Skip();

        var elapsed = _pace.WaitForFrame();
        _measurements?.BeginFrame();

        if (session.PlaysItself) _hands.Drop();
        else _hands.Pass();

        session.FollowDisplay();
        session.Frame.IsLive = true;
        session.Step(elapsed, _draw);
        window.Show();

        _measurements?.EndFrame(session);
    }

    private void Rest()
    {
        Thread.Sleep(SuspendedNapInMs);
        _hands.Drop();

        var isResized = (window.PictureWidth, window.Height) != (Screen.Width, Screen.Height);
        if ((isResized || _pace.Now >= _nextRepaint) && !window.IsMinimised)
        {
            _nextRepaint = _pace.Now + SuspendedRepaintSeconds;
            session.FollowDisplay();
            session.Frame.IsLive = false;
            Loop.Redraw(_draw);
            window.Show();
        }

        _pace.Skip();
    }
}
