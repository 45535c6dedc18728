namespace Corvane.UIFramework;

/// <summary>One screen of a layer: its class, its template, and how long an instance is kept.</summary>
public sealed class ScreenInfo(Type screenType, PrefabReference<UIScreenBase>? prefabReference)
{
    public readonly PrefabReference<UIScreenBase>? PrefabReference = prefabReference;

    /// <summary>In a layer that orders its panels, higher is drawn above.</summary>
    public int OrderInLayer;

    /// <summary>The instance is made at the first opening, and not when the frame initialises.</summary>
    public bool LoadOnDemand;

    /// <summary>Every closing destroys the instance and releases the template.</summary>
    public bool DestroyOnClose;

    public Type GetScreenType() => screenType;
}
