namespace Grimhold.Gameplay;

/// <summary>Opens the grave's chests when the hero comes, and shuts them when he leaves the loot.</summary>
public sealed class GraveInteraction : SceneComponent
{
    [Authored] public SceneObject _interactionVfx = null!;

    /// <summary>Their states lead from "Intro" to "Idle", and from "Outro" to "IdleClosed".</summary>
    [Authored] public Animator[] lootBoxAnimators = [];

    /// <summary>Real seconds from the touch to the screen, and from its closing to that of the chests.</summary>
    [Authored] public float introDelay = 0.45f, outroDelay = 0.2f;

    public void InteractionSequence()
    {
        Sound.Play(SoundKeys.ChestOpens);
        Play("Intro", isOpen: true);
    }

    public void OutroSequence() => Play("Outro", isOpen: false);

    private void Play(string trigger, bool isOpen)
    {
        _interactionVfx.SetActive(isOpen);
        foreach (var chest in lootBoxAnimators) chest.Trigger(trigger);
    }
}
