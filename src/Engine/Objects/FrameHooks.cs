namespace Grimhold.Engine;

/// <summary>The components that have per-frame hooks, in one list for each kind of hook.</summary>
internal static class FrameHooks
{
    private static readonly HookList Starts = new(Hook.Started);
    private static readonly HookList FixedSteps = new(Hook.FixedStep);
    private static readonly HookList Updates = new(Hook.Update);
    private static readonly HookList LateUpdates = new(Hook.LateUpdate);

    public static void Enlist(SceneComponent component)
    {
        if (!component.HasStarted)
        {
            Starts.Add(component);
            return;
        }

        if (component.Kind.Has(Hook.FixedStep)) FixedSteps.Add(component);
        if (component.Kind.Has(Hook.Update)) Updates.Add(component);
        if (component.Kind.Has(Hook.LateUpdate)) LateUpdates.Add(component);
    }

    /// <summary>Starts all that wait for it, and whatever they activate in turn.</summary>
    public static void Start()
    {
        while (Starts.HasNewcomers) Starts.Run();
    }

    public static void FixedStep() => FixedSteps.Run();

    public static void Update() => Updates.Run();

    public static void LateUpdate() => LateUpdates.Run();

    public static void Reset()
    {
        Starts.Clear();
        FixedSteps.Clear();
        Updates.Clear();
        LateUpdates.Clear();
    }
}
