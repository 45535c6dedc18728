namespace Grimhold.Gameplay;

/// <summary>Shows how far away the hero is: 0 to 1 inside a band of distances, a set value once he leaves it.</summary>
public abstract class ValueByPlayerDistance : SceneComponent
{
    /// <summary>Where the distance is measured from; the object itself if not set.</summary>
    [Authored] public Transform? myTargetTransform;

    /// <summary>The band, in metres.</summary>
    [Authored] public MinMaxSlider distanceRange = new();

    /// <summary>What is shown nearer than the band, and farther.</summary>
    [Authored] public MinMaxSlider valueRange = new(0, 1);

    private protected bool outOfDist;

    protected override void OnUpdate()
    {
        if (PlayerController.instance.IfAlive() is not { } hero) return;

        var distance = (myTargetTransform ?? Transform).Position.Distance(hero.Transform.Position);
        var (min, max) = (distanceRange.minVal, distanceRange.maxVal);
        if (distance > min && distance < max) outOfDist = false;
        if (outOfDist) return;

        outOfDist = !distanceRange.ValueIsInRange(distance);
        if (distance > max) Write(valueRange.maxVal);
        else if (distance < min || min == max) Write(valueRange.minVal);
        else Write((distance - min) / (max - min));
    }

    protected abstract void Write(float value);
}

/// <summary>Sets a float property of its object's own material by the hero's distance.</summary>
public sealed class MaterialValueByPlayerDistance : ValueByPlayerDistance
{
    [Authored] public string propertyName = nameof(MaterialValues.Opacity);

    private Material material = null!;

    protected override void OnEnabled() => outOfDist = false;

    protected override void OnStarted() => material = Require<Renderer>().OwnMaterial;

    protected override void Write(float value) => material.SetFloat(propertyName, value);
}

/// <summary>Fades a sprite by the hero's distance.</summary>
public sealed class SpriteAlphaByPlayerDistance : ValueByPlayerDistance
{
    [Authored] public SpriteRenderer targetSpriteRenderer = null!;

    protected override void Write(float value) =>
        targetSpriteRenderer.Color = targetSpriteRenderer.Color.WithAlpha(value);
}
