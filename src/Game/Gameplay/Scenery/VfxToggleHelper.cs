/*
 * Passes one switch on to each object in the list and skips empty entries, so gaps are allowed.
 */
namespace Grimhold.Gameplay;

/// <summary>Shows and hides several effects at once.</summary>
public sealed class VfxToggleHelper : SceneComponent
{
    [Authored] public List<SceneObject?> vfxTargets = [];

    public void EnableVFXs() => vfxTargets.ForEach(static target => target?.SetActive(true));

    public void DisableVFXs() => vfxTargets.ForEach(static target => target?.SetActive(false));
}
