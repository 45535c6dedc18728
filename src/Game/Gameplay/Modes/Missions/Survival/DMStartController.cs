namespace Grimhold.Gameplay;

/// <summary>Counts "3, 2, 1, go" before the timed survival.</summary>
public sealed class DMStartController : SceneService<DMStartController>
{
    /// <summary>The number from which it counts.</summary>
    [Authored] public int startCD;

    [Authored] public Label cdText = null!;

    /// <summary>Plays for each number, and its length is that of a beat.</summary>
    [Authored] public TransformChangeWithTimeAction cdTransformChangeWithTimeAction = null!;

    [Authored] public readonly WiredEvent onBeat = new();
    [Authored] public readonly WiredEvent onStart = new();

    public void StartCD() => Run(Count());

    private IEnumerator<Wait> Count()
    {
        cdText.Object.SetActive(true);
        for (var left = startCD; left >= 0; left--)
        {
            cdText.Text = left > 0 ? $"{left}" : LocaHelper.GetText("l_go").ToUpperInvariant();
            cdTransformChangeWithTimeAction.BeginChangeTransform();
            onBeat.Invoke();
            yield return Wait.Seconds(cdTransformChangeWithTimeAction.scaleChangeTime);
        }

        cdText.Object.SetActive(false);
        onStart.Invoke();
    }
}
