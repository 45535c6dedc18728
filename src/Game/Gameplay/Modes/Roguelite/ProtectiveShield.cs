namespace Grimhold.Gameplay;

/// <summary>Stand-in for the perk that swallows whole hits: it is never charged.</summary>
public sealed class ProtectiveShield : SceneComponent
{
    public int ActiveShieldCount { get; set; }

    /// <summary>Uses up a charge, if there is one.</summary>
    public bool TryShieldDamage()
    {
        if (ActiveShieldCount <= 0) return false;

        ActiveShieldCount--;
        return true;
    }
}
