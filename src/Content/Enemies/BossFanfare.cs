namespace Grimhold.Content;

/// <summary>The effects of a boss's awakening and of its death.</summary>
public sealed class BossFanfare : SceneComponent
{
    [Authored] public BossRoomSpawner Lair = null!;

    /// <summary>The text key of the boss's name.</summary>
    [Authored] public string NameKey = "";

    public void Awaken()
    {
        Sound.Play(SoundKeys.BossRoar);
        Camera.Main?.Shake(0.18f, 1.1f);
        BossBar.instance.Follow(this);
    }

    public void Fall()
    {
        BossBar.instance.Forget(this);
        var place = Lair.enemie!.Transform.Position + Vector3.Up;
        SharedEffects.Play(EffectKeys.Explosion, place, scale: 1.8f);
        SharedEffects.Play(EffectKeys.RoomConfetti, place);
        Sound.Play(SoundKeys.Explosion);
        Sound.Play(SoundKeys.Reward);
        Camera.Main?.Shake(0.45f, 0.6f);
        Haptics.Success();
    }
}
