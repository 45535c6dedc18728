using Meta.PiggyRace;

namespace Grimhold.Gameplay;

/// <summary>A part of a world that is not there until the player has paid for it at one of its openers.</summary>
public sealed class Room : SceneComponent
{
    [Authored] public bool isOpenOnStart;

    /// <summary>Walls and furnishing, which build themselves up when the room opens.</summary>
    [Authored] public SceneObject staticObjects = null!;

    /// <summary>What is there at once: areas, and the boss's lair.</summary>
    [Authored] public SceneObject dynamicObjects = null!;

    /// <summary>Enemies leave the player alone while he is here.</summary>
    [Authored] public bool isSafeRoom;

    [Authored] public SceneObject floorCollides = null!;

    /// <summary>What blocks the way in while the room is closed.</summary>
    [Authored] public SceneObject borderColliders = null!;

    [Authored] public OpenerData[] openerDatas = [];

    [Authored] public List<Building> buildings = [];

    /// <summary>The floor that it covers in the world.</summary>
    [Authored] public Bounds area;

    /// <summary>The passages to its neighbours, open or not.</summary>
    [Authored] public Passage[] passages = [];

    /// <summary>The entrance, from which the build-up spreads.</summary>
    [Authored] public Transform roomStartTransform = null!;

    /// <summary>How many of the first parts rise from below. The others fall.</summary>
    [Authored] public int bottomDropsCount = 1;

    /// <summary>Keeps <see cref="sortedObjectsToDrop"/> as the template has it.</summary>
    [Authored] public bool curstomDropList;

    [Authored] public List<Transform> sortedObjectsToDrop = [];

    /// <summary>
    /// Raised when the room is complete: at the start if it is open, otherwise at the end of its build-up.
    /// </summary>
    [Authored] public readonly WiredEvent onRoomSpawned = new();

    [Authored] public FollowCameraSettings followCameraSettings = new();

    private World _world = null!;
    private string _saveKey = "";

    public string roomName { get; private set; } = "";

    /// <summary>Its place among the world's rooms, from 1.</summary>
    public int roomNumber { get; private set; }

    public bool IsOpen => isOpenOnStart || Progress.IsRoomOpen(_saveKey);

    private static RoomProgressDataContainer Progress => DataManager.Instance.Get<RoomProgressDataContainer>();

    public void Init()
    {
        _world = FindAbove<World>()!;
        roomNumber = Object.SiblingIndex + 1;
        roomName = $"{_world.worldName}_Room_{roomNumber}";
        _saveKey = RoomProgressMigrationHelper.GetRoomKey(roomName);
        RoomProgressMigrationHelper.TryMigrate(Progress, roomName, isOpenOnStart);

        // Also the zones of an open room, which are never loaded: a level reset must find what they still hold.
        foreach (var opener in openerDatas) opener.lootDropArea?.SetKey($"{roomName}_dropArea_{opener.id}");

        ShowObjects();
        if (IsOpen) onRoomSpawned.Invoke();
        else if (!curstomDropList) SetOpenDropObjectsList();
        foreach (var building in buildings) building.Init(this);
    }

    public void OpenRoom()
    {
        if (IsOpen) return;

        // The race is run in the story.
        if (!GameModeController.isInBaseMode) PiggyRaceSignals.Score(PiggyRaceScoreType.Regular);
        Progress.SetRoomOpen(_saveKey);
        ShowObjects();
        _world.rooms.UpdateAllOpeners();

        // A zone that was saved full opens its room while the rest of the world has not started yet.
        if (WorldsController.IsInitialized) FinishOpening();
        else WorldsController.InitializationDone += FinishOpening;
    }

    /// <summary>Offers the openers that can be reached, and takes all away once the room is open.</summary>
    public void UpdateOpeners()
    {
        foreach (var building in buildings) building.UpdateOpeners();

        var isAnyOffered = false;
        foreach (var opener in openerDatas)
        {
            var isOffered = !IsOpen && opener.reqRoom is not { IsOpen: false };
            opener.openerObject.SetActive(isOffered);
            if (IsOpen) opener.lootDropArea?.isComplete = true;
            isAnyOffered |= isOffered;
        }

        if (isAnyOffered) LoadDropAreasData();
    }

    public void RemoveFromRoomDrop(Transform part) => sortedObjectsToDrop.Remove(part);

    public Dictionary<LootType, BigInteger> GetRequiredLoot()
    {
        var required = new Dictionary<LootType, BigInteger>(openerDatas.Length);
        foreach (var opener in openerDatas) opener.lootDropArea?.GetLootReqForAnalytics(required);
        return required;
    }

    public void SetOpenDropObjectsList() =>
        sortedObjectsToDrop = RoomDropOrder.Of(staticObjects, roomStartTransform.Position);

    protected override void OnGone() => WorldsController.InitializationDone -= FinishOpening;

    private void ShowObjects()
    {
        var isOpen = IsOpen;
        staticObjects.SetActive(isOpen);
        floorCollides.SetActive(isOpen);
        dynamicObjects.SetActive(isOpen);
        borderColliders.SetActive(!isOpen);
    }

    private void LoadDropAreasData()
    {
        foreach (var opener in openerDatas) opener.lootDropArea.CustomInit();
    }

    private void FinishOpening()
    {
        WorldsController.InitializationDone -= FinishOpening;
        _world.worldChests?.ActivateChestOnRoomOpen(this);
        RoomDropController.instance.DropRoom(sortedObjectsToDrop, this, onRoomSpawned.Invoke);
        WorldsController.instance.navigationController?.UpdateSurface();
        _world.OnRoomOpen(this);

        DataManager.Instance.Get<PiggyRaceDataContainer>().TrackingRoomsOpened++;
        ZKAnalytics.SendRoomOpen(roomNumber, GetRequiredLoot(), roomName, isSafeRoom, ignorePrestigeUpdate: false);
        PlaneModeController.Instance?.EnsureIsOnline();
        DataManager.Instance.SaveNextFrame(localOnly: false);
    }

    /// <summary>A deposit zone that opens the room.</summary>
    /// <param name="id">Part of the zone's save key.</param>
    /// <param name="openerObject">Shown while the zone is offered.</param>
    /// <param name="reqRoom">The zone is offered once this room is open; without one, from the start.</param>
    public readonly record struct OpenerData(
        int id, SceneObject openerObject, LootDropArea lootDropArea, Room? reqRoom);
}
