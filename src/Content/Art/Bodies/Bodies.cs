namespace Grimhold.Content.Art;

/// <summary>
/// The hero and his enemies as ready scene objects, each with an <see cref="Animator"/> and a
/// <see cref="BodyRenderer"/>. They stand on their origin and look forward.
/// </summary>
public static class Bodies
{
    /// <summary>The hero's child that follows his right hand: a weapon is attached to it without an offset.</summary>
    public const string Hand = "Hand";

    /// <summary>The hero's child that follows the top of his head.</summary>
    public const string Head = "Head";

    /// <summary>An enemy's child at which its shots leave.</summary>
    public const string Muzzle = "Muzzle";

    private static readonly Dictionary<string, BodyPlan> Crowd = new()
    {
        ["shambler"] = Walkers.Shambler,
        ["runner"] = Walkers.Runner,
        ["imp"] = Walkers.Imp,
        ["conehead"] = Walkers.Conehead,
        ["bomber"] = Walkers.Bomber,
        ["spitter"] = Walkers.Spitter,
        ["gunner"] = Walkers.Gunner,
        ["hazmat"] = Walkers.Hazmat,
        ["spider"] = Beasts.Spider,
        ["scorpion"] = Beasts.Scorpion,
        ["bat"] = Beasts.Bat,
        ["drone"] = Beasts.Drone,
        ["slime"] = Beasts.Slime,
        ["knight"] = Heavies.Knight,
        ["bloater"] = Heavies.Bloater,
        ["brute"] = Heavies.Brute,
        ["yeti"] = Heavies.Yeti,
        ["big-shambler"] = Big(Walkers.Shambler),
        ["big-conehead"] = Big(Walkers.Conehead),
        ["big-bomber"] = Big(Walkers.Bomber),
        ["big-spitter"] = Big(Walkers.Spitter),
        ["big-gunner"] = Big(Walkers.Gunner),
        ["big-hazmat"] = Big(Walkers.Hazmat),
        ["big-spider"] = Big(Beasts.Spider),
        ["big-scorpion"] = Big(Beasts.Scorpion),
        ["big-slime"] = Big(Beasts.Slime),
    };

    private static readonly Dictionary<string, BodyPlan> BossPlans = new()
    {
        ["headmaster"] = Bosses.Headmaster,
        ["scrap-king"] = Bosses.ScrapKing,
        ["frost-giant"] = Bosses.FrostGiant,
        ["tin-soldier"] = Champions.TinSoldier,
        ["sleepy-bear"] = Masters.SleepyBear,
        ["pumpkin-king"] = Masters.PumpkinKing,
        ["miller"] = Champions.Miller,
        ["ferryman"] = Masters.Ferryman,
        ["pharaoh"] = Masters.Pharaoh,
        ["brass-general"] = Masters.BrassGeneral,
        ["mammoth"] = Masters.Mammoth,
        ["bone-knight"] = Champions.BoneKnight,
        ["gravedigger"] = Champions.Gravedigger,
        ["bell-ringer"] = Champions.BellRinger,
        ["timekeeper"] = Masters.Timekeeper,
        ["conductor"] = Masters.Conductor,
        ["iron-horse"] = Masters.IronHorse,
        ["visitor"] = Champions.Visitor,
        ["magma-lord"] = Masters.MagmaLord,
        ["snowbeast"] = Champions.Snowbeast,
        ["ice-warden"] = Champions.IceWarden,
        ["winter-king"] = Masters.WinterKing,
    };

    private static readonly Cache<string, (BodyModel Model, StateMachine Machine)> Enemies = new(key =>
    {
        var limbs = BossPlans.ContainsKey(key) ? Limbs.OfBoss : Limbs.OfCrowd;
        return (Skeletons.Assemble(PlanOf(key), limbs), EnemyMachine.For(PlanOf(key)));
    });

    private static readonly Cache<string, Sprite> EnemyPortraits =
        new(key => Portraits.Of(() => new SkinMesh(Enemies[key].Model, PlanOf(key).Outfits[0], Headwear: null)));

    private static readonly Cache<string, StateMachine> Bracing =
        new(key => EnemyMachine.For(PlanOf(key), braces: true));

    private static readonly Lazy<StateMachine> HeroMotion = new(HeroMachine.Build);

