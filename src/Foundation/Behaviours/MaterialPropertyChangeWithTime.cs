namespace Grimhold.Foundation;

/// <summary>The change of one float property of a material.</summary>
public sealed class MaterialPropertyFloatData
{
    /// <summary>The name of the property in the material.</summary>
    [Authored] public string name = "";

    [Authored] public float startValue;
    [Authored] public float endValue;

    /// <summary>How long it takes, in seconds of game time.</summary>
    [Authored] public float time = 1;

    [Authored] public Curve curve = Curve.Linear();

    public float ValueAt(float seconds) =>
        Mathf.Lerp(startValue, endValue, curve.Evaluate(time > 0 ? seconds / time : 1));
}

/// <summary>Changes float properties of its object's own material over time, each at its own pace.</summary>
public sealed class MaterialPropertyChangeWithTime : SceneComponent
{
    [Authored] public List<MaterialPropertyFloatData> materialPropertyFloatDatas = [];

    /// <summary>Raised in the frame after the last change has ended.</summary>
    [Authored] public readonly WiredEvent onComplete = new();

    public void BeginPropertiesChange()
    {
        if (materialPropertyFloatDatas.Count > 0) Run(Change([.. materialPropertyFloatDatas]));
    }

    public void BeginWithCustomSettings(MaterialPropertyFloatData entry) => Run(Change([entry]));

    public void StopAll() => StopRoutines();

    private IEnumerator<Wait> Change(List<MaterialPropertyFloatData> running)
    {
        var material = Require<Renderer>().OwnMaterial;
        for (var elapsed = 0f; running.Count > 0;)
        {
            elapsed += Time.Delta;
            for (var i = 0; i < running.Count; i++)
            {
                material.SetFloat(running[i].name, running[i].ValueAt(elapsed));
                if (elapsed >= running[i].time) running.RemoveAt(i--);
            }

            yield return Wait.NextFrame();
        }

        onComplete.Invoke();
    }
}
