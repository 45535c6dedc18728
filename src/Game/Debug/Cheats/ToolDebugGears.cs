namespace Grimhold.Debug;

/// <summary>The cheat menu's shortcuts to the gear.</summary>
public static class ToolDebugGears
{
    public static void UnlockAll() => GearsManager.Instance.CHEAT_UnlockAll();

    /// <summary>Opens the gear screen wherever the hero stands, or closes it.</summary>
    public static void ToggleGearsView()
    {
        var screens = SceneContextHelper.ResolveUsingDi<UIManager>(SceneContextType.Latest);
        if (!screens.TryClose<IGearsGlobalView>()) screens.TryOpen<IGearsGlobalView>();
    }
}
