/*
 * Picks a world template by game mode, copies it into the scene as currentWorld and starts the
 * systems that depend on it. Init runs the whole path: SetActiveWorld loads and copies, then the
 * world, loot, weapons, hats and navigation are set up in that order before InitializationDone is
 * raised. Templates that come through LoadWorldAsync stay in a static cache, which GetWorld reads
 * too. UnloadWorld, hooked to GameController.OnPreRestart, destroys the copy first and then
 * releases the templates.
 */
using Gameplay.Core.Levels.Data;
using Grimhold.Debug;

namespace Grimhold.Gameplay;

/// <summary>Loads the world that fits the game mode, starts it, and unloads it before the scene restarts.</summary>
public sealed class WorldsController : SceneService<WorldsController>
{
    private const string FallbackWorld = "0";

    /// <summary>The cheat menu's test world.</summary>
    [Authored] public PrefabReference<World>? greenWorld;

    [Authored] public PrefabReference<World>? baseWorld;
    [Authored] public WorldPrefabContainer storyWorlds = new();
    [Authored] public WorldPrefabContainer stayAliveWorlds = new();
    [Authored] public WorldPrefabContainer protectorWorlds = new();
    [Authored] public WorldPrefabContainer baseInvasionWorlds = new();

    /// <summary>What enemies take their health factor from. A story world replaces it with its own.</summary>
    [Authored] public WorldComplexitySettings targetWorldComplexitySettings = new();

    /// <summary>
    /// Keyed by container, then by the id as text. Being static it outlives this component, so it
    /// has to be emptied whenever the containers release their templates.
    /// </summary>
    private static readonly Dictionary<WorldPrefabContainer, Dictionary<string, World>> LoadedPrefabs = new(8);

    /// <summary>
    /// Static state would otherwise carry subscribers and templates of the previous run into the
    /// next one.
    /// </summary>
    static WorldsController() => Statics.OnNewRun(() =>
    {
        (IsInitialized, InitializationDone, OnActiveWorldChanged) = (false, null, null);
        LoadedPrefabs.Clear();
    });

    public static event Action? InitializationDone;

    public static event Action? OnActiveWorldChanged;

    public static bool IsInitialized { get; private set; }

    public World? currentWorld { get; private set; }

    public NavigationController? navigationController { get; private set; }

    public int ProtectorWorldIndex { get; private set; }

    public async Task Init()
    {
        // worldNum counts from 1 and ids from 0, so world 1 asks for id 0.
        await SetActiveWorld(LevelController.instance.worldNum - 1);
        if (IsGone) return;

        PlayerController.instance?.Object.SetActive(true);
        InitCurrentWorld();
        InitLoadedLoot();
        InitWeapons();
        InitHats();
        SetAndUpdateNavigation();

        // Set before the event, so that a handler which checks the flag already sees true.
        IsInitialized = true;
        Log.GuardEach(InitializationDone, this);
    }

    /// <param name="id">The story world, counted from 0. Other modes choose their own.</param>
    public async Task SetActiveWorld(int id)
    {
        var template = await LoadForMode(id);
        // Null here means that the mode's world was refused, not set or not known; the first story
        // world then takes its place.
        if (template is null && !IsGone) template = await LoadFallback(id);
        if (template is null || IsGone) return;

        // The copy stays inactive until currentWorld is set, so components that wake inside it can
        // already find their world here.
        currentWorld = template.Copy(Object, active: false);
        currentWorld.Object.SetActive(true);
        Log.GuardEach(OnActiveWorldChanged, this);
    }

    public async Task<(bool Success, World? Template)> LoadWorldAsync(
        string id, WorldPrefabContainer container, CancellationToken cancellation)
    {
        if (Cached(container, id) is { } cached) return (true, cached);

        var template = await container.GetPrefabAsync(this, id, cancellation);
        // A load that was cancelled counts as failed even if it delivered a template, and never
        // enters the cache.
        if (template is null || cancellation.IsCancellationRequested) return (false, null);

        if (!LoadedPrefabs.TryGetValue(container, out var loaded)) LoadedPrefabs[container] = loaded = new(4);
        return (true, loaded[id] = template);
    }

    /// <summary>The template of a story world, counted from 0.</summary>
    public World? GetWorld(int id)
    {
        // A template fetched here is not added to the cache, so UnloadWorld may not release it;
        // OnGone does.
        var world = Cached(storyWorlds, $"{id}") ?? storyWorlds.GetPrefab(this, $"{id}");
        if (world is null) Log.Error($"WorldsController.GetWorld('{id}'): out of Worlds range");
        return world;
    }

    /// <summary>How many story worlds can be played.</summary>
    public int GetNumberWorld() => RemoteConfigLoader.LevelsLimitConfig is { hasLimit: true } limit
        ? Math.Min(limit.levelsAvailableCount, storyWorlds.Count)
        : storyWorlds.Count;

    public void UnloadWorld()
    {
        GameController.OnPreRestart -= UnloadWorld;
        // Riders leave while the world still exists. Without a current world the loop has nothing
        // to go through.
        foreach (var rider in currentWorld?.FindAllBelow<FerryChecker>(includeInactive: true) ?? []) rider.Leave();
        currentWorld?.Object.Destroy();
        currentWorld = null;

        greenWorld?.ReleasePrefab();
        baseWorld?.ReleasePrefab();
        // Only containers with a cached load have a key here. The clearing that follows keeps
        // LoadWorldAsync from handing out released templates.
        foreach (var container in LoadedPrefabs.Keys) container.ReleaseAll();
        LoadedPrefabs.Clear();

        PlayerController.instance?.Object.SetActive(false);
    }

