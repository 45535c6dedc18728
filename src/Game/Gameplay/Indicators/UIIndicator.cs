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

    /// <summary>The sine below which two directions count as one, lest an icon flicker between two sides.</summary>
    private const float SameDirection = 0.1f;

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

    /// <summary>As of its last update.</summary>
    private float _distance = float.MaxValue;

    public float alpha => canvasGroup.Alpha;

    /// <summary>Keeps it transparent, because another icon leads to a nearer thing of the same kind.</summary>
    internal bool GivesWay { get; set; }

    /// <summary>In metres, through the doors if the target lies in another room.</summary>
    internal float DistanceToHero =>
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
        _distance = DistanceToHero;
        var isHidden = GivesWay || (indicatorType == IndicatorType.Chest && HasNearerTwin());
        SetPropertyValue(isHidden ? 0 : OpacityAt(_distance, Screen.Height / (float)Screen.Width, dot));
    }

    /// <summary>Chests that the player leaves standing would otherwise fill the ring.</summary>
    private bool HasNearerTwin()
    {
        var siblings = Object.Parent!.Children;
        for (var i = 0; i < siblings.Count; i++)
        {
            if (siblings[i].IsActiveSelf && siblings[i].Get<UIIndicator>() is { HasTarget: true } other
                && other.indicatorType == indicatorType && other._distance < _distance) return true;
        }

        return false;
    }

    private void Place()
    {
        if (Camera.Main is not { } camera || UIIndicatorsController.instance is not { } controller) return;

        _direction = Walk?.First is { } passage
            ? DirectionOf(camera.WorldToScreen(passage.AimFrom(Hero)), from: camera.WorldToScreen(Hero))
            : DirectionOf(camera.WorldToScreen(targetTransform!.Position), from: new Vector3(Screen.Size / 2, 0));
        dot = MathF.Abs(_direction.Y);
        Rect.Position = FreePlace(controller);

        var angle = float.RadiansToDegrees(MathF.Atan2(_direction.Y, _direction.X)) - 90;
        Transform.LocalEuler = new Vector3(0, 0, angle);
        Icon.Transform.LocalEuler = new Vector3(0, 0, -angle);
    }

    // Behind the camera the projection is mirrored in the middle of the screen.
    private static Vector2 DirectionOf(Vector3 screenPoint, Vector3 from)
    {
        var offset = (screenPoint - from).AsVector2();
        return (screenPoint.Z < 0 ? -offset : offset).Normalized();
    }

    /// <summary>Its place on the ring, moved along it until no icon that is drawn later covers it.</summary>
    private Vector2 FreePlace(UIIndicatorsController ring)
    {
        var place = ring.PlaceOnRing(_direction);
        if (CoverAt(place) is not { } cover) return place;

        var isClockwise = Vector2.Cross(cover._direction, _direction) < -SameDirection;
        for (var degrees = 1; degrees < 180 && CoverAt(place) is not null; degrees++)
        {
            var turn = Matrix3x2.CreateRotation(float.DegreesToRadians(isClockwise ? -degrees : degrees));
            place = ring.PlaceOnRing(Vector2.Transform(_direction, turn));
        }

        return place;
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
