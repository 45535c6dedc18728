namespace Grimhold.Gameplay;

/// <summary>What the player sees between a death and the return: the fallen body, his spirit, and a banner.</summary>
public sealed class DeathPanel : SceneComponent
{
    private const float FadeSeconds = 0.25f;

    [Authored] public Group Panel = null!;

    /// <summary>Not shown in a raid, which ends with his fall and says so itself.</summary>
    [Authored] public SceneObject Banner = null!;

    /// <summary>A double of the hero that stays behind while he glides away.</summary>
    [Authored] public Animator FallenBody = null!;

    /// <summary>Shows where he is on his way back.</summary>
    [Authored] public SceneObject Spirit = null!;

    /// <summary>Says what becomes of his loot.</summary>
    [Authored] public Label Note = null!;

    [Authored] public CameraImpulse Jolt = null!;

    private Tween? _fade;

    public void Show()
    {
        var body = PlayerController.instance.rotateTransform;
        FallenBody.Transform.SetPose(body.Position, body.Rotation);
        PlayerSkinsController.instance?.DressAlike(FallenBody.Require<BodyRenderer>());
        FallenBody.Object.SetActive(true);
        FallenBody.Trigger("Die");
        Spirit.SetActive(true);
        Banner.SetActive(!BaseAttackController.IsInvasionState);
        Note.Text = LocaHelper.GetText(
            PlayerGraveSpawner.ShouldDropLoots ? "grave_death_note"
            : HeroStats.CountsLives ? "lives_death_note"
            : "hero_coming_back");

        _fade?.Stop();
        Panel.Alpha = 0;
        Panel.Object.Restart();
        _fade = Panel.TweenAlpha(1, FadeSeconds);
        Jolt.Generate();
        Sound.Play(SoundKeys.Death);
    }

    public void Hide()
    {
        FallenBody.Object.SetActive(false);
        Spirit.SetActive(false);

        _fade?.Stop();
        _fade = Panel.TweenAlpha(0, FadeSeconds).OnComplete(() => Panel.Object.SetActive(false));
        SharedEffects.Play(EffectKeys.UpgradeBurst, PlayerController.instance.Transform.Position);
        Sound.Play(SoundKeys.Respawn);
    }
}
