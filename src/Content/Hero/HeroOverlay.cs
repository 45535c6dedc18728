/*
 * Builds the hero's part of the screen and wires it to the components on his object. Add creates
 * one canvas that takes no input and passes it to a method for each part; these connect to his
 * health, fever and respawn events, after which the parts run by themselves. The touch area is
 * separate and has its own canvas. Add needs a UIManager in the scene and a hero who already has
 * those components.
 */
namespace Grimhold.Content;

/// <summary>What the hero puts on the screen: joystick, fever bar, red edge, death banner, flash.</summary>
internal static class HeroOverlay
{
    private const float StickSize = 320;
    private const float KnobSize = 160;

    /// <summary>
    /// "Shout" has scale 0 in "Rest", so the word shows only during a burst. Clip keys are shares
    /// of the length: in 1.5 seconds the word peaks at 0.15, holds full size from 0.3 to 1.275 and
    /// is gone at the end.
    /// </summary>
    private static readonly StateMachine FeverMachine = new StateMachine()
        .State("Rest", new TransformClip(1).Scale("Shout", (0, 0), (1, 0)))
        .State(
            "Burst",
            new TransformClip(1.5f)
                .Scale("", (0, 1), (0.08f, 1.3f), (0.25f, 1), (1, 1))
                .Scale("Shout", (0, 0), (0.1f, 1.25f), (0.2f, 1), (0.85f, 1), (1, 0)),
            then: "Rest")
        .OnTrigger("Activate", "Burst", fade: 0);

    /// <summary>
    /// The overlay's canvas takes no input, so touches need this canvas of their own. The image is
    /// clear but covers the whole screen.
    /// </summary>
    public static void AddTouchArea(Scene scene) => scene.AddScreenCanvas("Touch area", CanvasOrders.TouchArea)
        .Put("Area", new Image { Color = Color.Clear }).Stretch().Object.Add(new BGRaycaster());

    public static void Add(Scene scene, SceneObject hero)
    {
        var overlay = scene.Add("Hero overlay");
        var canvas = overlay.Add(new Canvas { Order = CanvasOrders.Fight, TakesInput = false });

        AddRedEdge(canvas, hero);
        scene.Find<UI.Legacy.UIManager>()!._canvasFever = AddFeverBar(canvas, hero.Require<PlayerFeverController>());
        AddHint(canvas);
        AddJoystick(canvas);
        AddDeathPanel(canvas, scene, hero);

        // The group starts at alpha 0, so the full-screen image stays unseen until the flasher
        // raises it.
        var flash = canvas.AddImage("Flash", null).Stretch().Object;
        flash.Add(new CameraFlasher { overlay = flash.Add(new Group { Alpha = 0 }) });
    }

    private static void AddRedEdge(Canvas canvas, SceneObject hero)
    {
        var edge = canvas.Put("Red edge", new RimGlow { Color = Color.Of(0xF01E2C, 0) }).Stretch();
        var jolt = edge.Object.Add(new CameraImpulse { Strength = 0.16f, Duration = 0.25f });
        // One call to OnHurt has both the red edge and the camera's jolt at hand, so a single wire
        // from the health is enough.
        var feedback = edge.Object.Add(new HurtFeedback { RedEdge = edge, Jolt = jolt });
        hero.Require<PlayerHealth>().onHurt.Wire(feedback, f => f.OnHurt());
    }

    private static SceneObject AddFeverBar(Canvas canvas, PlayerFeverController fever)
    {
        var bar = canvas.AddBar("Fever", Palette.Orange, fill: 0, height: 44).Sized(400, 44).On(Anchor.Bottom, 16, 84);
        bar.Object.Add<UIAdjustByBottomSafeArea>();
        bar.AddIcon("Flame", Icons.Flame, 92).On(Anchor.Left, -8, 8);
        bar.AddLabel("Shout", "hero_fever", TextStyles.Banner).Sized(640, 130).On(Anchor.Top, -16, 90)
            .Object.Add(new IndicatorObstacle());

        // The fever controller moves the bar through these two arrays; nothing here updates the
        // fill. The assignment replaces what the arrays held, so a second bar would have to be
        // added to them.
        fever.fillImages = [bar.Filling];
        fever.feverAnims = [bar.Object.Add(new Animator { Machine = FeverMachine })];
        fever.onFeverSwitched.Wire(bar, (_, isOn) =>
        {
            // The event also reports the end of a fever, which has to stay silent.
            if (isOn) Sound.Play(SoundKeys.Fever);
        });
        return bar.Object;
    }

