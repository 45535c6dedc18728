namespace Grimhold.Progression;

/// <summary>Celebrates a new level with stars around the hero.</summary>
public sealed class PlayerLevelUp : SceneComponent
{
    public void PlayLevelUp()
    {
        if (PlayerController.instance is { Object.IsActive: true } hero)
            SharedEffects.Play(EffectKeys.UpgradeBurst, hero.Transform.Position);
        Sound.Play(SoundKeys.QuestDone);
    }
}
