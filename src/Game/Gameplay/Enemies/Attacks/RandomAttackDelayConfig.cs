namespace Gameplay.RandomAttackDelay.Config;

/// <summary>Keeps a crowd from attacking in sync.</summary>
public sealed class RandomAttackDelayConfig
{
    public bool IsEnabled;

    /// <summary>Seconds by which the pause between two attacks may be shorter or longer.</summary>
    public float AttackDelay = 0.2f;
}
