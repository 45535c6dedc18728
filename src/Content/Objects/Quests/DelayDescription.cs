namespace Grimhold.Content;

/// <summary>
/// Passes a call on after a while. A restart forgets it, so start it from an event that is reported again.
/// </summary>
public sealed class DelayDescription : ObjectDescription
{
    public float Seconds;

    public override bool NeedsSpot => false;

    public override void Build(ObjectSite site)
    {
        site.Expect(Seconds > 0, "seconds above 0");
        site.Expect(site.Home is null && !Hidden, "a place in the world's own objects");

        var step = new ActionListInvoker.ActionToInvoke { delay = Seconds };
        var list = site.Root.Add(new ActionListInvoker { actionToInvokes = [step], useTimeScale = true });
        site.Takes("start", list, it => it.BeginActions());
        site.Raises("ended", step.action);
        site.Role.Awaits("ended", "start");
    }
}
