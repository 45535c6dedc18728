/*
 * Assembles the area hazards as scene objects that the descriptions adopt into a room. Cold and
 * Gas share Zone, which makes the trigger and paints the floor, and AddAir, which spreads
 * particles over it. Field ties a floor mark, effects and sound to one PeriodicAreaDamage, while
 * Fire joins a deposit zone to a FirePlace and the things it shows while burning. Particles that
 * run continuously go through ShowNearHero, which limits them by distance.
 */
namespace Grimhold.Content;

/// <summary>Cold, gas, fires and burning ground, each around its own origin.</summary>
public static class HazardPieces
{
    /// <summary>Metres from a fire to the middle of the zone in front of it.</summary>
    public const float FireZoneDistance = 2.4f;

    /// <summary>The side in metres of the patches into which the air over a zone is divided.</summary>
    private const float Patch = 6;

    private const float BorderWidth = 0.22f;

    /// <param name="margin">Metres by which it reaches beyond what is seen of it.</param>
    public static SceneObject Cold(Vector2 size, float margin = 0)
    {
        var zone = Zone("Cold", Tags.FreezingZone, size, margin, 0x5FC8FF, opacity: 0.2f);
        AddAir(zone, size, Effects.Flurry);
        return zone;
    }

    /// <inheritdoc cref="Cold"/>
    public static SceneObject Gas(Vector2 size, OxygenDrainZone drain, float margin = 0)
    {
        var zone = Zone("Gas", Tags.OxygedDrainZone, size, margin, 0xA8D820, opacity: 0.38f);
        zone.Add(drain);
        // Finds the floor by the name that Zone paints it under, so the two strings have to stay
        // equal. Only the floor pulses; the borders keep their opacity.
        zone.FindChild("Floor")!.Add(new OpacityChanger { minOpacity = 0.65f });
        AddAir(zone, size, Effects.GasClouds);
        return zone;
    }

    /// <summary>A field that burns whoever stays in it.</summary>
    public static SceneObject Field(PeriodicAreaDamage field)
    {
        var piece = SceneObject.Template("Field");
        piece.Add(field);
        var mark = piece.AddWarning(field._radius, field._interval);
        // With a field set, the mark fills by the field's charge and no longer hides itself when
        // its seconds are over. AddWarning returns it inactive, so it is switched on here.
        mark.Field = field;
        mark.Object.SetActive(true);
        ShowNearHero(piece.AddChild("Air"), Effects.Simmer(field._radius));
        // The eruption is not running by itself; it plays once for each OnDamage, together with
        // the sound below.
        field.OnDamage.Wire(piece.AddEffect("Eruption", Effects.Eruption(field._radius)), eruption => eruption.Play());
        field.OnDamage.Wire(field, _ => Sound.Play(SoundKeys.FireBreath, pitch: 1.6f));
        return piece;
    }

    /// <summary>A fire that keeps the cold away for some seconds, each time that its zone is paid.</summary>
    public static SceneObject Fire(string key, Dictionary<LootType, int> fuel, float seconds, bool isBeacon)
    {
        var mesh = isBeacon ? HazardMeshes.Beacon : HazardMeshes.Campfire;
        var piece = Models.Create("Fireplace", mesh, shade: 1);
        var zone = piece.Place(LootPieces.DepositZone(fuel), -Vector3.Forward * FireZoneDistance)
            .Require<LootDropArea>();
        (zone.key, zone.customInit, zone.resetOnComplete, zone.activateAfterRestart) = (key, false, false, true);

        // Flames, crackle, glow and fuel bar all hang under this one object, so that FirePlace can
        // show or hide them together. It starts inactive: a new fire is out.
        var burning = piece.AddChild("Burning", active: false);
        // The heights fit the meshes: 1.5 lies in the beacon's bowl and 0.25 among the logs of the
        // campfire.
        AddFlames(burning, height: isBeacon ? 1.5f : 0.25f, scale: isBeacon ? 1.6f : 1.2f);
        piece.Add(new FirePlace
        {
            lootDropArea = zone,
            _completeResetCooldown = seconds,
            _progressContainer = burning,
            _progressBar = AddFuelBar(burning),
        });
        return piece;
    }

