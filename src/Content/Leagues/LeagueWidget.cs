/*
 * Builds the leagues button and the parts that move when stars are earned: flying stars, a
 * counter, the gained amount and the plates that name the task. AddTo puts them together and
 * passes them to LeaguesButton, LeagueInfoPlateUI and LeaguesUIHandler, which run them. CanvasMain
 * must already be in the scene, since it takes the button's entry and carries the plates.
 */
namespace Grimhold.Content;

/// <summary>The leagues button of the heads-up display, with all that moves when stars are earned.</summary>
public static class LeagueWidget
{
    /// <summary>
    /// White, so that the colour set on the face shows unmixed. The same sprite and a white tint
    /// serve the disabled state, which thus keeps the league's colour.
    /// </summary>
    private static readonly Sprite WhiteFace = Skin.RoundButton(Color.White);

    public static void AddTo(Scene scene)
    {
        var entry = scene.AddToHud(HudSlot.Leagues);
        // The entry starts switched off and nothing in this class switches it on. CanvasMain gets
        // it below as _leaguesButton.
        entry.Object.SetActive(false);

        // A canvas of its own lets it come out over open screens.
        var widget = entry.Put("Widget", new Canvas { Order = CanvasOrders.Main + 1 }).Sized(HudLayout.ButtonSize);
        var button = widget.AddRoundButton("Leagues", Icons.Trophy, size: HudLayout.ButtonSize);
        button.Icon.Rect.Between(new Vector2(0.13f, 0.18f), new Vector2(0.87f, 0.92f));
        (button.Face.Sprite, button.Face.DisabledSprite, button.DisabledTint) = (WhiteFace, WhiteFace, Color.White);
        button.Face.Color = Palette.Sky;

        // WidgetSlide knows two sort orders: the widget's usual one, just above the main canvas,
        // and that of the flying loot for the time when it has to lie on top.
        var leaguesButton = entry.Add(new LeaguesButton
        {
            _button = button,
            _starParticleAnimation = AddStars(widget, button),
            _widgetSlide = entry.Add(new WidgetSlide
            {
                widget = widget.Rect,
                _canvas = widget,
                _topSortOrder = CanvasOrders.FlyingLoot,
                _defaultSortOrder = widget.Order,
            }),
        });
        entry.Add(new LeagueWidgetColorChanger { _uiGradient = button.Face, _emblem = button.Icon });

        var hud = scene.Find<CanvasMain>()!;
        hud._leaguesButton = entry;
        AddPlates(entry, hud.Rect.AddElement("Star plates").On(Anchor.Top, 0, -260));
        // The handler gets an object of its own, outside the entry, which is still inactive at
        // this point.
        scene.Add(nameof(LeaguesUIHandler)).Add(new LeaguesUIHandler { _leaguesButton = leaguesButton });
    }

    private static StarParticleAnimation AddStars(Canvas widget, IconButton button)
    {
        // The counter is hidden and the gain label has an alpha of 0, so neither shows until the
        // animation needs it.
        var counter = widget.AddSmallCounter("Counter", Icons.Star, 200, 64, "0").On(Anchor.Right, 108, 4).Hidden();

        var gain = widget.AddLabel("Gain", "", TextStyles.Amount with { Color = Palette.Gold })
            .Sized(140, 60).On(Anchor.Bottom, 0, -24);
        // The attractor sits on the button, where the stars are to end, and a coin sounds for each
        // arrival that it reports.
        var attractor = button.Object.Add(new Attractor());
        attractor.OnArrived.Wire(button, _ => Sound.Play(SoundKeys.Coin));

        return widget.Object.Add(new StarParticleAnimation
        {
            _stars = widget.Rect.AddEffect("Stars", Effects.FlyingIcons(Icons.Star)),
            _psAttractor = attractor,
            _psFeedback = widget.Rect.AddEffect("Feedback", Effects.ScreenBurst),
            _counter = counter.Object,
            _counterText = counter.Label,
            _numberOfStars = gain,
            _numberOfStarsCG = gain.Object.Add(new Group { Alpha = 0 }),
        });
    }

    private static void AddPlates(Rect entry, Rect parent)
    {
        var plate = parent.AddImage("Plate", Skin.Pill).Sized(640, 96).Object.Add(new LeagueInfoPlateHelper()).Hidden();
        plate.taskIcon = plate.AddIcon("Icon", null, 92).On(Anchor.Left, 52, 2);
        // The right inset of 160 is what the stars label takes up: 72 wide, starting 88 from the
        // edge.
        plate.taskText = plate.AddLabel("Task", "", TextStyles.Caption, Anchor.Left).Stretch(108, 8, 160, 10);
        plate.taskNumberOfStars =
            plate.AddLabel("Stars", "", TextStyles.Amount, Anchor.Right).AlongRight(72, 88, ends: 12);
        plate.AddIcon("Star", Icons.Star, 66).On(Anchor.Right, -52, 2);
        // This component sits on the button's entry, while the plate hangs under the main canvas,
        // so the plates are not bound to the widget's place or size.
        entry.Add(new LeagueInfoPlateUI { infoPlate = plate, plateParent = parent, starTasksData = LeagueLooks.Tasks });
    }
}
