using Grimhold.Debug;

namespace Grimhold.Tour;

// Steering the hero with the joystick.
internal sealed partial class Tourist
{
    private const double LongestWalk = 120;

    /// <summary>Metres from the goal within which a screen that opens is taken to be the goal's own.</summary>
    private const float Doorstep = 2.5f;

    /// <summary>Metres from a corner of the path at which he turns to the next.</summary>
    private const float CornerReach = 0.35f;

    /// <summary>Walks onto the pad of something, or to the thing itself if it has none.</summary>
    public void WalkTo(SceneComponent place, float within = 0.4f) =>
        WalkTo(((SceneComponent?)place.FindBelow<ActionArea>() ?? place).Transform.Position, within);

    /// <summary>
    /// Walks around the walls to a place, and closes what opens on the way. Enemies cannot hurt him meanwhile. The walk
    /// also ends when the goal opens a screen or takes the hero away.
    /// </summary>
    public void WalkTo(Vector3 place, float within = 0.4f)
    {
        var (thumb, way, health) = (new Thumb(), new List<Vector3>(), PlayerHealth.instance);
        health.Protect(this);
        for (var end = Time.Real.Seconds + LongestWalk; !GameController.isOnLoading && Distance() > within;)
        {
            if (Time.Real.Seconds > end) throw new TourException($"Got no nearer to {place} than {Hero.Position}.");

            var isStopped = ScriptedPlayer.IsScreenInTheWay || PlayerFinishActions.instance.isOnFinish;
            if (isStopped && Distance() < Doorstep) break;

            if (isStopped)
            {
                thumb.Lift();
                Dismiss();
            }

            thumb.Steer((NextCorner(place, way) - Hero.Position).Flat().Normalized());
            Stage.Step(2);
        }

        thumb.Lift();
        Stage.Step();
        health.Unprotect(this);

        float Distance() => (place - Hero.Position).Flat().Length();
    }

    private static Vector3 NextCorner(Vector3 goal, List<Vector3> way)
    {
        NavSurface.TryNearest(Hero.Position, 2, out var from);
        NavSurface.TryNearest(goal, 4, out var to);
        NavSurface.FindPath(from, to, way);
        return way.FirstOrDefault(corner => (corner - Hero.Position).Flat().Length() > CornerReach, goal);
    }
}
