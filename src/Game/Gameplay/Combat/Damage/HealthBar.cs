namespace Grimhold.Gameplay;

/// <summary>The bar over a head. A pale layer trails behind the health, to show the size of a hit.</summary>
public sealed class HealthBar : SceneComponent
{
    /// <summary>The visible part of the bar: a child, shown and hidden as a whole.</summary>
    [Authored] public SceneObject bodyObj = null!;

    [Authored] public Renderer lastFillMeshRend = null!;
    [Authored] public Renderer currFillMeshRend = null!;

    /// <summary>Seconds in which the trailing layer closes the gap.</summary>
    [Authored] public float lastFillNormalizeTime = 0.25f;

    /// <summary>Seconds that the trailing layer waits after a change.</summary>
    [Authored] public float lastFillNormilizeWaitTime = 0.25f;

    /// <summary>Seconds that the bar takes to disappear.</summary>
    [Authored] public float hideTime = 0.3f;

    /// <summary>Its scale while it disappears.</summary>
    [Authored] public Curve hideCurve = Curve.Smooth((0, 1), (0.3f, 1.1f), (1, 0));

    private float _lastFillDiff;
    private float _lastFillUpdateTimer;
    private float _hideTimer;
    private Delay _timedShow;

    public float lastFill { get; private set; } = 1;
    public float currFill { get; private set; } = 1;
    public bool isHiding { get; private set; }

    public void SetNewHealth(float hpNormilized)
    {
        lastFill = currFill;
        currFill = MathF.Min(hpNormilized, 1);
        _lastFillDiff = lastFill - currFill;
        _lastFillUpdateTimer = 0;
        ShowFills();
        Show();
    }

    public void Show()
    {
        _timedShow.Cancel();
        isHiding = false;
        bodyObj.Transform.LocalScale = Vector3.One;
        SetActiveBar(true);
    }

    public void Hide()
    {
        _timedShow.Cancel();
        if (!isHiding) (isHiding, _hideTimer) = (true, 0);
    }

    public void ShowForSeconds(float duration)
    {
        if (!bodyObj.IsActiveSelf)
        {
            lastFill = currFill;
            ShowFills();
        }

        Show();
        _timedShow = After(duration, this, static bar => bar.Hide());
    }

    public void ResetBar()
    {
        (lastFill, currFill, _lastFillDiff) = (1, 1, 0);
        ShowFills();
        SetActiveBar(false);
    }

    public void SetActiveBar(bool value) => bodyObj.SetActive(value);

    protected override void OnUpdate()
    {
        if (!bodyObj.IsActiveSelf) return;

        UpdateLastFill();
        if (isHiding) Shrink();
    }

    private static void SetFillAmount(Renderer meshRend, float fillAmount) =>
        meshRend.Values.SetFloat(BarRenderer.FillAmount, fillAmount);

    private void UpdateLastFill()
    {
        _lastFillUpdateTimer += Time.Delta;
        if (lastFill == currFill || _lastFillUpdateTimer < lastFillNormilizeWaitTime) return;

        var share = lastFillNormalizeTime > 0 ? Time.Delta / lastFillNormalizeTime : 1;
        lastFill = Mathf.MoveTowards(lastFill, currFill, MathF.Abs(_lastFillDiff) * share);
        SetFillAmount(lastFillMeshRend, lastFill);
    }

    private void Shrink()
    {
        _hideTimer += Time.Delta;
        if (_hideTimer >= hideTime) SetActiveBar(false);
        else bodyObj.Transform.LocalScale = new Vector3(hideCurve.Evaluate(_hideTimer / hideTime));
    }

    private void ShowFills()
    {
        SetFillAmount(lastFillMeshRend, lastFill);
        SetFillAmount(currFillMeshRend, currFill);
    }
}