    /// <summary>All enemies but the bosses.</summary>
    public static IReadOnlyList<string> EnemyKeys { get; } = [.. Crowd.Keys];

    /// <summary>The bosses, in the order of their worlds. They are made like any other enemy.</summary>
    public static IReadOnlyList<string> BossKeys { get; } = [.. BossPlans.Keys];

    /// <summary>
    /// The hero with empty hands. His children "gunAimingRig" and the like each hold a <see cref="Rig"/>.
    /// </summary>
    public static SceneObject Hero()
    {
        var skin = HeroSkins.For(HeroSkins.Standard);
        var body = Create("Hero", (skin.Model, HeroMotion.Value), HeroPlan.Plan, variant: 0);
        body.Headwear = skin.Headwear;
        var hero = body.Object;

        hero.AddChild(Hand).Add(new BodySocket { Body = body, Part = BodyPart.Tool });
        hero.AddChild(Head).Add(new BodySocket { Body = body, Part = BodyPart.Head, Offset = new(0, 0.46f, 0) });
        foreach (var rig in HeroMachine.Rigs)
        {
            hero.AddChild(rig).Add(new Rig { Animator = body.Animator, Parameter = rig });
        }

        return hero;
    }

    /// <param name="variant">
    /// Its colours. They repeat after three; for all but bosses 0, 1 and 2 suit the three worlds.
    /// </param>
    public static SceneObject Enemy(string key, int variant = 0)
    {
        var plan = PlanOf(key);
        var enemy = Create(key, Enemies[key], plan, variant).Object;
        var muzzle = plan.Tool is null
            ? new Vector3(0, plan.HipHeight + plan.Neck.Y + 0.1f, plan.Neck.Z + 0.3f)
            : new Vector3(plan.ShoulderWidth * 0.7f, plan.HipHeight + plan.ShoulderHeight, 0.9f);

        enemy.AddChild(Muzzle, muzzle * plan.Scale);
        return enemy;
    }

    /// <summary>Lets an enemy stand firm, instead of spinning, while its attack modifier is at work.</summary>
    public static void Brace(SceneObject enemy, string key) => enemy.Require<Animator>().Machine = Bracing[key];

    /// <summary>Metres of floor that an enemy needs around its middle.</summary>
    public static float RadiusOf(string key) => PlanOf(key).Radius * PlanOf(key).Scale;

    /// <summary>Metres from the floor to the top of an enemy, for its collider and its health bar.</summary>
    public static float HeightOf(string key) => Enemies[key].Model.Bounds.Max.Y;

    /// <summary>The portrait of an enemy, painted from its model.</summary>
    public static Sprite PortraitOf(string key) => EnemyPortraits[key];

    public static bool Shoots(string key) => PlanOf(key).Shoots;

    /// <summary>Lets the hero's steps follow his speed.</summary>
    public static void AddStrides(SceneObject hero) => AddStrides(hero, HeroPlan.Plan);

    /// <summary>Lets an enemy's steps follow its speed. What flies or hops keeps its own beat.</summary>
    public static void AddStrides(SceneObject enemy, string key) => AddStrides(enemy, PlanOf(key));

    private static void AddStrides(SceneObject body, BodyPlan plan)
    {
        if (plan.Gait is Gait.Walks or Gait.Crawls)
            body.Add(new Strides { Animator = body.Require<Animator>(), LegLength = plan.HipHeight * plan.Scale });
    }

    private static BodyPlan PlanOf(string key) =>
        Crowd.GetValueOrDefault(key) ?? BossPlans.GetValueOrDefault(key)
        ?? throw new ArgumentException($"There is no body \"{key}\".");

    private static BodyPlan Big(BodyPlan plan) => plan with { Scale = plan.Scale * 1.45f };

    private static BodyRenderer Create(
        string name, (BodyModel Model, StateMachine Machine) kind, BodyPlan plan, int variant)
    {
        var body = SceneObject.Template(name);
        return body.Add(new BodyRenderer
        {
            Model = kind.Model,
            Animator = body.Add(new Animator { Machine = kind.Machine }),
            Outfit = plan.Outfits[variant % plan.Outfits.Length],
            FootRadius = plan.Radius * plan.Scale * 1.4f,
        });
    }
}
