namespace Grimhold.Gameplay;

/// <summary>Takes damage and ignores it: a target for the damage events of what cannot be hurt.</summary>
public sealed class Damagable : SceneComponent
{
    public void GetDamage(int value) { }
}