    /// <summary>
    /// Throws when the fallback failed as well, as nothing after this step can work without a
    /// world.
    /// </summary>
    public void InitCurrentWorld() =>
        (currentWorld ?? throw new InvalidOperationException("Not even the first world could be loaded.")).Init();

    public void InitLoadedLoot() => LootLoader.instance.Init();

    public void InitWeapons() => WeaponsController.instance.Init();

    public void InitHats() => HatsController.instance.Init();

    public void SetAndUpdateNavigation()
    {
        navigationController = currentWorld?.FindBelow<NavigationController>();
        navigationController?.UpdateSurface();
    }

    protected override void OnWake()
    {
        base.OnWake();
        GameController.OnPreRestart += UnloadWorld;
    }

    protected override void OnGone()
    {
        // UnloadWorld may have unsubscribed already; removing a handler that is not there does
        // nothing.
        GameController.OnPreRestart -= UnloadWorld;
        IsInitialized = false;

        // The hub and the missions read the story world's template without loading it.
        storyWorlds.ReleaseAll();
        base.OnGone();
    }

    private static World? Cached(WorldPrefabContainer container, string id) =>
        LoadedPrefabs.GetValueOrDefault(container)?.GetValueOrDefault(id);

    /// <summary>
    /// The order decides: the test world wins over a mission, and a mission over the base. In the
    /// base, an invasion replaces the normal base world.
    /// </summary>
    private async Task<World?> LoadForMode(int id)
    {
        if (CMMenuController.isOnGreenLevel) return await Load(greenWorld);
        if (GameModeController.isInMissionMode) return await LoadMissionWorld();
        if (!GameModeController.isInBaseMode) return await LoadStoryWorld(id);

        return BaseAttackController.IsInvasionState
            ? await Load(baseInvasionWorlds, BaseInvasionHandler.instance.GetInvasionWorldIndex(), "invasion")
            : await Load(baseWorld);
    }

    private async Task<World?> LoadStoryWorld(int id)
    {
        // A worldNum of 0 arrives as -1 and is refused here, which leads to the fallback.
        if (id < 0 || id >= storyWorlds.Count)
            return Refuse($"WorldsController.SetActiveWorld('{id}'): out of Worlds range");

        var template = await Load(storyWorlds, id, "story");
        // The empty "with" makes a copy of the record, so that later changes to these factors do
        // not reach the template, which further copies are made from.
        if (template is not null)
            targetWorldComplexitySettings = template.Require<WorldGlobalSettings>().worldComplexitySettings with { };
        return template;
    }

    /// <summary>
    /// Empty containers are caught before an index is drawn from them. The protector index is also
    /// stored, so that others can read which world was drawn. An unlisted mission gives null and so
    /// the fallback.
    /// </summary>
    private async Task<World?> LoadMissionWorld() => GameModeController.currentMission switch
    {
        MissionMode.DM when stayAliveWorlds.Count == 0 =>
            Refuse("WorldsController.SetActiveWorld(): no DMWorlds defined"),
        MissionMode.DM => await Load(stayAliveWorlds, Rng.Shared.Int(0, stayAliveWorlds.Count), "stay alive"),
        MissionMode.Protector when protectorWorlds.Count == 0 =>
            Refuse("WorldsController.SetActiveWorld(): no ProtectorWorlds defined"),
        MissionMode.Protector =>
            await Load(protectorWorlds, ProtectorWorldIndex = Rng.Shared.Int(0, protectorWorlds.Count), "protector"),
        MissionMode.BossAttack => await LoadBossArena(),
        _ => null,
    };

    /// <summary>The boss attack has no world of its own, and is fought in the first story world.</summary>
    private Task<World?> LoadBossArena()
    {
        Log.Info("Boss attack mode is no more! Shouldn't be happening");
        return storyWorlds.GetPrefabAsync(this, FallbackWorld, LifeToken);
    }

    private Task<World?> LoadFallback(int id)
    {
        Log.Error(
            $"WorldsController.SetActiveWorld('{id}'): failed to find any world to set( id={id},"
            + $" mission={GameModeController.isInMissionMode}, DM={GameModeController.isInMissionDM},"
            + $" Protector={GameModeController.isInMissionProtector},"
            + $" BossAttack={GameModeController.isInMissionBossAttack}, debug={CMMenuController.isOnGreenLevel})");
        Log.Error($"WorldsController.SetActiveWorld('{id}'): selecting first world as default");
        return storyWorlds.GetPrefabAsync(this, FallbackWorld, LifeToken);
    }

    private async Task<World?> Load(WorldPrefabContainer container, int id, string kind)
    {
        var (success, template) = await LoadWorldAsync($"{id}", container, LifeToken);
        // A load that ends because this component is gone returns without an error, since only a
        // real failure belongs in the log.
        return success || IsGone ? template : Refuse($"Failed to load {kind} world {id}!");
    }

    private async Task<World?> Load(PrefabReference<World>? single) =>
        single is null ? null : await single.LoadPrefabAsync(LifeToken);

    /// <summary>
    /// Logs the reason and returns null, which is the signal for SetActiveWorld to try the
    /// fallback.
    /// </summary>
    private World? Refuse(string reason)
    {
        Log.Error(reason, this);
        return null;
    }
}
