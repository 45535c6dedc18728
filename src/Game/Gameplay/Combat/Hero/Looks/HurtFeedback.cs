namespace Grimhold.Gameplay;

/// <summary>Gives feedback for a hit on the hero, and keeps the screen's edge red while he is nearly dead.</summary>
public sealed class HurtFeedback : SceneComponent
{
    private const float DangerShare = 0.3f;
    private const float HitGlow = 0.7f;
    private const float FadeSeconds = 0.45f;
    private const float HeartbeatsPerSecond = 1.4f;

    /// <summary>Seconds in which a crowd's blows count as one, so that sound and shake do not pile up.</summary>
    private const float RestSeconds = 0.25f;

    [Authored] public Graphic RedEdge = null!;
    [Authored] public CameraImpulse Jolt = null!;

    private float _glow;
    private double _restsUntil;

    public void OnHurt()
    {
        _glow = HitGlow;
        if (Time.Now < _restsUntil) return;

        _restsUntil = Time.Now + RestSeconds;
        Jolt.Generate();
        Sound.Play(SoundKeys.PlayerHurt, pitch: Rng.Looks.Float(0.92f, 1.08f));
        PlayerAnimsController.instance.anims.Trigger("Hit");
    }

    protected override void OnLateUpdate()
    {
        var heartbeat = 0.55f + 0.15f * (float)Math.Sin(Time.Now * HeartbeatsPerSecond * Math.Tau);
        var strength = MathF.Max(_glow, PlayerHealth.instance.Share < DangerShare ? heartbeat : 0);
        RedEdge.SetAlpha(strength);
        RedEdge.Enabled = strength > 0;
        _glow = Mathf.MoveTowards(_glow, 0, Time.RealDelta / FadeSeconds);
    }
}
