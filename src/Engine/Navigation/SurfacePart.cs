using Grimhold.Engine.Wayfinding;

namespace Grimhold.Engine;

/// <summary>
/// A floor or an obstacle on its way into the surface. It is added once it has rested for a frame, so a room that
/// animates into place counts only when it has finished. One that only wobbles keeps its old form meanwhile.
/// </summary>
internal abstract class SurfacePart
{
    /// <summary>How far it may move before its old form no longer stands for it, in metres.</summary>
    private const float Leeway = 0.5f;

    private Vector3 _laidAt;
    private Vector3 _seenAt;
    private bool _isQueued;
    private bool _hasChanged;

    public bool IsLaid { get; private set; }

    public abstract bool IsPresent { get; }

    /// <summary>A single part with a NaN position would corrupt the whole surface.</summary>
    public bool CanBeLaid => IsPresent && float.IsFinite(_seenAt.LengthSquared());

    public bool HasLeft => !CanBeLaid || Vector3.Distance(_seenAt, _laidAt) > Leeway;

    protected abstract Vector3 Position { get; }

    public void MarkChanged()
    {
        _hasChanged = true;
        if (!_isQueued) NavWorld.Queue(this);
        _isQueued = true;
    }

    /// <summary>Whether nothing has happened to it since the last check. Then it leaves the queue.</summary>
    public bool CheckRest()
    {
        // Reading the position also makes the transform report its next move.
        _seenAt = Position;
        _isQueued = _hasChanged;
        _hasChanged = false;
        return !_isQueued;
    }

    public void Lay(Surface? surface)
    {
        IsLaid = true;
        _laidAt = _seenAt;
        Measure();
        if (surface is not null) AddTo(surface);
    }

    public void Lift(Surface? surface)
    {
        IsLaid = false;
        if (surface is not null) RemoveFrom(surface);
    }

    public abstract void AddTo(Surface surface);

    protected abstract void RemoveFrom(Surface surface);

    /// <summary>Notes the form that it has now.</summary>
    protected abstract void Measure();
}
