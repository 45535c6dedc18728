using System.Globalization;
using Grimhold.Debug;

namespace Grimhold.Gameplay;

/// <summary>Remembers where the hero stands in each world, and puts him back there.</summary>
public sealed class PlayerSaveLoadPosition : SceneService<PlayerSaveLoadPosition>
{
    private const float StuckRadius = 0.15f;
    private const float RescueReach = 200;

    /// <summary>The layers in which he must not be stuck.</summary>
    [Authored] public uint obstaclesLayer;

    /// <summary>Seconds between two saves.</summary>
    [Authored] public float saveInterval;

    private static CoreGameplayDataContainer Saved => GameModeController.SaveData;

    private static bool HasWorld =>
        WorldsController.IsInitialized && WorldsController.instance.currentWorld is not null;

    private static bool IsVisiting => GameModeController.isInMissionMode || CMMenuController.isOnGreenLevel;

    public static string GetPPKeyForCurrentWorldAndGameMode() =>
        WorldsController.instance.currentWorld!.PlayerPositionKey;

    public static bool CanUseSavedPosition()
    {
        if (IsVisiting || GameModeController.isInBaseMode || !HasWorld) return false;

        var key = GetPPKeyForCurrentWorldAndGameMode();
        return Prefs.Has(key) || Saved.TryGetPlayerPosition(key, out _);
    }

    /// <summary>Also takes over the position that an older version kept in the preferences.</summary>
    public static bool TryGetLoadPosition(out Vector3 position)
    {
        position = default;
        if (!CanUseSavedPosition()) return false;

        var key = GetPPKeyForCurrentWorldAndGameMode();
        if (PlayerPrefsHelper.TryMigratePrefsStringOut(key, out var text) && ParsePosition(text ?? "") is { } old)
            Saved.SetPlayerPosition(key, old);

        return Saved.TryGetPlayerPosition(key, out position);
    }

    public void SaveSpecificPosition(Vector3 position)
    {
        if (HasWorld) Saved.SetPlayerPosition(GetPPKeyForCurrentWorldAndGameMode(), position);
    }

    public void SavePosition() => SaveSpecificPosition(Transform.Position);

    public void ResetSave()
    {
        if (HasWorld) Saved.ResetPlayerPosition(GetPPKeyForCurrentWorldAndGameMode());
    }

    public void StopSave() => StopRoutines();

    /// <summary>In a world that he has not been in, he begins on its main respawn point.</summary>
    public void LoadPosition()
    {
        if (TryGetLoadPosition(out var position)) Run(Place(position));
        else if (WorldsController.instance.currentWorld?.respawnPointsController is { respawnPoints: not [] } points)
            PutAt(points.GetMainRespawnPoint());
    }

    /// <summary>Moves him to the nearest walkable position.</summary>
    public void FixPosition()
    {
        if (!NavSurface.TryNearest(Transform.Position, RescueReach, out var free)) return;

        Transform.Position = free;
        SavePosition();
    }

    protected override void OnWake()
    {
        base.OnWake();

        // Whoever restarts has just set or forgotten the position: a last save would undo that.
        GameController.OnPreRestart += StopSave;
    }

    protected override void OnStarted() => Run(LoadAndKeepSaving());

    protected override void OnGone()
    {
        GameController.OnPreRestart -= StopSave;
        base.OnGone();
    }

    private static Vector3? ParsePosition(string text) =>
        text.Replace(',', '.').Split(' ') is [var x, var y, var z, ..]
        && new Vector3(ParseNumber(x), ParseNumber(y), ParseNumber(z)) is var position
        && float.IsFinite(position.LengthSquared())
            ? position
            : null;

    private static float ParseNumber(string text) =>
        float.TryParse(text, CultureInfo.InvariantCulture, out var number) ? number : float.NaN;

    private void PutAt(Vector3 position)
    {
        Transform.Position = position;
        FollowCamera.instance.Snap();
    }

    private IEnumerator<Wait> LoadAndKeepSaving()
    {
        yield return Wait.Until(static () => LevelController.IsInitialized);
        LoadPosition();
        yield return Wait.While(static () => GameController.isOnLoading);

        while (true)
        {
            yield return Wait.Seconds(saveInterval);

            // A dead hero glides through walls and closed rooms, so his position is not saved.
            var isAshore = Get<FerryChecker>() is not { isOnFerry: true };
            if (isAshore && !IsVisiting && !PlayerHealth.instance.isDead) SavePosition();
        }
    }

    private IEnumerator<Wait> Place(Vector3 position)
    {
        // He is put there at once too, or he would count as standing in the room at the origin.
        PutAt(position);
        yield return Wait.NextFrame();
        yield return Wait.Until(static () => WorldsController.instance.navigationController is { IsReady: true });

        var points = WorldsController.instance.currentWorld!.respawnPointsController;
        PutAt(NavSurface.TryNearest(position, RescueReach, out var onFloor) ? onFloor : points.GetMainRespawnPoint());

        while (true)
        {
            yield return Wait.Seconds(1);
            var isStuck = Physics.Touches(Transform.Position, StuckRadius, obstaclesLayer, triggers: false);
            if (isStuck && !PlayerHealth.instance.isDead) FixPosition();
        }
    }
}
