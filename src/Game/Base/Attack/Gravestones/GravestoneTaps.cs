namespace Gameplay.BaseAttackDefenceFeature.OpponentGravestones;

/// <summary>
/// Sits on the area that steers the hero, which covers the world outside the grid's editor, and hands a tap on to the
/// gravestone under it.
/// </summary>
public sealed class GravestoneTaps : SceneComponent, IPointerClickHandler
{
    private const float Reach = 200;

    public void OnPointerClick(PointerEvent pointer)
    {
        if (Camera.Main is not { } camera) return;
        if (!Physics.Ray(camera.ScreenRay(pointer.PressPosition), Reach, out var hit, Layers.Mask(Layers.Grid))) return;
        if (hit.Collider.Get<OpponentGravestoneView>() is not { } grave) return;

        // The stone decides whether the finger has kept still enough.
        grave.OnPointerDown(pointer with { Position = pointer.PressPosition });
        grave.OnPointerClick(pointer);
    }
}
