namespace Grimhold.Content;

/// <summary>The parts of combat that worlds, enemies and stations are built with.</summary>
public static class HeroPieces
{
    private const float BarHeight = 0.2f;
    private const float BarRim = 0.045f;

    private static readonly StateMachine AreaMachine = new StateMachine()
        .State("Rest")
        .State("Entered", new TransformClip(0.15f).Scale("Looks", (0, 1), (1, 1.12f)))
        .State("Hidden", new TransformClip(0.25f).Scale("Looks", (0, 1.12f), (0.3f, 1.2f), (1, 0)))
        .OnTrigger("OnEnter", "Entered")
        .OnTrigger("OnExit", "Rest")
        .OnTrigger("OnHide", "Hidden");

    /// <summary>A pad on which the hero comes back, once its room is open.</summary>
    public static SceneObject RespawnPoint(Room? reqRoom)
    {
        var pad = Props.Create("respawn-pad");
        pad.Add(new RespawnPoint { reqRoom = reqRoom });
        return pad;
    }

    /// <summary>A bar this many metres above its owner. It is hidden until the health changes.</summary>
    /// <param name="color">Unless given, the enemies' red.</param>
    public static HealthBar AddHealthBar(this SceneObject owner, float height, float width = 0.9f, Color? color = null)
    {
        var bar = owner.AddChild("Health bar", new Vector3(0, height, 0));
        var body = bar.AddChild("Body", active: false);
        var inner = new Vector2(width, BarHeight) - new Vector2(2 * BarRim);
        AddLayer(Marks.HealthRim, new Vector2(width, BarHeight), Color.White, order: 0);

        return bar.Add(new HealthBar
        {
            bodyObj = body,
            lastFillMeshRend = AddLayer(Marks.HealthFilling, inner, Palette.Cream, order: 1),
            currFillMeshRend = AddLayer(Marks.HealthFilling, inner, color ?? Palette.Red, order: 2),
        });

        Renderer AddLayer(Sprite sprite, Vector2 size, Color tint, int order)
        {
            var layer = body.Add(new BarRenderer { Sprite = sprite, Size = size, Order = order });
            layer.Values.Tint = tint;
            layer.Values.SetFloat(BarRenderer.FillAmount, 1);
            return layer;
        }
    }

    /// <summary>A dashed square that fills while the hero stands in it. Icons go below its child "Looks".</summary>
    public static ActionArea AddActionArea(this SceneObject parent, Vector3 position, float side, float fillSeconds)
    {
        var root = parent.AddChild("Action area", position);
        var looks = root.AddChild("Looks");
        looks.Add(new IndicatorObstacle { Size = side * 0.8f });
        looks.Add(new GroundDecal { Sprite = Marks.ZoneFrame, Size = new(side), Order = 1 });

        var filling = looks.AddChild("Filling", active: false)
            .Add(new GroundDecal { Sprite = Marks.ZoneFilling, Size = new(side), Color = Palette.Green.Faded(0.8f) });

        var trigger = root.AddChild("Trigger", Vector3.Up);
        (trigger.Tag, trigger.Layer) = (Tags.ActionArea, Layers.Area);
        trigger.Add(new BoxCollider { Size = new(side * 0.7f, 2, side * 0.7f), IsTrigger = true });

        var area = root.Add(new ActionArea
        {
            fillerObj = filling.Object,
            colliderObj = trigger,
            anims = root.Add(new Animator { Machine = AreaMachine }),
        });
        filling.Object.Add(new AreaFiller { Filling = filling, Seconds = fillSeconds })
            .OnFull.Wire(area, a => a.OnFillComplete());
        return area;
    }

    /// <summary>A flight of the camera along points in the space of what it looks at.</summary>
    public static TrackCamera AddTrackCamera(this SceneObject sight, float seconds, params PathAnchor[] way)
    {
        var track = sight.AddChild("Track");
        var path = track.Add(new PathCurve { Anchors = [.. way] });
        var cart = track.AddChild("Cart", way[0].Position);
        var view = cart.AddChild("View", active: false);
        view.Add(new ViewPoint { LookAt = sight.Transform });

        return track.Add(new TrackCamera
        {
            cameraObj = view,
            cartMover = cart.Add(new TrackCartMover { path = path, speed = 1 / seconds }),
        });
    }
}
