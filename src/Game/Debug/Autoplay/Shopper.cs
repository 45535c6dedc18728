namespace Grimhold.Debug;

/// <summary>The scripted player's visits to the benches.</summary>
internal sealed class Shopper
{
    public Vector3? TripTo(bool isUrgent) => null;
}