    private static SceneObject Zone(string name, string tag, Vector2 size, float margin, Color color, float opacity)
    {
        var zone = SceneObject.Template(name);
        (zone.Tag, zone.Layer) = (tag, Layers.Area);
        // The margin counts on both sides and widens the trigger only. A zone 10 wide with a
        // margin of 1 gets a trigger 12 wide, while its paint and its air stay at 10.
        var reach = new Vector3(size.X + 2 * margin, 2, size.Y + 2 * margin);
        // Raised by one metre and two metres high, the box stands on the floor and reaches up to
        // 2.
        zone.Add(new BoxCollider { Center = Vector3.Up, Size = reach, IsTrigger = true });
        Paint("Floor", Vector2.Zero, size, color.Faded(opacity));
        // Each strip is moved in by half its width, so that its outer side meets the zone's edge.
        // At a width of 10 its middle is at 0.5 * (10 - 0.22) = 4.89, and it covers 4.78 to 5.
        foreach (var side in new[] { -0.5f, 0.5f })
        {
            Paint("Border", new(side * (size.X - BorderWidth), 0), size with { X = BorderWidth }, color);
            Paint("Border", new(0, side * (size.Y - BorderWidth)), size with { Y = BorderWidth }, color);
        }

        return zone;

        void Paint(string part, Vector2 middle, Vector2 extent, Color tint) =>
            zone.AddChild(part, new Vector3(middle.X, 0, middle.Y))
                .Add(new GroundDecal { Sprite = Sprite.White, Size = extent, Color = tint, Order = -2 });
    }

    private static void AddAir(SceneObject zone, Vector2 size, Func<float, Emission[]> weather)
    {
        // Rounding up keeps each cell within Patch metres a side and gives at least one cell for
        // any size above 0. A zone of 14 by 6 becomes 3 by 1 cells of 4.67 by 6.
        var (columns, rows) = ((int)MathF.Ceiling(size.X / Patch), (int)MathF.Ceiling(size.Y / Patch));
        var cell = size / new Vector2(columns, rows);
        for (var index = 0; index < columns * rows; index++)
        {
            // The integer division index / columns gives the row, and the shift by half the size
            // puts the zone's middle at the origin. In the zone of 14 by 6, cell 0 lies at (-4.67,
            // 0).
            var middle = (new Vector2(index % columns, index / columns) + new Vector2(0.5f)) * cell - size / 2;
            // Half the shorter side keeps the weather's radius inside its cell. Each cell has its
            // own distance check, so a large zone runs only the patches near the hero.
            ShowNearHero(zone.AddChild("Air", new(middle.X, 0.5f, middle.Y)), weather(MathF.Min(cell.X, cell.Y) / 2));
        }
    }

    /// <summary>Particles cost time even where nobody sees them.</summary>
    private static void ShowNearHero(SceneObject place, Emission[] layers) => place.Add(new DistanceLODParticles
    {
        referenceSource = DistanceLODParticles.ReferenceSource.PlayerSingleton,
        lodLevel0Object = place.AddEffect("Particles", layers).Running().Object,
        lod1Distance = 20,
    });

    private static void AddFlames(SceneObject burning, float height, float scale)
    {
        // Only this child is scaled. Scaling the whole burning object would also stretch the ring
        // below, which has to match PlayerFreezing.WarmRadius.
        var flames = burning.AddChild("Flames", Vector3.Up * height);
        flames.Transform.LocalScale = new Vector3(scale);
        ShowNearHero(flames, Effects.Fire);
        burning.Add(new RepeatedSound { Key = SoundKeys.Crackle, Seconds = 0.7f });
        burning.Add(new GroundDecal { Sprite = Specks.Dot, Size = new(5), Color = Palette.Orange.Faded(0.55f) });
        burning.Add(new GroundSector
        {
            Radius = PlayerFreezing.WarmRadius,
            InnerRadius = PlayerFreezing.WarmRadius - 0.9f,
            InnerOpacity = 0,
            Color = Palette.Orange.Faded(0.6f),
        });
    }

    private static Image AddFuelBar(SceneObject burning)
    {
        var sign = burning.AddWorldCanvas("Fuel", new Vector3(0, 0.3f, -1.3f));
        var bar = sign.AddBar("Bar", Palette.Orange, height: 34).Sized(170, 34);
        bar.AddIcon("Flame", Icons.Flame, 56).On(Anchor.Left, -8, 4);
        // The distance is measured from the fire and starts at the warm radius, so the bar's
        // fading follows that constant just as the ring does.
        sign.Add(new CanvasGroupHideByDistance
        {
            canvasGroup = sign.Add(new Group()),
            myTargetTransform = burning.Transform,
            distanceRange = new(PlayerFreezing.WarmRadius, PlayerFreezing.WarmRadius + 4),
        });
        return bar.Filling;
    }
}
