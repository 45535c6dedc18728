using Gameplay.Core.Chests;
using R3;

namespace Grimhold.Gameplay;

/// <summary>Decides which chests of a world are there: one with each new room, and more as time passes.</summary>
public sealed class WorldChests : SceneComponent
{
    [Authored] public bool spawnOnRoomOpen = true;

    /// <summary>Seconds from one chest to the next. Time away from the game counts.</summary>
    [Authored] public float respawnTime = 180;

    /// <summary>The most that the timer lets be there at once.</summary>
    [Authored] public int maxChestsCount = 2;

    [Authored] public DeltaTimeController deltaTimeController = null!;

    private string _worldId = "";
    private Routine? _counting;
    private IDisposable? _focus;

    /// <summary>In the order of the world's file, by which saves know them.</summary>
    public Chest[] chests { get; private set; } = [];

    public double timer { get; private set; }

    public int currentActiveChestsCount => chests.Count(chest => chest.isActivated);

    /// <summary>No further chest can appear, and the timer stands still.</summary>
    public bool isFull { get; private set; }

    private CoreGameChestDataContainer Saved => field ??= DataManager.Instance.Get<CoreGameChestDataContainer>();

    private Chest[] FreeChests => Array.FindAll(chests, chest => chest.roomOwner.IsOpen && !chest.isActivated);

    public void Init()
    {
        _worldId = this.WorldName;
        deltaTimeController.Init();
        chests = [.. FindAllBelow<Chest>(includeInactive: true)];
        SetActiveAllChests(false);

        int[] active = Saved.TryGetActiveChests(_worldId, out var indices) ? [.. indices] : [];
        foreach (var index in active.Where(index => index >= 0 && index < chests.Length)) ActivateChest(chests[index]);

        CatchUp();
        deltaTimeController.onAfterLostFocus += CatchUp;

        // The focus changes before the save that losing it triggers.
        _focus = App.HasFocus.Skip(1).Subscribe(_ => Saved.KeepTimers());
    }

    public void ActivateChestOnRoomOpen(Room room)
    {
        var own = Array.FindAll(chests, chest => chest.roomOwner == room && !chest.isActivated);
        if (spawnOnRoomOpen && own.Length > 0) ActivateChest(Rng.Shared.Pick(own));
    }

    public void ActivateChest(Chest chest)
    {
        chest.ActivateChest();
        Saved.AddActiveChest(_worldId, Array.IndexOf(chests, chest));
    }

    /// <summary>The chest will not be there after the next start.</summary>
    public void ForgetChest(Chest chest) => Saved.RemoveActiveChest(_worldId, Array.IndexOf(chests, chest));

    public void OnChestDeactiveted(Chest chest)
    {
        ForgetChest(chest);
        if (isFull) CheckForSpawn();
    }

    public void SetActiveAllChests(bool value)
    {
        foreach (var chest in chests) chest.SetActiveChest(value);
    }

    protected override void OnGone()
    {
        if (_focus is null) return;

        _focus.Dispose();
        Saved.KeepTimers();
    }

    private void CatchUp()
    {
        var away = FreeChests.Length > 0 ? deltaTimeController.deltaTimeAfterPause : 0;
        SetTimer(WrongDate.AbsenceOrNone(Saved.GetWorldTimer(_worldId)) + away);
        CheckForSpawn();
    }

    private void CheckForSpawn()
    {
        _counting?.Stop();
        while (FreeChests is [_, ..] free && currentActiveChestsCount < maxChestsCount)
        {
            isFull = false;
            if (timer < respawnTime)
            {
                _counting = Run(Count());
                return;
            }

            SetTimer(timer - respawnTime);
            ActivateChest(Rng.Shared.Pick(free));
        }

        isFull = true;
        SetTimer(0);
    }

    private IEnumerator<Wait> Count()
    {
        while (timer < respawnTime)
        {
            yield return Wait.Seconds(1);
            SetTimer(timer + 1);
        }

        _counting = null;
        CheckForSpawn();
    }

    private void SetTimer(double seconds) => Saved.SetWorldTimer(_worldId, (float)(timer = seconds));
}
