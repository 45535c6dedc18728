/*
 * Builds a machine that takes one loot in batches from the hero on its pad and pays him another.
 * Build checks the data, hands it to an Exchanger, which does the exchanging, and wires that
 * component's events to the looks, the sounds and the pad. AddMachine makes the body and what
 * moves or sounds during work, and AddSign makes the sign with both sides of the trade. Start and
 * end of work reach the Animator as one flag, Working.
 */
namespace Grimhold.Content;

/// <summary>A machine that turns one loot into another, with its pad in front.</summary>
public sealed class ExchangerDescription : ObjectDescription
{
    private const string Working = nameof(Working);
    /// <summary>
    /// Sets how much loot one flying piece should stand for, rounded up so that a full batch needs
    /// no more than 12 pieces. A batch of 30 gives (30 + 11) / 12 = 3 per piece, so 10 pieces; a
    /// batch of 12 or fewer gives 1.
    /// </summary>
    private const int PiecesPerBatch = 12;

    private static readonly Vector3 Hopper = new(-0.55f, 1.75f, 0), Chute = new(0.7f, 0.6f, -0.6f);

    /// <summary>
    /// The clip finds its parts by path, so "Body" and "Body/Wheel" must match the names that
    /// AddMachine gives them.
    /// </summary>
    private static readonly StateMachine Machine = new StateMachine()
        .State("Still")
        .State(Working, new TransformClip(0.3f, loops: true)
            .Scale("Body", (0, Vector3.One), (0.5f, new(1.04f, 0.93f, 1.04f)), (1, Vector3.One))
            .Turn("Body/Wheel", (0, Vector3.Zero), (1, new(0, 0, 90))))
        .OnFlag(Working, true, Working, from: "Still")
        .OnFlag(Working, false, "Still", from: Working);

    /// <summary>One loot with the size of a batch.</summary>
    public Dictionary<LootType, int> Takes = [];

    /// <summary>One loot with what a batch pays.</summary>
    public Dictionary<LootType, int> Gives = [];

    /// <summary>It stops for good after this many batches; 0 for never.</summary>
    public int Limit;

    /// <summary>Seconds between two pieces that fly in.</summary>
    public float Delay = 0.08f;

    /// <summary>
    /// Reaches to -2.9 in Z to cover the pad, which is 2 wide around -1.8 and so ends at -2.8.
    /// </summary>
    public override Bounds? Footprint => new Bounds(new(-1.3f, 0, -2.9f), new(1.3f, 0, 0.7f));

    public override void Build(ObjectSite site)
    {
        // Build reads just the first entry of each dictionary: an empty one would make First()
        // throw, and a second entry would go unused.
        site.Expect(Takes.Count == 1 && Gives.Count == 1, "one loot that it takes and one that it gives");
        site.Expect(Delay > 0 && Limit >= 0, "a delay above 0 and no negative limit");
        site.ExpectPrice(Takes);
        site.ExpectPrice(Gives);

        var (root, source, result) = (site.Root, Takes.First(), Gives.First());
        // The way out ends at (1, 0.1, -1.3), where the way to the hero begins. Move both points
        // together, or the two flights no longer join.
        var exchanger = root.Add(new Exchanger
        {
            sourceLootType = source.Key,
            souceValuel = source.Value,
            resultLootType = result.Key,
            resultValuel = result.Value,
            preferDropAmount = (source.Value + PiecesPerBatch - 1) / PiecesPerBatch,
            dropDelay = Delay,
            dropCurve = root.AddArc("Way in", Hopper with { Z = -2 }, Hopper, height: 1.8f),
            dropTime = 0.5f,
            resultCurve = root.AddArc("Way out", Chute, new Vector3(1, 0.1f, -1.3f), height: 1),
            resultTime = 0.35f,
            playerCollectCurve = root.AddArc("Way to the hero", new Vector3(1, 0.1f, -1.3f), default, height: 1.2f),
            playerCollectTime = 0.35f,
            randomRotateOnResult = true,
            collectAsQuestLoot = result.Key.IsKeyItem(),
            limitKey = site.Key,
            hasLimit = Limit > 0,
            limitAmount = Limit,
        });
        AddMachine(site, exchanger);

        var pad = root.AddPad(new Vector3(0, 0, -1.8f), 2, Icons.Of(source.Key), Palette.Teal);
        pad.onEnter.Wire(exchanger, it => it.OnPlayerEnter());
        pad.onExit.Wire(exchanger, it => it.OnPlayerExit());
        exchanger.onLimitReach.Wire(pad.Object, it => it.SetActive(false));
        // AddSign also fills the exchanger's image and text fields, so the call is needed for more
        // than hiding the sign at the limit.
        exchanger.onLimitReach.Wire(AddSign(exchanger), it => it.SetActive(false));

        site.OnLoaded.Wire(exchanger, it => it.LoadLimit());
        site.Raises("exchanged", exchanger.onExchanged);
        if (Limit > 0) site.Reports("done", exchanger.onLimitReach);
        // Without a limit the demand counts a single batch, while the yield is Endless. With Limit
        // 3, 20 taken and 5 given, it asks 60 and yields 15.
        site.Role.Asks[source.Key] = source.Value * Math.Max(1, Limit);
        site.Role.Yields[result.Key] = Limit > 0 ? result.Value * Limit : ObjectRole.Endless;
        site.Role.Repeats = Limit != 1;
    }

    private static void AddMachine(ObjectSite site, Exchanger exchanger)
    {
        var body = site.Root.Adopt(Models.Create("Body", MachineMeshes.Exchanger, shade: 1.2f));
        body.AddModel("Wheel", MachineMeshes.Wheel, new Vector3(-0.5f, 0.62f, -0.6f));
        site.AddObstacle(ObjectPieces.Block(2.2f, 1.2f));

        // Keeps the noise and the steam under one object that starts inactive, so one switch at
        // the start and end of work governs both.
        var work = site.Root.AddChild("Work", new Vector3(0.7f, 1.9f, 0.2f), active: false);
        work.Add(new RepeatedSound { Key = SoundKeys.Machine, Seconds = 0.3f });
        work.AddEffect("Steam", Effects.Steam).Running();

        var motion = site.Root.Add(new Animator { Machine = Machine });
        exchanger.onStartWork.Wire(motion, it => it.Set(Working, true));
        exchanger.onEndWork.Wire(motion, it => it.Set(Working, false));
        exchanger.onStartWork.Wire(work, it => it.SetActive(true));
        exchanger.onEndWork.Wire(work, it => it.SetActive(false));
        exchanger.onExchanged.Wire(exchanger, _ => Sound.Play(SoundKeys.Upgrade, volume: 0.6f));
    }

    private static SceneObject AddSign(Exchanger exchanger)
    {
        var sign = exchanger.Object.AddWorldCanvas("Sign", new Vector3(0, 3.3f, 0.6f));
        var plate = sign.AddImage("Plate", Skin.Pill).Sized(330, 130).On(Anchor.Center);
        plate.Object.Add(new IndicatorObstacle());
        plate.AddIcon("Arrow", Icons.ArrowRight, 60).On(Anchor.Center);
        (exchanger.sourceImage, exchanger.sourceText) = AddSide("Takes", -95);
        (exchanger.resultImage, exchanger.resultText) = AddSide("Gives", 95);
        return sign.Object;

        (Image, Label) AddSide(string name, float x) => (
            plate.AddIcon(name, null, 96).On(Anchor.Center, x, 14),
            plate.AddLabel($"{name} amount", "", TextStyles.Button).Sized(130, 56).On(Anchor.Center, x, -38));
    }
}
