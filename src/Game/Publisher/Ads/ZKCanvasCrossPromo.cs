namespace Grimhold.Publisher;

/// <summary>Puts the publisher's canvas for its other games into the scene.</summary>
public sealed class ZKCanvasCrossPromo : SceneComponent
{
    [Authored] public SceneObject CrossPromoCanvasPrefabMenuV2 = null!;

    protected override void OnWake() => CrossPromoCanvasPrefabMenuV2.Copy();
}
