namespace Grimhold.Content;

/// <summary>A swoop of the camera round its spot, during which the hero stands still and cannot be hurt.</summary>
public sealed class FlightDescription : ObjectDescription
{
    /// <summary>Seconds of the swoop. The way back to the hero takes two more.</summary>
    public float Seconds = 2;

    public override void Build(ObjectSite site)
    {
        site.Expect(Seconds > 0, "seconds above 0");

        // On the world, so that hiding the object cannot strand the camera in mid-flight.
        var sight = site.World.AddChild($"Flight of {site.Key}");
        var track = sight.AddTrackCamera(
            Seconds,
            new PathAnchor(new Vector3(-7, 19, -15), HandleOut: new Vector3(3, -2, -2)),
            new PathAnchor(new Vector3(6, 13, -15), HandleIn: new Vector3(-4, 1, -2)));
        var flight = sight.Add(new CameraFlight { Track = track, Spot = site.Root.Transform, Seconds = Seconds });
        site.Takes("fly", flight, it => it.Fly());
    }
}

/// <summary>Runs a <see cref="TrackCamera"/> from its start to its return.</summary>
internal sealed class CameraFlight : SceneComponent
{
    [Authored] public TrackCamera Track = null!;
    [Authored] public Transform Spot = null!;
    [Authored] public float Seconds;

    public void Fly()
    {
        if (!Spot.Object.IsActive || TrackCamera.isTracking || GameController.isOnLoading) return;

        Transform.Position = Spot.Position;
        Track.ActivateCamera();
        Track.ActivateTrack();
        After(Seconds, Track, static track => track.Deactivate());
    }
}
