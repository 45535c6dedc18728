/*
 * Registers the weapon tables, bullet templates and weapon prefabs, then sets up the scene objects
 * that use them. RegisterAssets has to come first, since the other steps fetch from Assets.
 * AddToCoreScene adds the bullets and the armoury with its catalogue, upgrades and HUD. Connect
 * comes after it and needs the camera, the hero and the UI manager in the scene too, because it
 * looks them up and links them to what was added.
 */
namespace Grimhold.Content;

/// <summary>The weapons, their bullets and the numbers of their hits.</summary>
public sealed class WeaponsContent : IFeatureContent
{
    public void RegisterAssets()
    {
        Assets.Register(WeaponRow.ReadAll);
        Assets.Register(() => Array.ConvertAll(BulletRow.ReadAll(), BulletTemplates.Build));
        Assets.Register(BuildProvider);
    }

    public void AddToCoreScene(Scene scene)
    {
        var bullets = scene.Add("Bullets");
        bullets.Add(new BulletsController { bulletDatas = Assets.Get<BulletData[]>() });
        bullets.Add(new BulletsPool());

        var armoury = scene.Add("Weapons");
        // The controller and the upgrades are built from this same array, so both cover the same
        // weapons in the same order.
        var catalogue = Array.ConvertAll(Assets.Get<WeaponRow[]>(), row => row.ToData());
        var weapons = armoury.Add(new WeaponsController { weaponDatas = catalogue });
        // The upgrades, list and selector are created right here, while wiring; only their Init
        // waits for onInit.
        weapons.onInit.Wire(AddUpgrades(armoury, catalogue), upgrades => upgrades.Init());
        weapons.onInit.Wire(WeaponChoice.AddList(scene, armoury), list => list.Init());
        weapons.onInit.Wire(WeaponChoice.AddSelector(scene, armoury), selector => selector.Init());
    }

    public void Connect(Scene scene)
    {
        scene.Add("Damage numbers").Add(DamageNumbers(scene.Find<Camera>()!));
        // The hero may still be inactive, hence the wider search. Without one in the scene this
        // throws.
        scene.Find<PlayerController>(includeInactive: true)!.hand
            .Add(new PlayerInGameWeaponsContainer { weaponPrefabProvider = Assets.Get<PlayerWeaponPrefabProvider>() });
        scene.Find<UI.Legacy.UIManager>()!._weaponSelect = scene.Find<CanvasWeaponSelect>(includeInactive: true);
    }

    /// <summary>A weapon without prices is never on sale, but a new round still takes it away.</summary>
    private static WeaponUpgradesController AddUpgrades(SceneObject armoury, WeaponData[] catalogue)
    {
        var prices = Assets.Get<WeaponPriceRow[]>();
        // The key contains the name of the weapon type, so renaming an enum member changes the
        // key. Prices are matched by type and not by position, so their table may have another
        // order or leave weapons out.
        return armoury.Add(new WeaponUpgradesController
        {
            upgrades = Array.ConvertAll(catalogue, weapon => armoury.Add(new Upgrade
            {
                weaponType = weapon.weaponType,
                key = $"weaponLevel_{weapon.weaponType}",
                prices = Array.Find(prices, row => row.type == weapon.weaponType)?.prices ?? [0],
            })),
        });
    }

    /// <summary>
    /// Registers one asset for each level of each weapon and notes its path in the provider under
    /// the same id.
    /// </summary>
    private static PlayerWeaponPrefabProvider BuildProvider()
    {
        var provider = new PlayerWeaponPrefabProvider();
        foreach (var row in Assets.Get<WeaponRow[]>())
        {
            foreach (var (index, level) in row.levels.Index())
            {
                // Levels count from 1 in ids, while the array counts from 0: the first entry
                // becomes level 1.
                var id = PlayerWeaponPrefabProvider.IdOf(row.type, index + 1);
                // The path here and the one given to the provider must be the same text. The
                // lambda keeps this round's own id, row and level, so each asset builds its own
                // weapon.
                Assets.Register($"Weapons/{id}", () => WeaponTemplates.Build(id, row, level).Object);
                provider.Add(id, $"Weapons/{id}");
            }
        }

        return provider;
    }

    private static DamageDropController DamageNumbers(Camera camera)
    {
        var number = SceneObject.Template("Number");
        var label = number.AddWorldCanvas("Canvas", Vector3.Zero)
            .AddLabel("Amount", "", TextStyles.Amount with { Size = 34, Outline = 5 }).Sized(300, 70);

        // The number starts at 0.9 of its size, swells to 1.25 at a tenth of the scale curve, is
        // back at 1 by 0.3 and shrinks to 0.1 at the end. Since the lines are straight, 0.05 gives
        // 1.075.
        return new DamageDropController
        {
            damageDropObj = number.Add(new DamageDrop { textMesh = label }),
            camTransform = camera.Transform,
            playerDamageColor = Color.White,
            feverDamageColor = Palette.Gold,
            enemyDamageColor = 0xFF5A5A,
            feverScale = 1.15f,
            mostAtOnce = 5,
            restTime = 0.24f,
            dropTime = 0.5f,
            dropDistance = 1.5f,
            dropWidth = 2.2f,
            dropHeight = 1.7f,
            yDropCurve = Curve.Smooth((0, 0.3f), (0.3f, 0.75f), (1, 1)),
            scaleCurve = Curve.Lines((0, 0.9f), (0.1f, 1.25f), (0.3f, 1), (0.75f, 0.9f), (1, 0.1f)),
        };
    }
}
