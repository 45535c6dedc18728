namespace Grimhold.Gameplay;

/// <summary>The fill of an action area. It starts empty each time it is shown.</summary>
public sealed class AreaFiller : SceneComponent
{
    [Authored] public SpriteRenderer Filling = null!;

    /// <summary>Seconds from empty to full.</summary>
    [Authored] public float Seconds = 1;

    /// <summary>Waits until no boss fights the hero, as for a menu that would stop him while he dodges.</summary>
    [Authored] public bool WaitsForBoss;

    [Authored] public readonly WiredEvent OnFull = new();

    protected override void OnEnabled() => Filling.Fill = 0;

    protected override void OnUpdate()
    {
        // In the frame in which a screen opens the clock has already moved, and the area's own screen would land on it.
        if (Filling.Fill >= 1 || Time.IsPaused) return;
        if (WaitsForBoss && EnemiesController.instance is { IsBossFightOn: true }) return;

        Filling.Fill = Seconds > 0 ? MathF.Min(Filling.Fill + Time.Delta / Seconds, 1) : 1;
        if (Filling.Fill >= 1) OnFull.Invoke();
    }
}
