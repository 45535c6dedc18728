namespace Grimhold.Gameplay;

/// <summary>One step through a world: a room to open, or a zone to fill that opens none.</summary>
public readonly record struct WorldObjective(Room? room, LootDropArea? dropArea);

/// <summary>In the first round through the worlds, shows the player which zone to fill next.</summary>
public sealed class WorldObjectives : SceneComponent
{
    private const float LookTime = 2;
    private const float ReturnTime = 1;

    /// <summary>In the order in which the player should complete them.</summary>
    [Authored] public WorldObjective[] objectives = [];

    private Routine? _routine;
    private IDisposable? _roomOpened;
    private IDisposable? _targetCompleted;

    /// <summary>The zone that is pointed at, if any.</summary>
    public LootDropArea? currentTarget { get; private set; }

    /// <summary>Whether the player still needs arrows.</summary>
    public static bool IsWanted =>
        ConfigManager.Instance.Get<WorldObjectivesConfiguration>().IsEnabled
        && PrestigeController.instance.currPrestiegeLvl <= 1;

    public void UpdateObjective()
    {
        if (!IsWanted) return;

        var next = FindNext();
        if (next == currentTarget) return;

        HideTarget();
        currentTarget = next;
        if (next is null) return;

        _targetCompleted = next.onComplete.Add(UpdateObjective);
        if (next.Objective is { } objective) _routine = Run(Show(objective));
    }

    protected override void OnStarted() => _roomOpened = Require<World>().onRoomOpen.Add(_ => UpdateObjective());

    protected override void OnGone()
    {
        _roomOpened?.Dispose();
        _targetCompleted?.Dispose();
    }

    private LootDropArea? FindNext()
    {
        foreach (var (room, dropArea) in objectives)
        {
            if (room is { IsOpen: true }) continue;
            if (room?.openerDatas is [var opener, ..]) return opener.lootDropArea;
            if (dropArea is { isComplete: false }) return dropArea;
        }

        return null;
    }

    private IEnumerator<Wait> Show(RoomObjective objective)
    {
        // Behind the loading panel the camera move would be wasted, and a room's build-up animation comes first.
        yield return Wait.Until(() => objective.Object.IsActive && !GameController.isOnLoading);
        yield return Wait.While(static () => RoomDropController.instance.IsBuilding);

        objective.Show();
        PlayerHealth.instance.Protect(this);
        yield return Wait.Seconds(LookTime);

        objective.StopFocus();
        yield return Wait.Seconds(ReturnTime);

        PlayerHealth.instance.Unprotect(this);
    }

    private void HideTarget()
    {
        if (currentTarget is null) return;

        _routine?.Stop();
        _targetCompleted?.Dispose();
        PlayerHealth.instance.Unprotect(this);
        currentTarget.Objective?.Hide();
    }
}
