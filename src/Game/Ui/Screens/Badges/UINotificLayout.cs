namespace Grimhold.Ui;

/// <summary>A column of buttons that folds away, except for those whose badge is lit.</summary>
public sealed class UINotificLayout : SceneComponent
{
    private const float FoldSeconds = 0.3f;

    /// <summary>Seconds of walking after which an open column folds by itself.</summary>
    private const float CloseSeconds = 1.5f;

    [Authored] public Rect AlwaysVisibleLayout = null!;

    /// <summary>The buttons that fold. Its height is animated.</summary>
    [Authored] public Column HidableLayout = null!;

    /// <summary>Follows the free end of the folding part.</summary>
    [Authored] public Rect ToggleButton = null!;

    [Authored] public ToggleableImage? ArrowSprite;
    [Authored] public ToggleableImage? ArrowIcon;

    /// <summary>For a column that hangs from the top of the screen.</summary>
    [Authored] public bool OpensDownwards;

    private float _closeTimer = CloseSeconds;
    private float _laidOutHeight;

    public bool IsOpened { get; private set; }

    public Rect HidableTr => HidableLayout.Rect;

    /// <summary>Moves a button to the part of the column that fits its badge.</summary>
    public void RefreshNotifyPosition(bool hasNotif, Rect tr)
    {
        var group = (hasNotif ? AlwaysVisibleLayout : HidableTr).Object;
        if (tr.Object.Parent == group) return;

        tr.Object.SetParent(group);
        LayOut(isAnimated: false);
    }

    public void OnLayoutClicked()
    {
        (_closeTimer, IsOpened) = (CloseSeconds, !IsOpened);
        LayOut(isAnimated: true);
    }

    protected override void OnStarted() => LayOut(isAnimated: false);

    protected override void OnUpdate()
    {
        // Features show and hide their buttons without telling the column.
        if (OpenHeight() != _laidOutHeight) LayOut(isAnimated: false);
        if (!IsOpened || PlayerController.instance is not { isWalking: true }) return;

        _closeTimer -= Time.Delta;
        if (_closeTimer <= 0) OnLayoutClicked();
    }

    private void LayOut(bool isAnimated)
    {
        _laidOutHeight = OpenHeight();
        HidableTr.Object.SetActive(_laidOutHeight > 0);
        ToggleButton.Object.SetActive(_laidOutHeight > 0);
        ArrowSprite?.Show(IsOpened);
        ArrowIcon?.Show(IsOpened);

        Tween.Stop(this);
        var height = IsOpened ? _laidOutHeight : 0;
        if (isAnimated) Tween.Number(HidableTr.Height, height, FoldSeconds, SetHeight).InRealTime().EndWith(this);
        else SetHeight(height);
    }

    private void SetHeight(float height)
    {
        HidableTr.Height = height;
        ToggleButton.Position = new Vector2(0, (height + ToggleButton.Height / 2) * (OpensDownwards ? -1 : 1));
    }

    private float OpenHeight()
    {
        var (group, height) = (HidableTr.Object, 0f);
        for (var i = 0; i < group.ChildCount; i++)
        {
            if (group.ChildAt(i) is { IsActiveSelf: true } button) height += button.Rect.Height + HidableLayout.Spacing;
        }

        return height;
    }

    /// <summary>A picture on the toggle button, which is invisible while the column is open.</summary>
    public sealed record ToggleableImage(Image Image, Sprite? OpenedSprite, Sprite? ClosedSprite)
    {
        internal void Show(bool isOpened)
        {
            Image.Sprite = isOpened ? OpenedSprite : ClosedSprite;
            Image.Alpha = isOpened ? 0 : 1;
        }
    }
}
