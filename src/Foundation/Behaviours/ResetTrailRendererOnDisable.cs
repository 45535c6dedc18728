namespace Grimhold.Foundation;

/// <summary>Clears a trail when switched off, so that a reused object draws no streak from its old place.</summary>
public sealed class ResetTrailRendererOnDisable : SceneComponent
{
    /// <summary>The object's own trail if not set.</summary>
    [Authored] public Trail? trailRenderer;

    protected override void OnDisabled() => (trailRenderer ??= Get<Trail>())?.Clear();
}
