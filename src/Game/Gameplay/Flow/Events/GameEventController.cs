namespace Grimhold.Gameplay;

/// <summary>
/// The hub of counted play events: play reports shots, kills and loot, and whoever cares listens or asks for the
/// totals. There is one for the whole run of the program, so its counts outlast every restart of the core scene.
/// </summary>
public sealed class GameEventController
{
    private static GameEventController? _instance;

    private readonly Dictionary<GameEvent, EventStorage> _events = [];

    static GameEventController() => Statics.OnNewRun(() => _instance = null);

    private GameEventController()
    {
        foreach (var gameEvent in Enum.GetValues<GameEvent>())
        {
            if (gameEvent == GameEvent.None) continue;

            var kind = gameEvent == GameEvent.MaxDamageDealt ? GameEventType.Maximum : GameEventType.Accumulator;
            _events[gameEvent] = new EventStorage(gameEvent, kind, KeyName(gameEvent));
        }
    }

    public static GameEventController instance => _instance ??= new GameEventController();

    /// <summary>A callback is held only once. It outlives its scene: unregister it.</summary>
    public void Register(GameEvent gameEvent, Action<GameEvent, float> callback) =>
        Find(gameEvent, "Registering to")?.Register(callback);

    public void Unregister(GameEvent gameEvent, Action<GameEvent, float> callback) =>
        Find(gameEvent, "Unregistering from")?.Unregister(callback);

    public void SendEvent(GameEvent gameEvent, float value) => Find(gameEvent, "Received")?.UpdateValue(value);

    /// <summary>Sends a big amount; one beyond the range of a float counts as the largest float.</summary>
    public void SendAmount(GameEvent gameEvent, BigInteger amount) =>
        SendEvent(gameEvent, MathF.Min((float)amount, float.MaxValue));

    public float GetValue(GameEvent gameEvent) => Find(gameEvent, "Getting value of")?.value ?? 0;

    public float GetSessionValue(GameEvent gameEvent) => Find(gameEvent, "Getting session value of")?.sessionValue ?? 0;

    private EventStorage? Find(GameEvent gameEvent, string doing)
    {
        if (_events.TryGetValue(gameEvent, out var storage)) return storage;

        Log.Error(
            $"GameEventController: {doing} unknown event '{gameEvent}', make sure the controller has been initialized");
        return null;
    }

    // Existing saves store the totals under these names: mostly the event's own, without its underscores.
    private static string KeyName(GameEvent gameEvent) => gameEvent switch
    {
        GameEvent.EnemyKillOnFever => "EnemyKillFever",
        GameEvent.Collect_Gems1 => "CollectGem1",
        GameEvent.Collect_BrainOrb => "CollectBrainOrb1",
        GameEvent.EnemyKill_Adrenaline or GameEvent.EnemyKill_Magneto or GameEvent.EnemyKill_Fire
            or GameEvent.Booster_Use or GameEvent.Ranged_Unit_Killed or GameEvent.Death_By_Ranged_Unit =>
            gameEvent.ToString(),
        _ => gameEvent.ToString().Replace("_", ""),
    };
}
