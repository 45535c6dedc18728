namespace Grimhold.Content;

/// <summary>What several kinds of objects are built with.</summary>
internal static class ObjectPieces
{
    /// <summary>Colliders that must stop the hero are this high, in metres.</summary>
    public const float BlockHeight = 3;

    public static bool IsKeyItem(this LootType loot) => Assets.Get<LootTable>().questLoot.Contains(loot);

    /// <summary>The ways between two rooms, in both directions.</summary>
    public static IEnumerable<Passage> PassagesWith(this Room here, Room there) =>
        here.passages.Where(way => way.To == there).Concat(there.passages.Where(way => way.To == here));

    /// <summary>An upright box on the floor.</summary>
    public static Bounds Block(float width, float depth, float height = BlockHeight) =>
        Bounds.FromCenter(Vector3.Up * height / 2, new(width, height, depth));

    public static SceneObject AddSolid(this SceneObject parent, string name, int layer, Vector3 place, Bounds box)
    {
        var solid = parent.AddChild(name, place);
        solid.Layer = layer;
        solid.Add(new BoxCollider { Center = box.Center, Size = box.Size });
        return solid;
    }

    /// <summary>Something solid for the hero, for shots and for the enemies' navigation.</summary>
    public static SceneObject AddObstacle(this SceneObject parent, Bounds box, Vector3 place = default)
    {
        var obstacle = parent.AddSolid("Collider", Layers.Prop, place, box);
        obstacle.Add(new NavMeshObstacleGenerateByCollider());
        return obstacle;
    }

    /// <summary>Gives an object a round trigger, by which it meets other triggers.</summary>
    public static SceneObject AddSensor(this SceneObject owner, float radius)
    {
        owner.Layer = Layers.Area;
        owner.Add(new SphereCollider { Radius = radius, IsTrigger = true });
        return owner;
    }

    /// <summary>A part that is aimed at and hit. It is solid until it breaks.</summary>
    public static DestructibleProp AddBreakable(this SceneObject parent, Vector3 size, int health, float barHeight)
    {
        // Bullets fly level at chest height, whatever the height of the model.
        var box = Bounds.FromCenter(default, size with { Y = 2 });
        var target = parent.AddSolid("Target", Layers.Turret, Vector3.Up, box);
        target.Add(new NavMeshObstacleGenerateByCollider());
        target.Add(new EnemyHitable { hitTransform = target.Transform });
        var prop = target.Add(new DestructibleProp { _totalHp = health, _healthBar = parent.AddHealthBar(barHeight) });

        prop._onHit.Wire(prop, _ => Sound.Play(SoundKeys.Knock));
        prop._onDestruction.Wire(target, it =>
        {
            it.SetActive(false);
            Sound.Play(SoundKeys.Splinter);
        });
        return prop;
    }

    /// <summary>Has an object wobble when its breakable part is hit, and leave a wreck and loot when that breaks.</summary>
    public static Barricade AsBarricade(
        this SceneObject root, DestructibleProp prop, SceneObject whole, SceneObject wreck)
    {
        var splinters = root.AddEffect("Splinters", Effects.Splinters).Running();
        splinters.Object.SetActive(false);
        wreck.SetActive(false);
        root.Add(new GenericLootDropper { lootDropTransform = prop.Transform });
        var barricade = root.Add(new Barricade
        {
            _regularState = whole,
            _deadState = wreck,
            _hitCollider = prop.Require<Collider>(),
            _destructionParticle = splinters,
        });
        prop._onHit.Wire(barricade, it => it.OnHit());
        prop._onDestruction.Wire(barricade, it => it.OnDeath());
        return barricade;
    }

    /// <summary>A quest of the object's own, by which it remembers that it has been used. It reports "done".</summary>
    public static Quest AddMemory(this ObjectSite site)
    {
        var memory = site.Root.Add(new Quest { key = site.Key });
        site.Reports("done", memory.onComplete);
        site.Reports("done", memory.onCompleteOnStart);
        return memory;
    }

    /// <summary>A round button that the hero presses by walking onto it.</summary>
    public static ObjectButton AddFloorButton(this SceneObject parent, Vector3 place, string key, bool reusable)
    {
        var root = parent.AddModel("Button", WayMeshes.ButtonBase, place);
        root.Layer = Layers.Area;
        root.Add(new IndicatorObstacle { Size = 1.4f });
        root.Add(new SphereCollider { Center = Vector3.Up * 0.5f, Radius = 0.55f, IsTrigger = true });
        var button = root.Add(new ObjectButton
        {
            key = key,
            reusable = reusable,
            buttonTransform = root.AddModel("Cap", reusable ? WayMeshes.BlueCap : WayMeshes.RedCap).Transform,
            pressedOffset = Vector3.Up * -0.13f,
            transitionSpeed = 2,
        });

        var step = root.Add(new TriggerEventRelay { requiredTag = Tags.Player });
        step.onEnter.Wire(button, it => it.OnPlayerEnter());
        step.onExit.Wire(button, it => it.OnPlayerExit());
        button.onPressed.Wire(root, it =>
        {
            Sound.Play(SoundKeys.Switch);
            SharedEffects.Play(EffectKeys.DepositPuff, it.Transform.Position);
        });
        return button;
    }

    /// <summary>A tinted square with a picture, which notices the hero for as long as he stays.</summary>
    public static ActionArea AddPad(
        this SceneObject parent, Vector3 place, float side, Sprite sign, Color paint, float fillSeconds = 0)
    {
        var pad = parent.AddActionArea(place, side, fillSeconds);
        (pad.hideOnComplete, pad.hideFillOnComplete, pad.useFiller) = (false, true, fillSeconds > 0);

        var looks = pad.Object.FindChild("Looks")!;
        looks.Add(
            new GroundDecal { Sprite = Marks.ZonePlate, Size = new(side), Color = paint.Faded(0.6f), Order = -1 });
        looks.AddChild("Sign").Add(new GroundDecal { Sprite = sign, Size = new(side * 0.55f), Order = 2 });
        return pad;
    }

    /// <summary>A throw from one point to another.</summary>
    public static PathCurve AddArc(this SceneObject parent, string name, Vector3 from, Vector3 to, float height) =>
        parent.AddChild(name).Add(new PathCurve
        {
            Anchors = [new(from, HandleOut: Vector3.Up * height), new(to, HandleIn: Vector3.Up * height)],
        });

    public static DropLootSettings Scatter(float nearest, float farthest) =>
        new() { dropDisttanceRange = new(nearest, farthest), dropTimeRange = new(0.45f, 0.8f) };

    /// <summary>The tracker of time away that the chests and pallets of a world share.</summary>
    public static DeltaTimeController TimeAway(this ObjectSite site)
    {
        var tracker = site.OnWorld<DeltaTimeController>();
        tracker.key = "WorldObjectsTime";
        return tracker;
    }
}
