namespace Grimhold.Content;

/// <summary>Keeps the weather where it is seen.</summary>
internal sealed class OverTheHero : SceneComponent
{
    private static readonly Vector3 Offset = new(0, 5, -0.5f);

    protected override void OnUpdate()
    {
        if (PlayerController.instance.IfAlive() is { } hero) Transform.Position = hero.Transform.Position + Offset;
    }
}
