namespace Grimhold.Publisher;

/// <summary>Puts the publisher's canvas for its other games into the scene. The local SDK has none to show.</summary>
public sealed class ZKCanvasCrossPromo : SceneComponent
{
    [Authored] public SceneObject CrossPromoCanvasPrefabMenuV2 = null!;

    protected override void OnWake() => CrossPromoCanvasPrefabMenuV2.Copy();
}
