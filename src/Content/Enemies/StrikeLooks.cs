/*
 * Plays a boss's warning, then its strike as sound, camera shake and, for a slam, dust over the
 * area, all chosen from the move in Area.
 */
namespace Grimhold.Content;

/// <summary>Lets a boss's strike be heard and felt, and raises dust over the area of a slam.</summary>
public sealed class StrikeLooks : SceneComponent
{
    /// <summary>Metres between two clouds of dust.</summary>
    private const float DustSpacing = 2.4f;

    [Authored] public BossMove Area = new();

    public void Warn() => Sound.Play(SoundKeys.BossWarning, 0.7f);

    public void Show()
    {
        var isHeavy = Area.Kind != BossMoveKind.Barrage;
        Sound.Play(isHeavy ? SoundKeys.BossSlam : SoundKeys.Explosion, isHeavy ? 1 : 0.45f);
        Camera.Main?.Shake(isHeavy ? 0.3f : 0.08f, isHeavy ? 0.35f : 0.15f);
        if (Area.Kind == BossMoveKind.Slam) RaiseDust();
    }

    private void RaiseDust()
    {
        // Rings of dust run inwards from 1 m inside the edge. With radius 6, angle 90 and no hole
        // they lie at 5 and 2.6 m, and the outer one gets 3 clouds, at -30, 0 and 30 degrees.
        for (var distance = Area.Radius - 1; distance > MathF.Max(Area.Radius * Area.Hole, 1); distance -= DustSpacing)
        {
            var clouds = Math.Max(1, (int)(distance * Area.Angle * Mathf.Deg2Rad / DustSpacing));
            for (var cloud = 0; cloud < clouds; cloud++)
            {
                var turn = Quaternion.Euler(0, ((cloud + 0.5f) / clouds - 0.5f) * Area.Angle, 0);
                var way = turn.Rotate(Transform.Forward) * distance;
                SharedEffects.Play(EffectKeys.SpawnDust, Transform.Position + way, scale: 2);
            }
        }
    }
}
