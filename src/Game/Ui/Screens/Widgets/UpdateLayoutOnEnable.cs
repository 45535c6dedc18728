namespace Grimhold.Ui;

/// <summary>Lays its element out again some frames after it is shown.</summary>
public sealed class UpdateLayoutOnEnable : Element
{
    [Authored] public int skipFrames;

    public void UpdateLayout(int frames)
    {
        if (Object.IsActive) Run(RebuildAfter(frames));
    }

    protected override void OnEnabled() => UpdateLayout(skipFrames);

    private IEnumerator<Wait> RebuildAfter(int frames)
    {
        if (frames > 0) yield return Wait.Frames(frames);
        Rect.RebuildNow();
    }
}
