namespace Grimhold.Engine;

/// <summary>
/// Tweens and calls on one timeline. It is filled right after its creation: once it has begun it takes no more steps.
/// A step whose target is destroyed is skipped, and the sequence ends silently with the last of its targets.
/// </summary>
public sealed class Sequence : Tween
{
    /// <summary>By their start; those that start together in the order in which they were added.</summary>
    private readonly List<Step> _steps = [];

    private float _lastAppendedAt;
    private double _position;

    /// <summary>How many steps have had their turn in this round.</summary>
    private int _reached;

    public Sequence()
        : base(null, 0) => Ease = Ease.Linear;

    internal override bool IsAbandoned => base.IsAbandoned || HasLostAllTargets();

    private bool TakesSteps => IsRunning && !HasBegun && Parent is null;

    /// <summary>Adds a tween at the end.</summary>
    public Sequence Append(Tween tween)
    {
        _lastAppendedAt = Duration;
        return Insert(Duration, tween);
    }

    /// <summary>Adds a tween that starts together with what was appended last.</summary>
    public Sequence Join(Tween tween) => Insert(_lastAppendedAt, tween);

    /// <summary>Adds a tween at a time; its own delay comes on top. An endless one takes a single round.</summary>
    public Sequence Insert(float time, Tween tween)
    {
        if (!tween.IsRunning || tween.Parent is not null || tween == this) return this;
        if (!TakesSteps)
        {
            tween.Stop();
            return this;
        }

        tween.Parent = this;
        if (tween.Rounds == Endless) tween.Rounds = 1;
        return Add(new Step(time, tween, null), tween.Length);
    }

    /// <summary>Adds a call at a time.</summary>
    public Sequence Insert(float time, Action call) => TakesSteps ? Add(new Step(time, null, call), 0) : this;

    /// <summary>Adds a call at the end. Calls are left out on the way back of a loop.</summary>
    public Sequence Call(Action call)
    {
        _lastAppendedAt = Duration;
        return Insert(Duration, call);
    }

    /// <summary>Adds a wait at the end.</summary>
    public Sequence Interval(float seconds)
    {
        if (!TakesSteps) return this;

        _lastAppendedAt = Duration;
        Duration += MathF.Max(seconds, 0);
        return this;
    }

    /// <summary>Adds a wait at the start. Unlike a delay, it is part of every round.</summary>
    public Sequence IntervalInFront(float seconds)
    {
        if (!TakesSteps || seconds <= 0) return this;

        for (var i = 0; i < _steps.Count; i++) _steps[i] = _steps[i] with { Time = _steps[i].Time + seconds };
        _lastAppendedAt += seconds;
        Duration += seconds;
        return this;
    }

    private protected override void Show(float share, int laps, bool steps)
    {
        var position = (double)Mathf.Clamp01(share) * Duration;
        if (position < _position)
        {
            GoBack(position, laps);
            return;
        }

        _position = position;
        var isAtEnd = share >= 1;
        for (var i = 0; i < _steps.Count && IsRunning; i++)
        {
            var (time, tween, call) = _steps[i];
            if (!isAtEnd && time > position + Tolerance) return;

            var isNew = i >= _reached;
            if (isNew) _reached = i + 1;
            if (isNew && steps) Tell(call);
            tween?.Play(isAtEnd ? double.PositiveInfinity : (position - time) * tween.Pace, laps, steps);
        }
    }

    private protected override void OnRepeat(int laps) => GoBack(0, laps);

    private protected override void OnEnded()
    {
        foreach (var step in _steps) step.Tween?.Stop();
    }

    /// <summary>The last step first, so that a value ends up where the earliest of its steps found it.</summary>
    private void GoBack(double position, int laps)
    {
        _position = position;
        for (var i = _reached - 1; i >= 0; i--)
        {
            var (time, tween, _) = _steps[i];
            tween?.Rewind((position - time) * tween.Pace, laps);
            if (time >= position) _reached = i;
        }
    }

    private Sequence Add(Step step, float length)
    {
        var index = _steps.Count;
        while (index > 0 && _steps[index - 1].Time > step.Time) index--;
        _steps.Insert(index, step);
        Duration = MathF.Max(Duration, step.Time + length);
        return this;
    }

    private bool HasLostAllTargets()
    {
        var hasLostOne = false;
        foreach (var step in _steps)
        {
            if (step.Tween is null) continue;
            if (!step.Tween.IsAbandoned) return false;

            hasLostOne = true;
        }

        return hasLostOne;
    }

    private readonly record struct Step(float Time, Tween? Tween, Action? Call);
}
