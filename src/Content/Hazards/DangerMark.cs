namespace Grimhold.Content;

/// <summary>A marked piece of floor that fills up until the moment at which it hurts.</summary>
public sealed class DangerMark : SceneComponent
{
    [Authored] public GroundSector Filling = null!;

    /// <summary>Metres to its edge.</summary>
    [Authored] public float Radius;

    /// <summary>How long a warning takes.</summary>
    [Authored] public float Seconds = 1;

    /// <summary>With a field the mark stays, and shows that field's charge.</summary>
    [Authored] public PeriodicAreaDamage? Field;

    private float _age;

    public void Show() => Show(Seconds);

    public void Show(float seconds)
    {
        (Seconds, _age, Filling.Radius) = (seconds, 0, 0);
        Object.SetActive(true);
    }

    public void ShowAt(Vector3 place)
    {
        Transform.Position = place with { Y = Object.Parent!.Transform.Position.Y };
        Show();
    }

    public void Hide() => Object.SetActive(false);

    protected override void OnUpdate()
    {
        _age += Time.Delta;
        Filling.Radius = Radius * (Field?.Charge ?? Mathf.Clamp01(_age / Seconds));
        if (Field is null && _age >= Seconds) Hide();
    }
}

/// <summary>The red marks on the floor by which every hazard is known.</summary>
internal static class DangerMarks
{
    private const float RimWidth = 0.09f;

    private static readonly Color Red = 0xFF2E2E;

    /// <summary>Paints a circle, or a cone that opens forward.</summary>
    public static void AddDangerArea(this SceneObject owner, float radius, float angle = 360)
    {
        var shape = owner.AddFan(radius, angle, opacity: 0.3f, order: 1);
        shape.InnerOpacity = 0.3f;
        owner.Add(new DangerArea { Shape = shape });
        owner.AddFan(radius, angle, opacity: 1, order: 3).InnerRadius = radius - RimWidth;
    }

    /// <summary>A mark that is hidden until it is shown.</summary>
    public static DangerMark AddWarning(this SceneObject parent, float radius, float seconds, float angle = 360)
    {
        var mark = parent.AddChild("Warning", active: false);
        mark.AddDangerArea(radius, angle);
        var filling = mark.AddFan(radius: 0, angle, opacity: 0.55f, order: 2);
        filling.InnerOpacity = 0.4f;
        return mark.Add(new DangerMark { Filling = filling, Radius = radius, Seconds = seconds });
    }

    private static GroundSector AddFan(this SceneObject owner, float radius, float angle, float opacity, int order) =>
        owner.Add(new GroundSector { Radius = radius, Fill = angle / 360, Color = Red.Faded(opacity), Order = order });
}
