namespace Grimhold.Debug;

/// <summary>Grants every design in every rarity, and shards to level them.</summary>
public static class GearsCheatButton
{
    public static void OnClicked() => GearsManager.Instance.CHEAT_UnlockAll();
}

/// <summary>The cheat menu's shortcuts to the gear.</summary>
public static class ToolDebugGears
{
    public static void ReloadScene() => GameController.instance.Restart();

    /// <summary>Opens the gear screen wherever the hero stands, or closes it.</summary>
    public static void ToggleGearsView()
    {
        var screens = SceneContextHelper.ResolveUsingDi<UIManager>(SceneContextType.Latest);
        if (!screens.TryClose<IGearsGlobalView>()) screens.TryOpen<IGearsGlobalView>();
    }
}
