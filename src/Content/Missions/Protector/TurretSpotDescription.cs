/*
 * Builds a turret place from a solid foot, a deposit zone in front of it and a coil that stays
 * inactive until it is paid for. The world's MProtectorWorld announces the turret settings, which
 * go to the coil, and the price, which goes to the zone through Offer. When the deposit is
 * complete, Raise shows the coil and the world is told that a turret was built.
 */
namespace Grimhold.Content;

/// <summary>An empty foot on which the protector builds a coil, by paying into the zone in front of it.</summary>
public sealed class TurretSpotDescription : ObjectDescription
{
    private const float Radius = 0.55f;
    private const float ZoneDistance = 2;

    /// <summary>How far the coil shoots, in metres.</summary>
    public float Range = 6.5f;

    /// <summary>
    /// Covers the zone as well as the foot, so the space reaches from 0.55 behind the centre to
    /// beyond the zone's middle, 2 in front.
    /// </summary>
    public override Bounds? Footprint => Bounds.Around(default, Radius)
        .Encapsulating(Bounds.Around(-Vector3.Forward * ZoneDistance, LootPieces.ZoneSize / 2));

    public override void Build(ObjectSite site)
    {
        site.Expect(Range > 0, "a range above 0");
        site.Root.Adopt(Models.Create("Foot", TurretMeshes.Foot, shade: 0.9f));
        // Only the foot is solid, as a block 1.1 wide and 2 high standing on the floor. The zone
        // stays free to walk on.
        site.AddObstacle(Bounds.FromCenter(Vector3.Up, new(2 * Radius, 2, 2 * Radius)));

        // The amount of 1 holds only until Offer sets the announced price.
        var piece = LootPieces.DepositZone(new Dictionary<LootType, int> { [LootType.MProtector_Loot_1] = 1 });
        var zone = site.Root.Place(piece, -Vector3.Forward * ZoneDistance).Require<LootDropArea>();
        zone.key = site.Key;

        var (coil, yard) = (AddCoil(site.Root), site.OnWorld<MProtectorWorld>());
        yard.onPlayerTurretSettingsInit.Wire(coil, (it, settings) => it.SetSettings(settings));
        yard.onTurretPriceInit.Wire(zone, Offer);
        zone.onComplete.Wire(coil, Raise);
        zone.onComplete.Wire(yard, it => it.OnTurretBuilt());
    }

    /// <summary>
    /// Runs each time the world announces a price: it empties the zone's own wallet, sets the new
    /// amount and then initialises the zone with it.
    /// </summary>
    private static void Offer(LootDropArea zone, int price)
    {
        // What an earlier run has paid in does not count.
        DataManager.Instance.Get<LootDataContainer>()
            .RemoveAll(LootType.MProtector_Loot_1, new(Placement.core_game_data_reset), wallet: zone);

        zone.SetNewReqAmount(price);
        zone.CustomInit();
    }

    private static void Raise(PlayerTurret coil)
    {
        coil.Object.SetActive(true);
        coil.Transform.PunchScale(new Vector3(0.5f), 0.5f, vibrato: 4);
        SharedEffects.Play(EffectKeys.UpgradeBurst, coil.Transform.Position.Flat());
        Sound.Play(SoundKeys.Upgrade);
    }

    /// <summary>
    /// Switches the coil off before its parts are added. The radar looks only at the enemy layer,
    /// within Range.
    /// </summary>
    private PlayerTurret AddCoil(SceneObject root)
    {
        var coil = root.AddChild("Coil", Vector3.Up * TurretMeshes.HeadHeight);
        coil.SetActive(false);
        var head = coil.AddModel("Head", TurretMeshes.HeadOf(TurretWeapon.Lightning)).Transform;
        var gun = coil.Add(new PlayerTurretShooting
        {
            aimingTime = 4,
            shotT = coil.AddChild("Muzzle", Vector3.Up * 0.8f).Transform,
            playerEnemiesRadar = coil.Add(
                new DetectRadar { viewRadius = Range, targetMask = Layers.Mask(Layers.Enemy) }),
        });

        gun.onShot.Wire(head, it => it.PunchScale(new Vector3(0.25f), 0.2f, vibrato: 2));
        return coil.Add(new PlayerTurret { useEnemiesWorldMuls = true });
    }
}
