namespace Grimhold.Content;

/// <summary>An invisible rectangle that notices the hero: the start of an ambush.</summary>
public sealed class TriggerDescription : ObjectDescription
{
    public float Width = 2;
    public float Length = 2;

    /// <summary>It notices him every time, not only the first time after the world was loaded.</summary>
    public bool Reusable;

    public override void Build(ObjectSite site)
    {
        site.Expect(Width >= 1 && Length >= 1, "a width and a length of 1 or more");

        var trigger = site.Root.AddChild("Trigger", Vector3.Up);
        trigger.Layer = Layers.Area;
        trigger.Add(new BoxCollider { Size = new(Width, 2, Length), IsTrigger = true });
        var relay = trigger.Add(new TriggerEventRelay { requiredTag = Tags.Player, oneShot = !Reusable });

        site.Raises("entered", relay.onEnter);
        site.Raises("left", relay.onExit);
    }
}
