/*
 * Keeps whether a building stands, under a key made from its place and number. Init must come
 * first: it builds the name that loading, saving and the zone's key rest on, then loads the state
 * and shows the matching objects. UpdateOpeners prepares the zone of a closed building, and
 * OpenBuilding saves the purchase and lets the building grow.
 */
namespace Grimhold.Base;

/// <summary>A building of the hub. It is bought once at its zone, and stands from then on.</summary>
public sealed class Building : SceneComponent, IWorldProgress
{
    private const float GrowSeconds = 0.4f;

    [Authored] public bool isOpenOnStart;

    /// <summary>Shown while it is open.</summary>
    [Authored] public SceneObject[] activeObjects = [];

    /// <summary>Shown while it is closed.</summary>
    [Authored] public SceneObject[] disableObjects = [];

    [Authored] public LootDropArea? openerlootDropArea;

    /// <summary>Raised when a world starts in which it stands.</summary>
    [Authored] public readonly WiredEvent onBuildingSpawned = new();

    public string buildingName { get; private set; } = "";

    public int buildingNumber { get; private set; }

    public bool isOpen { get; private set; }

    public Room? parentRoom { get; private set; }

    private string OpenKey => buildingName + "_isOpen";

    public void Init(Room? room)
    {
        parentRoom = room;
        // Counts from 0 in a room but from 1 without one: the third is 2 or 3. The number is part
        // of the saved key, so reordering buildings detaches them from their saves.
        buildingNumber = room?.buildings.IndexOf(this) ?? Object.SiblingIndex + 1;
        var place = room?.roomName ?? WorldsController.instance.currentWorld!.worldName;
        buildingName = $"{place}_Building_{buildingNumber}";

        LoadOpen();
        ShowObjects();
        if (isOpen) onBuildingSpawned.Invoke();
    }

    /// <summary>
    /// The authored flag wins over the save, so such a building is open even after ResetData.
    /// </summary>
    public void LoadOpen() => isOpen = isOpenOnStart || Prefs.GetBool(OpenKey);

    public void SaveOpen() => Prefs.SetBool(OpenKey, true);

    public void ResetData() => Prefs.Delete(OpenKey);

    public void UpdateOpeners()
    {
        if (isOpen || openerlootDropArea is not { } zone) return;

        zone.SetKey(buildingName + "_dropArea");
        zone.CustomInit();
    }

    public void OpenBuilding()
    {
        if (isOpen) return;

        isOpen = true;
        SaveOpen();
        ShowObjects();
        foreach (var part in activeObjects)
        {
            // Grows from nothing to a scale of 1, whatever scale the part had before.
            part.Transform.LocalScale = Vector3.Zero;
            part.Transform.TweenScale(1, GrowSeconds).SetEase(Ease.OutBack);
        }
    }

    private void ShowObjects()
    {
        foreach (var part in activeObjects) part.SetActive(isOpen);
        foreach (var part in disableObjects) part.SetActive(!isOpen);
    }
}
