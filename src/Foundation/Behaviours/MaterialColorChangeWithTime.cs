namespace Grimhold.Foundation;

/// <summary>Changes a colour of its object's own material over time.</summary>
public sealed class MaterialColorChangeWithTime : SceneComponent
{
    /// <summary>The name of the colour in the material.</summary>
    [Authored] public string key = nameof(MaterialValues.Tint);

    [Authored] public bool useCurrentColorAsStartColor;
    [Authored] public Color startColor = Color.White;
    [Authored] public Color endColor = Color.White;

    /// <summary>How long it takes, in seconds of game time.</summary>
    [Authored] public float time = 1;

    [Authored] public Curve curve = Curve.Linear();
    [Authored] public readonly WiredEvent onComplete = new();

    public void BeginColorChange() => Run(Change(Require<Renderer>().OwnMaterial));

    private IEnumerator<Wait> Change(Material material)
    {
        var from = useCurrentColorAsStartColor ? material.GetColor(key) : startColor;
        for (var share = 0f; share <= 1;)
        {
            share += time > 0 ? Time.Delta / time : 1;
            material.SetColor(key, Color.Lerp(from, endColor, Mathf.Clamp01(curve.Evaluate(share))));
            yield return Wait.NextFrame();
        }

        onComplete.Invoke();
    }
}
