namespace Grimhold.Debug;

/// <summary>What the scripted player knows of one world. He only reads it.</summary>
internal sealed class KnownWorld
{
    private readonly List<Enemie> _everSeen = [];
    private readonly ExitPad? _exit;
    private readonly BossRoomSpawner? _lair;

    public KnownWorld(World world)
    {
        World = world;
        Spawners = world.FindAllBelow<EnemieRoomSpawner>(includeInactive: true);
        _exit = world.FindBelow<ExitPad>(includeInactive: true);
        _lair = world.FindBelow<BossRoomSpawner>(includeInactive: true);

        Scenes.FindAll<Enemie>().ForEach(Notice);
        EnemiesController.instance.onEnemySpawned += Notice;
    }

    public static Vector3 Hero => PlayerController.instance.Transform.Position;

    public static Room? HeroRoom => PlayerController.instance.roomChecker.currentRoom;

    public World World { get; }

    public List<EnemieRoomSpawner> Spawners { get; }

    /// <summary>The living enemies at the last look.</summary>
    public List<Enemie> Enemies { get; } = [];

    public Vector3? OpenExit => _exit is { IsActiveAndEnabled: true } ? _exit.Transform.Position : null;

    /// <summary>The boss of an open room, asleep or awake.</summary>
    public Enemie? Boss => _lair is { isKilled: false, enemie: { isDead: false } boss } ? boss : null;

    public bool IsInBossFight => Boss is not null && _lair!.IsPlayerInRoom;

    /// <summary>The zone of the first closed room that can be paid for.</summary>
    public LootDropArea? NextZone
    {
        get
        {
            foreach (var room in World.rooms.roomsArray)
            {
                if (room.openerDatas is [{ openerObject.IsActive: true } opener, ..]) return opener.lootDropArea;
            }

            return null;
        }
    }

    public static float DistanceTo(Vector3 place) => (place - Hero).Flat().Length();

    public void Look()
    {
        Enemies.Clear();
        foreach (var enemie in _everSeen)
        {
            if (enemie is { isDead: false, Object.IsActive: true }) Enemies.Add(enemie);
        }
    }

    private void Notice(Enemie enemie)
    {
        if (!_everSeen.Contains(enemie)) _everSeen.Add(enemie);
    }
}
