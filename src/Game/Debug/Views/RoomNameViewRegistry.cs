namespace Gameplay.Core.Debug;

/// <summary>Shows or hides the names of all rooms, also those of worlds that are loaded later.</summary>
public static class RoomNameViewRegistry
{
    private static readonly HashSet<DebugRoomNameView> NameViews = new(128);

    static RoomNameViewRegistry() => Statics.OnNewRun(() =>
    {
        NameViews.Clear();
        ShouldDraw = false;
    });

    public static bool ShouldDraw
    {
        get;
        set
        {
            if (field == value) return;

            field = value;
            foreach (var view in NameViews.ToList()) view.Object.SetActive(value);
        }
    }

    public static void Register(DebugRoomNameView view)
    {
        if (NameViews.Add(view)) view.Object.SetActive(ShouldDraw);
    }

    public static void UnRegister(DebugRoomNameView view) => NameViews.Remove(view);
}
