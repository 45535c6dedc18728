/*
 * Turns one row of the bullet table into a BulletData entry with a template object to shoot. Build
 * sets up the root, lets AddLooks hang the model and trail on it, and lets Behaviour pick the
 * component that moves the bullet and finds its hits. The row's hostile flag runs through all of
 * it: it selects the victims, the sounds, the effects and the shade on the floor.
 * BulletRow.ReadAll has already checked the numbers that each kind needs, so nothing is checked
 * again here.
 */
namespace Grimhold.Content;

/// <summary>Builds a template for each row of the bullet table.</summary>
internal static class BulletTemplates
{
    /// <summary>Shots are drawn larger than life: at the camera's distance they would be specks.</summary>
    private const float Boldness = 1.35f;

    private static readonly uint Foes = Layers.Mask(Layers.Enemy, Layers.Turret);

    /// <summary>Bullets fly over furniture, as the hero sees over it.</summary>
    private static readonly uint Walls = Layers.Mask(Layers.Wall);

    public static BulletData Build(BulletRow row)
    {
        var root = SceneObject.Template(row.type.ToString());
        root.Layer = Layers.Bullet;
        if (row is { hostile: true, kind: BulletKind.Blast }) root.Tag = Tags.Player;
        // A flame has neither model nor trail, only its behaviour; what is seen of it comes from
        // the weapon's flash.
        if (row.kind != BulletKind.Flame) AddLooks(root, row);

        return new BulletData
        {
            bulletType = row.type,
            bullet = root.Add(Behaviour(row)),
            speed = row.speed,
            lifeTime = row.life,
            impactParticle = row.explodes ? EffectKeys.Explosion : EffectKeys.BulletHit,
            firePowerUpParticle = row.hostile ? null : EffectKeys.MuzzleFlash,
            shootAudioSource = new BulletSound(row.sound, row.hostile ? 0.45f : 1),
            impactAudioSource = row.hostile ? null : new(row.explodes ? SoundKeys.RocketHit : SoundKeys.Hit, 0.7f),
        };
    }

    private static void AddLooks(SceneObject root, BulletRow row)
    {
        var model = root.Place(BulletMeshes.Create(row.type), Vector3.Zero);
        model.Transform.LocalScale = new Vector3(row.size * Boldness);

        // The shade on the floor tells where a shot that must be dodged really is.
        if (row.hostile) model.Require<MeshRenderer>().ShadeRadius = 0.2f * row.size;
        // Text that is no colour means no trail. Anything added below this line is skipped for
        // such rows.
        if (!Color.TryParse(row.trail, out var color)) return;

        // Only the hero's simple shots get the short trail. At 20 metres a second it is 1.4 metres
        // long, while 0.2 seconds would make it 4.
        var seconds = row.hostile || row.kind != BulletKind.Simple ? 0.2f : 0.07f;
        root.Add(new Trail { Color = color.WithAlpha(0.85f), Seconds = seconds, Width = 0.2f * row.size });
    }

    private static Bullet Behaviour(BulletRow row)
    {
        // The one place where sides are chosen: each case below uses these victims, so a hostile
        // row needs no case of its own.
        var victims = row.hostile ? Layers.Mask(Layers.Player) : Foes;
        // Walls are part of the cast for blasts and simple bullets, so these can hit one. Flames
        // and beams get them as a separate obstacle layer, and a chain is given no walls at all.
        // The blast's curve stays at 1 up to 0.55 and then falls in a straight line to 0.4, so
        // 0.775 gives 0.7. A kind without a case becomes a simple bullet.
        return row.kind switch
        {
            BulletKind.Blast => new BazookaBullet
            {
                castLayers = victims | Walls,
                checkRadius = row.radius,
                enemiesLayers = victims,
                obstacleLayer = Walls,
                hitRadius = row.reach,
                damageByRadiusCurve = Curve.Lines((0, 1), (0.55f, 1), (1, 0.4f)),
            },
            BulletKind.Flame =>
                new FlamethrowerBullet { hitDistance = row.reach, enemiesLayers = victims, obstacleLayer = Walls },
            BulletKind.Beam => new LaserBullet
            {
                castLayers = victims,
                obstacleLayer = Walls,
                checkRadius = row.radius,
                damagePercLoose = row.loss,
            },
            BulletKind.Chain =>
                new StaffBullet { castLayers = victims, chainRadius = row.reach, damagePercLoose = row.loss },
            _ => new SimpleBullet { castLayers = victims | Walls, checkRadius = row.radius },
        };
    }
}
