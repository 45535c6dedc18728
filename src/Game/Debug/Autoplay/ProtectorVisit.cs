namespace Grimhold.Debug;

/// <summary>In the protector the scripted player guards the brain, and builds the inner turrets first.</summary>
internal static class ProtectorVisit
{
    /// <summary>Metres from the brain within which an enemy comes before all else.</summary>
    private const float Alarm = 3;

    /// <summary>Null in every other world.</summary>
    public static Errand? Decide(KnownWorld scene, Hunter hunter)
    {
        if (scene.World.mProtectorWorld is not { } yard) return null;

        var brain = yard.enemyTarget.Transform.Position;
        var foe = scene.Enemies.MinBy(enemie => enemie.Transform.Position.Distance(brain))?.Transform;
        if (foe?.Position.Distance(brain) < Alarm) return Hunter.Approach(foe);

        var spot = scene.All<LootDropArea>().Where(static zone => zone is { Object.IsActive: true, isComplete: false })
            .MinBy(zone => zone.Transform.Position.Distance(brain));
        if (spot?.GetReqLootData() is [var price] && LootSources.Carried(price.lootType) >= price.reqAmount)
            return new(Purpose.Paying, spot.Transform.Position, 0.7f);

        return hunter.NearestLoot() ?? new(Purpose.Waiting, brain, Alarm);
    }
}
