namespace Grimhold.Debug;

/// <summary>In a raid the scripted player fights his way to the brain, and picks up every orb that it sheds.</summary>
internal static class RaidVisit
{
    /// <summary>Metres within which he sees orbs.</summary>
    private const float Sight = 30;

    /// <summary>Null outside a raid.</summary>
    public static Errand? Decide(World world)
    {
        if (!BaseAttackController.IsInvasionState || world.FindBelow<BrainTubeView>() is not { } brain) return null;

        LootRegistry.GetLootsInRadius(KnownWorld.Hero, Sight, out var lying);
        var orb = lying.Where(static piece => piece.lootType == LootType.BrainOrb)
            .MinBy(static piece => KnownWorld.DistanceTo(piece.Transform.Position));
        return orb is null
            ? new(Purpose.Fighting, brain.Transform.Position, 2.2f)
            : new(Purpose.Collecting, orb.Transform.Position, 1);
    }
}