    private static void AddHint(Canvas canvas)
    {
        var (stick, knob) = AddStick(canvas, "Steering hint");
        stick.On(Anchor.Bottom, 0, 330);
        knob.AddIcon("Hand", Icons.Hand, 190).On(Anchor.Center, 28, -84);
        // Reach is (320 - 160) / 2 = 80, the way the knob can go from the centre before its edge
        // meets the stick's. The group's alpha of 0 keeps the hint unseen at first.
        stick.Add(new SteeringHint
        {
            Group = stick.Add(new Group { Alpha = 0 }),
            Knob = knob,
            Reach = (StickSize - KnobSize) / 2,
        });
    }

    private static void AddJoystick(Canvas canvas)
    {
        var area = canvas.Rect.AddElement("Joystick area").Stretch();
        var (stick, knob) = AddStick(area, "Joystick");

        // A trembling finger does not move the hero, and well before the rim he runs at full speed.
        var response = Curve.Lines((0, 0), (0.08f, 0), (0.2f, 0.4f), (0.65f, 1), (1, 1));
        // Values between the points lie on straight lines: a push of 0.14 gives 0.2, and one of
        // 0.425 gives 0.7.
        stick.Add(new VJHandler { joystick = knob, parent = area, animationCurve = response });
    }

    /// <summary>
    /// The hint and the real joystick both come from here, so they look alike. The knob is a child
    /// of the stick and moves along when a caller places the stick elsewhere.
    /// </summary>
    private static (Rect Stick, Rect Knob) AddStick(SceneComponent parent, string name)
    {
        var stick = parent.AddImage(name, Skin.Joystick).Sized(StickSize).On(Anchor.Center);
        return (stick.Rect, stick.AddImage("Knob", Skin.JoystickKnob).Sized(KnobSize).On(Anchor.Center).Rect);
    }

    private static void AddDeathPanel(Canvas canvas, Scene scene, SceneObject hero)
    {
        var panel = canvas.AddImage("Death", null, Palette.Dusk.Faded(0.4f)).Stretch().Hidden();
        var banner = panel.Rect.AddElement("Banner").Sized(1000, 420).On(Anchor.Center, 0, 380);
        banner.Add(new PopIn { From = 1.6f });
        banner.AddImage("Plate", Skin.Plate, Palette.Night.WithAlpha(0.85f)).Stretch(-24, 150, -24, -30);
        banner.AddIcon("Skull", Icons.Skull, 200).At(Anchor.Top);
        banner.AddLabel("Title", "hero_knocked_out", TextStyles.Banner).AlongBottom(130, 80);
        var note = banner.AddLabel("Note", "", TextStyles.Amount).AlongBottom(70);

        // The body belongs to the scene and not to the hero, so it can stay where he fell while he
        // is moved. The spirit below is his child and goes with him. Both start inactive.
        var fallen = scene.Add(Bodies.Hero());
        fallen.Name = "Fallen hero";
        fallen.SetActive(false);

        var spirit = hero.AddChild("Spirit", new Vector3(0, 1.6f, 0), active: false);
        spirit.Add(new Billboard { Sprite = Specks.Dot, Size = new(1.6f), Color = Palette.Cream, OnTop = true });
        spirit.AddChild("Heart")
            .Add(new Billboard { Sprite = Icons.Heart, Size = new(0.75f), OnTop = true, Order = 1 });
        spirit.Add(new Trail { Seconds = 0.3f, Width = 0.5f, Color = Palette.Cream.Faded(0.7f) });

        // The component sits on the canvas object, because the panel itself starts hidden.
        var death = canvas.Object.Add(new DeathPanel
        {
            Panel = panel.Object.Add(new Group()),
            Banner = banner.Object,
            FallenBody = fallen.Require<Animator>(),
            Spirit = spirit,
            Note = note,
            Jolt = canvas.Object.Add(new CameraImpulse { Strength = 0.4f, Duration = 0.5f }),
        });
        // Showing hangs on his health and hiding on the respawner, so the panel stays up from the
        // death until the respawn is reported.
        hero.Require<PlayerHealth>().onDie.Wire(death, d => d.Show());
        hero.Require<PlayerRespawner>().onRespawn.Wire(death, d => d.Hide());
    }
}
