namespace Grimhold.Gameplay;

/// <summary>Hides the fallen hero, lets him glide to a respawn point and gives him back to the player.</summary>
public sealed class PlayerRespawner : SceneService<PlayerRespawner>
{
    private const float FloorSearchReach = 25;

    /// <summary>Seconds that he stays where he fell.</summary>
    [Authored] public float respawnWaitTime;

    /// <summary>Seconds of gliding for each metre.</summary>
    [Authored] public float transitionSpeed;

    /// <summary>The shortest and the longest glide, in seconds.</summary>
    [Authored] public MinMaxSlider transitionTimeRange = new();

    /// <summary>Maps progress in time to progress along the path.</summary>
    [Authored] public Curve transitionCurve = Curve.EaseInOut();

    [Authored] public Transform respawnParticleSpawnTransform = null!;
    [Authored] public Effect deathParticleSystem = null!;

    /// <summary>Raised when he is back.</summary>
    [Authored] public readonly WiredEvent onRespawn = new();

    private Routine? _return;

    public static bool ShouldRespawn => ShouldRespawnOnGameMode(GameModeController.currentGameMode);

    private static PlayerController Hero => PlayerController.instance;

    private static Vector3 ClosestPoint =>
        WorldsController.instance.currentWorld!.respawnPointsController.GetClosestRespawnPoint();

    public static bool ShouldRespawnOnGameMode(GameMode gameMode) => HeroStats.HasLife(gameMode);

    public void Respawn()
    {
        Fall();
        ResetOnCheckPoint();
    }

    /// <summary>Takes the hero off the field where he stands. In a mission nothing more follows by itself.</summary>
    public void Fall()
    {
        Hero.SetActiveControll(false);
        Hero.rotateTransform.Object.SetActive(false);
        Hero.wSpeed = 0;

        deathParticleSystem.Transform.Position = respawnParticleSpawnTransform.Position;
        deathParticleSystem.Play();
    }

    /// <summary>Only one respawn runs at a time: a second would drag him off after he has arrived.</summary>
    public void ResetOnCheckPoint()
    {
        PlayerHealth.instance.ResetHP(isInitialization: false);
        if (_return is not { IsRunning: true }) _return = Run(Return());
    }

    /// <summary>Makes the hero alive, visible and controllable again.</summary>
    internal static void BringToLife()
    {
        // Gear or a bonus may have changed his total health while he was down.
        PlayerHealth.instance.ResetHP(isInitialization: false);
        PlayerHealth.instance.Resque();
        Hero.SetActiveControll(true);
        Hero.rotateTransform.Object.SetActive(true);

        // A finger that is still down should not have to be lifted first.
        if (BGRaycaster.instance is { IsHeld: true }) Hero.StartInput();
    }

    protected override void OnStarted()
    {
        if (GameModeController.isInBaseMode && !BaseAttackController.IsInvasionState && ShouldRespawn)
            Run(PlaceInBase());
    }

    private static IEnumerator<Wait> WaitForWorld()
    {
        yield return Wait.Frames(2);
        yield return Wait.Until(static () => WorldsController.IsInitialized);
    }

    private IEnumerator<Wait> PlaceInBase()
    {
        yield return Wait.For(WaitForWorld());
        Transform.Position = ClosestPoint;
    }

    private IEnumerator<Wait> Return()
    {
        yield return Wait.For(WaitForWorld());
        yield return Wait.Until(static () => ShouldRespawn);

        Hero.rBody.IsMovedByHand = true;
        yield return Wait.Seconds(respawnWaitTime);

        var target = ClosestPoint;
        yield return Wait.For(PlayerGraveSpawner.instance.ExplainOnce());
        yield return Wait.For(Glide(Transform.Position, target));

        if (NavSurface.TryNearest(target, FloorSearchReach, out var onFloor)) target = onFloor;
        else Log.Error("Respawn position is not withing navmesh! Might be a problem.");
        Transform.Position = target;

        BringToLife();
        (Hero.rBody.IsMovedByHand, Hero.rBody.Velocity) = (false, Vector3.Zero);
        onRespawn.Invoke();
    }

    private IEnumerator<Wait> Glide(Vector3 start, Vector3 target)
    {
        var seconds = Math.Clamp(
            transitionSpeed * Vector3.Distance(start, target), transitionTimeRange.minVal, transitionTimeRange.maxVal);

        for (var time = 0f; time < seconds;)
        {
            time += Time.Delta;
            Transform.Position = Vector3.Lerp(start, target, Mathf.Clamp01(transitionCurve.Evaluate(time / seconds)));
            yield return Wait.NextFrame();
        }
    }
}
