namespace Grimhold.Ui;

/// <summary>What an indicator points at. Each kind has a template with its own picture.</summary>
public enum IndicatorType
{
    Chest = 0,
    WeaponUpgrade = 1,
    HatsUpgrade = 2,
    HelpersUpgrade = 3,
    AdsHelper = 4,
    DeathLootDrop = 5,
    FlyingBox = 6,
    Generic = 7,
    ReviveLoot = 8,
    PowerUpDrink = 9,
    BossAttack = 10,
}

/// <summary>An icon on a ring around the middle of the screen that points to something far from the hero.</summary>
public sealed class UIIndicator : Element
{
    /// <summary>A tall screen shows more above and below the hero than beside him, so icons come later there.</summary>
    private const float VerticalDelay = 1.75f;

    /// <summary>
    /// The sine below which two directions count as one, so that an icon does not flicker between two sides.
    /// </summary>
    private const float SameDirection = 0.1f;

    /// <summary>Degrees by which the other way around an obstacle must be shorter before it changes sides.</summary>
    private const int Loyalty = 16;

    /// <summary>
    /// The share of the screen's height by which an icon leads beyond its middle, even if the doorway lies before it.
    /// </summary>
    private const float LeastLead = 0.1f;

    [Authored] public IndicatorType indicatorType;

    /// <summary>The picture, which stays upright while the rest turns.</summary>
    [Authored] public Image Icon = null!;

    /// <summary>Metres from the hero at which a target is too far to be worth showing.</summary>
    [Authored] public float maxShowDistance = 150;

    /// <summary>Metres from the hero between which the icon of a target beside him fades in.</summary>
    [Authored] public MinMaxSlider fadeDistanceRange = new();

    /// <summary>Canvas units that it keeps between its middle and that of another icon.</summary>
    [Authored] public float spacing;

    public Transform? targetTransform;

    /// <summary>How vertical the direction is, from 0 to 1.</summary>
    private float dot;

    /// <summary>Where its tip points on the screen.</summary>
    private Vector2 _direction;

    /// <summary>
    /// The direction along the ring by which it last stepped aside: 1 counter-clockwise, -1 clockwise.
    /// </summary>
    private int _side = 1;

    public float alpha => canvasGroup.Alpha;

    /// <summary>In metres, through the doors if the target lies in another room.</summary>
    private float DistanceToHero =>
        Walk is { First: not null } walk ? walk.Metres : Vector3.Distance(Hero, targetTransform!.Position);

    private static Vector3 Hero => PlayerController.instance.Transform.Position;

    private Route? Walk => UIIndicatorsController.instance?.Routes?.To(targetTransform!.Position);

    private Group canvasGroup => field ??= Object.GetOrAdd<Group>();

    private bool HasTarget => targetTransform?.Object.IsAlive() is true;

    public void SetActive(bool state)
    {
        Object.SetActive(state);
        if (!state) return;

        SetPropertyValue(0);
        if (HasTarget) Place();
    }

    public void SetSprite(Sprite s) => Icon.Sprite = s;

    /// <summary>Sets the opacity.</summary>
    public void SetPropertyValue(float value) => canvasGroup.Alpha = value;

    /// <param name="aspect">The height of the screen divided by its width.</param>
    /// <param name="vertical">0 for a target beside the middle of the screen, 1 for one above or below it.</param>
    internal float OpacityAt(float distance, float aspect, float vertical)
    {
        var band = fadeDistanceRange.maxVal - fadeDistanceRange.minVal;
        if (distance >= maxShowDistance || band == 0) return 0;

        var start = fadeDistanceRange.minVal + band * aspect * vertical * VerticalDelay;
        return Math.Clamp((distance - start) / band, 0, 1);
    }

    protected override void OnLateUpdate()
    {
        if (!WorldsController.IsInitialized || WorldsController.instance.currentWorld is null || !HasTarget) return;

        Place();
        SetPropertyValue(OpacityAt(DistanceToHero, Screen.Height / (float)Screen.Width, dot));
    }

    private void Place()
    {
        if (Camera.Main is not { } camera || UIIndicatorsController.instance is not { } controller) return;

        _direction = Walk?.First is { } passage
            ? WayThrough(passage, controller, camera)
            : DirectionOf(camera.WorldToScreen(targetTransform!.Position), from: Screen.Size / 2);
        dot = MathF.Abs(_direction.Y);
        Rect.Position = FreePlace(controller, camera);

        var angle = float.RadiansToDegrees(MathF.Atan2(_direction.Y, _direction.X)) - 90;
        Transform.LocalEuler = new Vector3(0, 0, angle);
        Icon.Transform.LocalEuler = new Vector3(0, 0, -angle);
    }

    // The hero can be far from the middle of the screen. What counts is where his way would leave it.
    private static Vector2 WayThrough(Passage passage, UIIndicatorsController controller, Camera camera)
    {
        var place = passage.AimFrom(Hero);
        var aim = camera.WorldToScreen(place);
        if (aim.Z > 0 && controller.IsInPicture(aim.AsVector2()))
        {
            var onwards = DirectionOf(camera.WorldToScreen(place + passage.Onwards), from: aim.AsVector2());
            var offset = aim.AsVector2() - Screen.Size / 2;
            var lead = Screen.Height * LeastLead - Vector2.Dot(offset, onwards);
            return (offset + onwards * MathF.Max(lead, 0)).Normalized();
        }

        var hero = camera.WorldToScreen(Hero).AsVector2();
        return controller.WayOut(hero, DirectionOf(aim, from: hero));
    }

    // Behind the camera the projection is mirrored in the middle of the screen.
    private static Vector2 DirectionOf(Vector3 screenPoint, Vector2 from)
    {
        var offset = screenPoint.AsVector2() - from;
        return (screenPoint.Z < 0 ? -offset : offset).Normalized();
    }

    /// <summary>Its place on the ring, moved along it clear of obstacles and of icons that are drawn later.</summary>
    private Vector2 FreePlace(UIIndicatorsController ring, Camera camera)
    {
        var place = ring.PlaceOnRing(_direction);
        if (IsFree(place)) return place;
        if (CoverAt(place) is { } cover) _side = Vector2.Cross(cover._direction, _direction) < -SameDirection ? -1 : 1;

        for (var degrees = 1; degrees < 180; degrees++)
        {
            var aside = TurnedBy(_side * degrees);
            if (IsFree(aside)) return aside;
            if (degrees <= Loyalty) continue;

            aside = TurnedBy(_side * (Loyalty - degrees));
            if (!IsFree(aside)) continue;

            _side = -_side;
            return aside;
        }

        return place;

        bool IsFree(Vector2 spot) => CoverAt(spot) is null && !ring.IsObstructed(spot, camera);

        Vector2 TurnedBy(float degrees) =>
            ring.PlaceOnRing(Vector2.Transform(_direction, Matrix3x2.CreateRotation(float.DegreesToRadians(degrees))));
    }

    private UIIndicator? CoverAt(Vector2 place)
    {
        var siblings = Object.Parent!.Children;
        for (var i = Object.SiblingIndex + 1; i < siblings.Count; i++)
        {
            if (siblings[i].IsActiveSelf && siblings[i].Get<UIIndicator>() is { alpha: > 0 } other
                && Vector2.Distance(other.Rect.Position, place) < spacing) return other;
        }

        return null;
    }
}
