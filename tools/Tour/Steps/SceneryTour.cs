/*
 * Walks up to the objects of two test lawns, a gallery and a playroom, and waits for each to
 * react. ObjectsTour.StartOnLawn has to run first, since the things are then looked up by name in
 * that scene. Timed effects are awaited at both ends: first that they begin, then that they are
 * over.
 */
using static Grimhold.Tests.Lawn;

namespace Grimhold.Tour;

internal static class SceneryTour
{
    [Step]
    public static void VisitTheGallery(Tourist tour)
    {
        ObjectsTour.StartOnLawn(tour);
        var demo = Thing<DemoObject>("exhibit");

        tour.WalkTo(Thing<ActionArea>("exhibit"));
        tour.Press("Key_1");
        tour.WaitUntil(() => demo.ViewMode == 1);
        tour.Stage.Run(1);
        tour.Picture("exhibit");
        tour.Press("Trail");
        tour.WaitUntil(() => !demo.TrailMode);

        tour.WalkTo(Thing<ObjectButton>("show"), within: 0.95f);
        // Waiting for the flight to start keeps the later wait for its end from passing at once.
        tour.WaitUntil(() => TrackCamera.isTracking);
        tour.Stage.Run(1.5);
        tour.Picture("flight");
        tour.WaitUntil(() => !TrackCamera.isTracking);
    }

    [Step]
    public static void VisitThePlayroom(Tourist tour)
    {
        ObjectsTour.StartOnLawn(tour);

        tour.WalkTo(Thing<ObjectButton>("throw"));
        tour.WaitUntil(() => Thing<TriggerAnimationOnStart>("skittle").Object.IsActive);
        tour.Stage.Run(0.2);
        tour.Picture("toys");

        tour.WalkTo(Thing<ActionArea>("notice"), within: 1.1f);
        // Reading the notice pauses the game, and pressing the curtain around it must let time go
        // on.
        tour.WaitUntil(() => Time.IsPaused);
        tour.Stage.Run(0.5);
        tour.Picture("notice");
        tour.Press("Curtain");
        tour.WaitUntil(() => !Time.IsPaused);
    }
}
