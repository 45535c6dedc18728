namespace Grimhold.Gameplay;

/// <summary>Stand-in for the props that can be shot to pieces: it counts its damage and never breaks.</summary>
public sealed class DestructibleProp : SceneComponent
{
    public long DamageTaken { get; private set; }

    public void OnHit(int damage) => DamageTaken += damage;
}
