namespace Grimhold.Content;

/// <summary>A turret's flash when it is hit, and the bang of its end.</summary>
public sealed class TurretLooks : SceneComponent
{
    private const float StrongestFlash = 0.6f;
    private const float FadePerSecond = 5;

    [Authored] public Renderer Head = null!;

    public static void ShowDeath()
    {
        Sound.Play(SoundKeys.Explosion, 0.8f);
        Camera.Main?.Shake(0.2f, 0.3f);
    }

    public void ShowHit() => Head.Values.Flash = StrongestFlash;

    protected override void OnUpdate() =>
        Head.Values.Flash = Mathf.MoveTowards(Head.Values.Flash, 0, FadePerSecond * Time.Delta);
}
