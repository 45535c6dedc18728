namespace HelperSystems.DooberSystem;

/// <summary>Names a pool of icons.</summary>
public enum DooberViewType
{
    LegacyRewardDoober,
}

/// <summary>Which end of a flight, if any, is a place in the world and not a pixel.</summary>
public enum DooberSpace
{
    UiToUi,
    WorldToUi,
    UiToWorld,
}

/// <summary>One flight of several icons.</summary>
/// <param name="SpriteSize">In units; zero means the default size.</param>
/// <param name="FirstDooberReceived">Called when the first icon lands.</param>
public readonly record struct DooberAnimationParams(
    Sprite? Sprite, Vector3 StartPos, Vector3 EndPos, int Count, Action? FirstDooberReceived = null,
    Vector2 SpriteSize = default, DooberViewType DooberType = DooberViewType.LegacyRewardDoober,
    DooberSpace DooberSpace = DooberSpace.UiToUi)
{
    /// <summary>The most icons that fly for one request, whatever its amount.</summary>
    public const int MostIcons = 10;
}
