namespace Grimhold.Engine;

/// <summary>
/// Something that changes over time. It runs from its creation on, in game time and with out-quad unless told
/// otherwise. Tweens are never reused, so one that has ended can be held, stopped and awaited without harm.
/// </summary>
public abstract partial class Tween
{
    /// <summary>As a number of rounds: for ever.</summary>
    public const int Endless = -1;

    /// <summary>Frame times don't add up exactly. What is due within this many seconds is due now.</summary>
    private protected const double Tolerance = 1e-5;

    private Action? _waiters;
    private double _elapsed;
    private int _roundsDone;
    private bool _isFinishing;
    private bool _hasEnded;

    private protected Tween(object? target, float duration)
    {
        Target = target;
        Duration = MathF.Max(duration, 0);
        TweenRunner.Add(this);
    }

    /// <summary>What it changes. It ends silently when that is destroyed.</summary>
    public object? Target { get; internal set; }

    public string? Name { get; internal set; }

    /// <summary>The length of one round, in seconds.</summary>
    public float Duration { get; private protected set; }

    /// <summary>True from its creation until it completes or is stopped, also while it is delayed or paused.</summary>
    public bool IsRunning => !_hasEnded;

    /// <summary>Whether it reached its end, by itself or by <see cref="Finish(bool)"/>.</summary>
    public bool IsComplete { get; private set; }

    /// <summary>While set, its time stands still.</summary>
    public bool IsPaused { get; set; }

    internal Ease Ease { get; set; } = Ease.OutQuad;

    internal Curve? EaseCurve { get; set; }

    internal float Overshoot { get; set; } = Easing.UsualOvershoot;

    internal float StartDelay { get; set; }

    internal float Pace { get; set; } = 1;

    internal int Rounds { get; set; } = 1;

    internal LoopMode LoopMode { get; set; }

    internal bool UsesRealTime { get; set; }

    internal bool IsTransition { get; set; }

    internal object? Owner { get; set; }

    internal Action? Started { get; set; }

    internal Action? Updated { get; set; }

    internal Action? Completed { get; set; }

    /// <summary>The sequence that moves it, in place of the runner.</summary>
    internal Sequence? Parent { get; set; }

    internal bool HasBegun { get; private set; }

    /// <summary>Set when it or one of its steps has just read its start value, so that it writes last.</summary>
    internal bool IsFresh { get; set; }

    /// <summary>From its creation to its end, in seconds of whoever moves it.</summary>
    internal float Length => (StartDelay + Duration * Rounds) / Pace;

    internal virtual bool IsAbandoned =>
        (Target is not null && !Target.IsAlive()) || (Owner is not null && !Owner.IsAlive());

    /// <summary>Leaves everything as it is and calls nothing. Whoever awaits it gets false.</summary>
    public void Stop() => End();

    /// <summary>Sets the end values and completes. An endless tween jumps to the end of its round.</summary>
    /// <param name="steps">Whether to make the calls inside a sequence that were still to come.</param>
    public void Finish(bool steps = false)
    {
        if (_hasEnded || _isFinishing) return;

        _isFinishing = true;
        if (Rounds == Endless) Rounds = _roundsDone + 1;
        Play(double.PositiveInfinity, 0, steps);
        End();
    }

    /// <summary>Lets <c>await tween</c> return true when it completes and false when it is stopped.</summary>
    public TweenAwaiter GetAwaiter() => new(this);

    public async Task<bool> AsTask() => await this;

    internal void WhenEnded(Action waiter) => _waiters += waiter;

    internal void Advance(float seconds)
    {
        if (IsPaused || seconds <= 0)
        {
            if (IsAbandoned) End();
            return;
        }

        Play(_elapsed + seconds * Pace, 0, steps: true);
    }

