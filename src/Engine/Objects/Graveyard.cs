namespace Grimhold.Engine;

/// <summary>Destroyed components wait here for their last hooks.</summary>
internal static class Graveyard
{
    private static readonly List<SceneComponent> Doomed = [];

    public static void Take(SceneComponent component)
    {
        Doomed.Add(component);
        component.Doom();
    }

    /// <summary>All are switched off before the first one is gone. What they destroy in turn follows them.</summary>
    public static void Bury()
    {
        while (Doomed.Count > 0)
        {
            var count = Doomed.Count;
            for (var i = 0; i < count; i++) Doomed[i].SwitchOffForGood();
            for (var i = 0; i < count; i++) Doomed[i].CallIfAwake(Hook.Gone);
            Doomed.RemoveRange(0, count);
        }
    }
}
