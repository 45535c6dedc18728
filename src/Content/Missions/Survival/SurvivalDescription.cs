/*
 * Build puts a prop and a spawn point on each spot, marks the room as unsafe, and gives the
 * world's DMWorld its enemy spawner and the effects for its completion.
 */
namespace Grimhold.Content;

/// <summary>The endless spawner of the timed survival.</summary>
public sealed class SurvivalDescription : ObjectDescription
{
    /// <summary>Where its enemies come out of the floor.</summary>
    public Spots Spawns = [];

    /// <summary>
    /// The places come from Spawns, and Build refuses any in At.
    /// </summary>
    public override bool NeedsSpot => false;

    public override void Build(ObjectSite site)
    {
        site.Expect(Spawns.Count > 0 && At.Count == 0, "its spots in \"spawns\", not in \"at\"");
        foreach (var spot in Spawns)
        {
            site.ExpectInRoom(spot, clearance: 0.8f);
            site.Root.Place(Props.Create(site.Theme.SpawnProp), spot.Position);
            EnemyPieces.AddSpawnPoint(site.Root, spot.Position);
        }

        site.Room.isSafeRoom = false;
        var arena = site.OnWorld<DMWorld>();
        arena.dMEnemiesSpawner = site.Root.Add(new DMEnemiesSpawner { enemieType = EnemieType.Enemie_DM });
        // The hero's position is read when the event is raised, so the confetti appears where he
        // stands then.
        arena.onComplete.Wire(arena, _ =>
        {
            SharedEffects.Play(EffectKeys.RoomConfetti, PlayerController.instance.Transform.Position);
            Sound.Play(SoundKeys.WorldWon);
        });
    }
}