    /// <summary>Goes forward to a moment of its own time, and makes all the calls that it passes.</summary>
    /// <param name="laps">How often the sequences around it have added up.</param>
    internal void Play(double time, int laps, bool steps)
    {
        if (IsAbandoned) End();
        if (_hasEnded || IsComplete) return;

        _elapsed = Math.Min(time, Rounds == Endless ? time : StartDelay + Duration * Rounds);
        time -= StartDelay;
        if (time < -Tolerance) return;

        var tells = steps || Parent is null;
        try
        {
            if (!HasBegun) Begin(tells);
            PlayRounds(time, laps, steps, tells);
        }
        catch (Exception error)
        {
            Log.Exception(error, Target ?? Owner);
            End();
        }

        if (!_hasEnded && _roundsDone == Rounds) Complete(tells);
    }

    /// <summary>Goes back to an earlier moment of its own time, silently.</summary>
    internal void Rewind(double time, int laps)
    {
        if (_hasEnded || !HasBegun || (time >= _elapsed && time > 0) || IsAbandoned) return;

        IsComplete = false;
        _elapsed = time;
        time = Math.Max(time - StartDelay, 0);
        _roundsDone = Duration > 0 ? Math.Min((int)(time / Duration), Rounds - 1) : 0;
        ShowRound(Duration > 0 ? (float)(time / Duration - _roundsDone) : 0, laps, steps: false);
    }

    /// <summary>Reads what it starts from.</summary>
    private protected virtual void OnBegin() { }

    /// <summary>Applies the values for a share of the way.</summary>
    private protected abstract void Show(float share, int laps, bool steps);

    /// <summary>A round is over, and the next begins at the start of the way.</summary>
    private protected virtual void OnRepeat(int laps) { }

    private protected virtual void OnEnded() { }

    /// <summary>A call that fails is logged, and the tween goes on.</summary>
    private protected void Tell(Action? calls) => Log.GuardEach(calls, Target ?? Owner);

    private void Begin(bool tells)
    {
        HasBegun = true;
        for (var tween = this; tween is not null; tween = tween.Parent) tween.IsFresh = true;
        if (tells) Tell(Started);
        if (!_hasEnded) OnBegin();
    }

    private void PlayRounds(double time, int laps, bool steps, bool tells)
    {
        while (!_hasEnded && _roundsDone != Rounds)
        {
            var inRound = time - (double)_roundsDone * Duration;
            var isOver = inRound >= Duration - Tolerance;
            ShowRound(isOver ? 1 : (float)(inRound / Duration), laps, steps);
            if (!_hasEnded && tells) Tell(Updated);
            if (_hasEnded || !isOver) return;

            _roundsDone++;
            if (_roundsDone == Rounds) return;

            if (LoopMode != LoopMode.ToAndFro) OnRepeat(LapsWithOwn(laps));

            // Endless rounds that take no time would hold up the frame for ever.
            if (Rounds == Endless && Duration == 0) return;
        }
    }

    private void ShowRound(float share, int laps, bool steps)
    {
        var isWayBack = LoopMode == LoopMode.ToAndFro && _roundsDone % 2 == 1;
        if (isWayBack) share = 1 - share;

        var eased = EaseCurve?.Evaluate(share * EaseCurve.EndTime) ?? Ease.At(share, Overshoot);
        Show(eased, LapsWithOwn(laps), steps && !isWayBack);
    }

    private int LapsWithOwn(int laps) => LoopMode == LoopMode.AddUp ? laps + _roundsDone : laps;

    private void Complete(bool tells)
    {
        IsComplete = true;

        // A step lives as long as its sequence, which may play it again.
        _hasEnded = Parent is null;
        if (_hasEnded) OnEnded();
        if (tells) Tell(Completed);
        ReleaseWaiters();
    }

    private void End()
    {
        if (_hasEnded) return;

        _hasEnded = true;
        OnEnded();
        ReleaseWaiters();
    }

    private void ReleaseWaiters()
    {
        var waiters = _waiters;
        _waiters = null;
        Tell(waiters);
    }
}
