/*
 * Leads the hero into cold, thin air, turrets and waves of enemies on the test lawn. Both steps
 * begin with StartFor, which makes the hero immortal, so that the harm can be pictured without
 * ending the step, and returns the room to play in.
 */
using static Grimhold.Tests.Lawn;

namespace Grimhold.Tour;

internal static class HazardTour
{
    [Step]
    public static void FreezeLightAFireAndBreathe(Tourist tour)
    {
        var tundra = StartFor(tour, "tundra");
        var fire = tundra.FindBelow<FirePlace>()!;
        var cold = Hero.Object.Require<PlayerFreezing>();

        tour.WalkTo(tundra.FindBelow<GrowingLootObject>()!.Transform.Position - Vector3.Forward * 1.4f);
        tour.WaitFor<FreezingScreen>();
        // Both conditions matter: the cold must be complete for the picture, and the two fire
        // sources are needed to light the fire afterwards.
        tour.WaitUntil(() => cold.FreezingRatio >= 1 && Owned(LootType.Fire_Source_1) >= 2);
        tour.Stage.Run(0.5);
        tour.Picture("frozen");

        tour.WalkTo(fire.FindBelow<LootDropArea>()!);
        tour.WaitUntil(() => fire.IsActive && cold.FreezingRatio == 0);
        tour.Stage.Run(1);
        tour.Picture("warm");

        // A single unit of oxygen is soon used up in the drain zone, which brings out the alert
        // bar.
        Give(LootType.Oxygen_1, 1);
        tour.WalkTo(tundra.FindBelow<OxygenDrainZone>()!);
        tour.WaitUntil(() => Hero.Object.Require<PlayerOxygen>().alertBarObj.IsActive);
        tour.Stage.Run(0.5);
        tour.Picture("choking");
    }

    [Step]
    public static void FaceTurretsAndWaves(Tourist tour)
    {
        var range = StartFor(tour, "range");
        var waves = Thing<EnemiesWavesSpawner>("assault");

        tour.WalkTo(range.FindBelow<ActionArea>()!);
        tour.WaitUntil(() => waves.currWave == 1);
        tour.WalkTo(range.Transform.Position);
        tour.WaitUntil(() => range.FindBelow<TurretLaser>() is not null);
        tour.Picture("turrets");
        tour.WaitUntil(() => waves.finishded, limit: 20);
    }

    private static Room StartFor(Tourist tour, string room)
    {
        ObjectsTour.StartOnLawn(tour);
        PlayerHealth.instance.MakeImmortal();
        return RoomNamed(room);
    }
}
