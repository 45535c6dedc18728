namespace Legacy.Loot;

/// <summary>
/// The flight path of a collected object. The whole path moves with the collector, who cannot outrun it.
/// </summary>
internal readonly struct CollectPath(Vector3 start, Transform target)
{
    private readonly Vector3 _offset = (start - target.Position).Flat();
    private readonly float _startHeight = start.Y;

    public Vector3 PointAt(float share)
    {
        var curve = GeneralLootDropController.instance.collectBazierCurve;
        var end = target.Position;
        var from = (end + _offset) with { Y = _startHeight };

        curve.Transform.SetPose(from, Quaternion.LookAlong(-_offset));
        return curve.PointBetween(from, end, share);
    }
}
