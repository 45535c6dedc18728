using Grimhold.Debug;

namespace Grimhold.Gameplay;

/// <summary>The root of one playable map. It finds its parts and starts them in a fixed order.</summary>
public sealed class World : SceneComponent
{
    /// <summary>Its place in the story, from 1. It also chooses the music.</summary>
    [Authored] public int worldNumber;

    [Authored] public HelpArrows? weaponsUpgradeArrows;
    [Authored] public HelpArrows? hatsUpgradeArrows;
    [Authored] public HelpArrows? helpersUpgradeArrows;
    [Authored] public readonly WiredEvent<Room> onRoomOpen = new();

    /// <summary>
    /// Raised when its quests are loaded, for objects that read their saves while they are not active.
    /// </summary>
    [Authored] public readonly WiredEvent onLoaded = new();

    /// <summary>It has ferries or platforms, so actors must check for decks.</summary>
    [Authored] public bool hasDecks;

    [Inject] private readonly LootDataProvider _lootDataProvider = null!;

    /// <summary>
    /// The prefix of everything saved about this world. It is fixed at the start: a finished world must still find its
    /// own keys after the level has moved on.
    /// </summary>
    public string worldName { get; private set; } = "";

    /// <summary>The key under which the hero's position in this world is saved, every few seconds.</summary>
    public string PlayerPositionKey { get; private set; } = "";

    public Rooms rooms { get; private set; } = null!;

    public RespawnPointsController respawnPointsController { get; private set; } = null!;

    public WorldChests? worldChests { get; private set; }

    public WorldGlobalSettings worldGlobalSettings => field ??= Require<WorldGlobalSettings>();

    /// <summary>What the shop's shelves hold while this world is played.</summary>
    public ShopResourcesWorldData? shopResourcesWorldData => field ??= Get<ShopResourcesWorldData>();

    public NavigationController? navigationController { get; private set; }

    public WorldHelpers? worldHelpers { get; private set; }

    public Pallets? pallets { get; private set; }

    public MProtectorWorld? mProtectorWorld => Get<MProtectorWorld>();

    public void Init()
    {
        worldName = ChooseName();
        PlayerPositionKey = worldName + "_PlayerPos";
        foreach (var loot in worldGlobalSettings.lootTypes)
            _lootDataProvider.GetAsset(WorldsController.instance, loot.ToString());

        rooms = FindBelow<Rooms>()!;
        rooms.Init();
        rooms.UpdateAllOpeners();

        respawnPointsController = FindBelow<RespawnPointsController>()!;
        respawnPointsController?.Init();
        FindBelow<QuestsController>()?.InitQuests();
        onLoaded.Invoke();
        worldChests = FindBelow<WorldChests>();
        worldChests?.Init();
        InitHelpers();
        pallets = FindBelow<Pallets>();
        pallets?.InitPallets();
        Get<WorldSkybox>()?.Init();
        navigationController = FindBelow<NavigationController>();
        Get<WorldObjectives>()?.UpdateObjective();

        LoadingLog.AppendStep("World creation");
        LoadingLog.PrintResults();
    }

    public void SetActiveWeaponsUpgradeHelpArrows(bool value) => SetActiveArrows(weaponsUpgradeArrows, value);

    public void SetActiveHatsUpgradeHelpArrows(bool value) => SetActiveArrows(hatsUpgradeArrows, value);

    public void SetActiveHelpersUpgradeHelpArrows(bool value) => SetActiveArrows(helpersUpgradeArrows, value);

    public void OnRoomOpen(Room room) => onRoomOpen.Invoke(room);

    public bool HasLootOnLevel(LootType lootType) => worldGlobalSettings.HasLootOnLevel(lootType);

    protected override void OnGone() => _lootDataProvider?.ReleaseAll();

    private void InitHelpers()
    {
        worldHelpers = FindBelow<WorldHelpers>();
        worldHelpers?.Init();
        HelpersUpgradeController.instance.Init();
    }

    private static string ChooseName()
    {
        if (CMMenuController.isOnGreenLevel) return "World_Green";
        if (GameModeController.isInBaseMode) return "Base";

        // A mission must not write over the rooms of the story world of the same level.
        var name = $"World_{LevelController.instance.totalLvl}";
        return GameModeController.isInMissionMode ? $"{name}_{GameModeController.currentMission}" : name;
    }

    // With the stat upgrades switched on, the benches show their arrows themselves.
    private static void SetActiveArrows(HelpArrows? arrows, bool value)
    {
        if (!HeroStats.UsesUpgrades) arrows?.SetActiveArrows(value);
    }
}
