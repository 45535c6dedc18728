/*
 * Adopts a boss room piece for the chosen type and turns its spawner's events into the signals
 * "woke", "killed" and "done". A kill in play and a boss found dead at load both lead to "done",
 * while "killed" comes from the spawner's kill event alone.
 */
namespace Grimhold.Content;

/// <summary>A boss on a spot of his own. He sleeps until the hero is in his room, and stays dead.</summary>
public sealed class BossDescription : ObjectDescription
{
    public EnemieType Type;

    public override Bounds? Footprint => Bounds.Around(default, 1.5f);

    public override void Build(ObjectSite site)
    {
        site.Expect(Assets.Get<EnemyTable>().Find(Type) is { IsBoss: true }, $"the type of a boss, not {Type}");

        site.Room.isSafeRoom = false;
        var appears = site.Root.Add(new Relay { RaisesOnStart = true });
        var piece = site.Root.Adopt(EnemyPieces.Boss(site.Room, Type, appears.OnRaised));
        var lair = piece.Require<BossRoomSpawner>();
        // The site's key keeps what two bosses store under this prefix apart.
        lair.key = $"Boss_{site.Key}_";

        // A relay gives the check at load an event of its own to report through.
        var foundDead = piece.Add(new Relay());
        site.OnLoaded.Wire(lair, it =>
        {
            if (it.IsKilled()) it.Require<Relay>().Raise();
        });

        site.Raises("woke", lair.onStartSpawn);
        site.Raises("killed", lair.onKill);
        site.Reports("done", lair.onKill);
        site.Reports("done", foundDead.OnRaised);
        site.Role.YieldsDropsOf(Type, respawns: false);
    }
}
