namespace Grimhold.Content;

/// <summary>The visual effects of an enemy's fight: the glow before a blow, a flash, the final pop.</summary>
public sealed class EnemyLooks : SceneComponent
{
    private const float FlashTime = 0.12f;
    private const float StrongestGlow = 0.65f;

    private static readonly Color Glow = 0xFF3B1F;

    [Authored] public BodyRenderer Body = null!;
    [Authored] public Transform Chest = null!;
    [Authored] public Transform? Muzzle;

    /// <summary>Seconds from the start of an attack to its blow, in which it glows ever hotter.</summary>
    [Authored] public float WindUp;

    /// <summary>Its girth next to a common walker's. A heavy one flashes less and dies louder and deeper.</summary>
    [Authored] public float Bulk = 1;

    private float _flashLeft;
    private float _windUpLeft;

    public void ShowHit()
    {
        _flashLeft = FlashTime;
        Paint();
    }

    public void ShowWindUp() => _windUpLeft = WindUp;

    public void EndWindUp() => _windUpLeft = 0;

    public void ShowShot() => SharedEffects.Play(EffectKeys.MuzzleFlash, Muzzle!.Position, Transform.Forward);

    public void ShowDeath()
    {
        const float heavy = 1.5f;
        EndWindUp();
        SharedEffects.Play(EffectKeys.KillPop, Chest.Position, scale: MathF.Sqrt(Bulk));
        Sound.Play(SoundKeys.Kill, pitch: Rng.Looks.Float(0.92f, 1.1f) / MathF.Sqrt(Bulk));
        if (Bulk > heavy) Camera.Main?.Shake(0.06f * Bulk, 0.2f);
    }

    protected override void OnUpdate()
    {
        if (_flashLeft <= 0 && _windUpLeft <= 0) return;

        _flashLeft -= Time.Delta;
        _windUpLeft -= Time.Delta;
        Paint();
    }

    protected override void OnDisabled()
    {
        _flashLeft = _windUpLeft = 0;
        Paint();
    }

    // The stronger of the two shows, so that a stream of bullets cannot hide a coming blow.
    private void Paint()
    {
        var flash = Mathf.Clamp01(_flashLeft / FlashTime) * MathF.Min(1, 1 / Bulk);
        var glow = _windUpLeft > 0 ? StrongestGlow * (1 - _windUpLeft / WindUp) : 0;
        (Body.Values.Flash, Body.Values.FlashColor) = glow > flash ? (glow, Glow) : (flash, Color.White);
    }
}
