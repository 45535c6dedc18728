namespace Grimhold.Content;

/// <summary>Shows something only while the hero is in its room or at the door, as a range that ignores walls.</summary>
internal sealed class SeenFromItsRoom : SceneComponent
{
    [Authored] public SceneObject Shown = null!;

    private Bounds? _area;

    protected override void OnStarted() => _area = FindAbove<Room>()?.area.GrownBy(WorldPlan.Gap);

    protected override void OnUpdate()
    {
        if (_area is { } area && PlayerController.instance.IfAlive() is { } hero)
            Shown.SetActive(area.Contains(hero.Transform.Position));
    }
}
