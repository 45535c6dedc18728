namespace Grimhold.Content;

/// <summary>A caretaker who, once freed, walks ahead of the hero. That is not saved: let a quest free him.</summary>
public sealed class GuideDescription : ObjectDescription
{
    /// <summary>The rooms or objects to which he leads, in their order and separated by spaces.</summary>
    public string Route = "";

    public override Bounds? Footprint => Bounds.Around(default, 0.5f);

    public override void Build(ObjectSite site)
    {
        site.Expect(Route != "", "a route");

        var man = site.Root.Place(SceneObject.Template("Caretaker"), Vector3.Zero, yaw: 180);
        man.Adopt(Trot.Figure(HelperMeshes.Caretaker, Palette.Navy, scale: 1.15f)).Add(new WalkingGuyAnims());
        var agent = man.Add(new NavAgent { Speed = 4.2f, StoppingDistance = 1.5f });
        var call = man.AddChild("Call", Vector3.Up * 2.6f);
        call.Add(new Billboard { Sprite = Icons.Warning, Size = new(0.8f), OnTop = true });
        call.Add(new WaterFloat { MovingDistances = Vector3.Up * 0.12f, speed = 5 });

        var walker = man.Add(new WalkingGuy { navMeshAgent = agent });
        var guide = man.Add(new Guide { Walker = walker, CallForHelp = call });
        site.Takes("free", guide, it => it.Free());
    }

    public override void Connect(ObjectSite site) => site.Root.FindBelow<Guide>(includeInactive: true)!.Stops =
        [.. site.FindAll<SceneComponent>(Route).Select(stop => stop.Transform)];
}
