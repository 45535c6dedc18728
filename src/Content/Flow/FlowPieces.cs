namespace Grimhold.Content;

/// <summary>The pieces of a world that lead the player through it and out of it.</summary>
public static class FlowPieces
{
    /// <summary>Metres above the floor that leave room for a zone's sign.</summary>
    private const float PointerHeight = 2.6f;

    /// <summary>The portal that finishes the world. It works while active, and needs 3 x 3 m of floor.</summary>
    public static SceneObject Exit(FinishKind kind = FinishKind.Rise)
    {
        var exit = SceneObject.Template("Exit");
        exit.Layer = Layers.Area;
        exit.Add(new SphereCollider { Center = new Vector3(0, 0.8f, 0), Radius = 0.6f, IsTrigger = true });
        exit.Place(Props.Create("portal"), Vector3.Zero);
        exit.AddEffect("Swirl", Effects.PortalSwirl).Running();

        var finish = exit.Add(new WorldFinish { finishActionID = (int)kind });
        var pad = exit.Add(new ExitPad());

        // The quest scores in the piggy race by the world's number, so it must run before the finish advances that
        // number.
        pad.onReached.Wire(exit.Add(new Quest { key = "Exit", isOneTime = true }), quest => quest.OnComplete());
        pad.onReached.Wire(finish, f => f.Finish());
        return exit;
    }

    /// <summary>A zone's marker for <see cref="WorldObjectives"/>: a bobbing arrow and a view point.</summary>
    public static RoomObjective AddObjective(this SceneObject zone)
    {
        var objective = zone.AddChild("Objective");

        var arrow = objective.AddChild("Arrow", new Vector3(0, PointerHeight, 0));
        arrow.AddPointer(height: 0);
        arrow.SetActive(false);

        var view = objective.AddChild("View");
        view.Add(new ViewPoint { Follow = objective.Transform, BlendTime = 0.8f });
        view.Add(new ViewWithHero { sight = Bounds.Around(default, LootPieces.ZoneSize) });
        view.SetActive(false);

        return objective.Add(new RoomObjective
        {
            arrow = arrow.Add<HelpArrow>(),
            focuser = objective.Add(new CameraFocuser { focusVirtualCam = view }),
        });
    }

    /// <summary>The arrow over the goal of the moment, where no zone has an arrow of its own.</summary>
    public static GoalPointer AddGoalPointer(this Scene scene)
    {
        var spot = scene.Add("Goal pointer");
        var arrow = spot.AddPointer(PointerHeight);
        arrow.SetActive(false);
        return spot.Add(new GoalPointer { Arrow = arrow });
    }

    /// <summary>A large arrow that bobs over a spot.</summary>
    public static SceneObject AddPointer(this SceneObject spot, float height)
    {
        var pointer = spot.Place(Props.Create("pointer"), Vector3.Up * height);
        pointer.Transform.LocalScale = new Vector3(1.4f);
        pointer.Add(new SinMovement { amplitude = new Vector3(0, 0.3f, 0), speed = 6 });
        return pointer;
    }
}
