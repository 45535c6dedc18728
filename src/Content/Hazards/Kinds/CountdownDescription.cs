/*
 * Builds a bell in a frame and a clock face on a canvas of its own. The inputs "start" and "stop"
 * go to the BellClock, which holds the CountDown; each tick comes back to it through onTick, and
 * the end makes it toll and raises "elapsed".
 */
namespace Grimhold.Content;

/// <summary>A bell that tolls when its time is up. The screen shows the time, which is not saved.</summary>
public sealed class CountdownDescription : ObjectDescription
{
    /// <summary>
    /// Serves as both footprint and obstacle, so that the space reserved and the space blocked
    /// agree.
    /// </summary>
    private static readonly Bounds Frame = Bounds.FromCenter(Vector3.Up, new(2, 2, 0.7f));

    public int Seconds = 30;

    public override Bounds? Footprint => Frame;

    public override void Build(ObjectSite site)
    {
        site.Expect(Seconds > 0, "seconds above 0");

        var frame = site.Root.Adopt(Models.Create("Frame", HazardMeshes.BellFrame, shade: 1));
        site.AddObstacle(Frame);

        // The site's key in the name tells the canvases of several clocks apart.
        var canvas = site.World.AddCanvas($"Clock of {site.Key}", CanvasOrders.Fight);
        var face = canvas.AddImage("Face", Skin.Pill).Sized(340, 120).On(Anchor.Bottom, 0, 300).Hidden();
        face.Object.Add(new PopIn { From = 0.4f });
        face.Object.Add(new IndicatorObstacle());
        face.AddIcon("Icon", Icons.Clock, 124).On(Anchor.Left, 46, 4);
        var label = face.AddLabel("Time", "", TextStyles.Title).Stretch(112, 10, 30, 14);

        // Sits on the canvas and not on the face, so that hiding the face does not deactivate the
        // clock.
        var clock = canvas.Add(new CountDown { startTime = Seconds, cdText = label });
        var bell = canvas.Add(new BellClock
        {
            Clock = clock,
            Face = face.Object,
            Bell = frame.AddModel("Bell", HazardMeshes.Bell, Vector3.Up * 2).Transform,
        });
        clock.onTick.Wire(bell, (it, secondsLeft) => it.Tick(secondsLeft));
        clock.onComplete.Wire(bell, it => it.Toll());

        site.Takes("start", bell, it => it.Begin());
        site.Takes("stop", bell, it => it.Stop());
        site.Raises("elapsed", clock.onComplete);
    }
}
