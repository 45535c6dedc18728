namespace UI.GenericPopup;

public interface ITextPopup : IScreen;

/// <summary>Decides the colour of a text flash.</summary>
public enum TextPopupType
{
    Regular,
    Warning,
    Error,
}

/// <summary>Where a text flash comes from.</summary>
public enum TextPopupAnimType
{
    Top,
    Center,
    Bottom,
}

/// <summary>What a text flash says, and for how many seconds.</summary>
public sealed class TextPopupProperties(
    string text,
    float duration,
    TextPopupType popupType = TextPopupType.Regular,
    TextPopupAnimType animType = TextPopupAnimType.Center) : ScreenPropertiesBase
{
    public string Text => text;

    public float Duration => duration;

    public TextPopupType Type => popupType;

    public TextPopupAnimType AnimType => animType;
}

/// <summary>A few words that jump onto the screen and disappear by themselves.</summary>
public sealed class TextPopup : TimedPopup<TextPopupProperties>, ITextPopup
{
    private const float Way = 350;
    private const float ShowDelay = 0.01f;

    [Authored] public Label textField = null!;
    [Authored] internal SerializableDictionary<TextPopupType, Color> _popupTypeMap = new();

    /// <summary>How far above the upper or lower edge the text sets out, in units.</summary>
    [Authored] internal float _padding = 250;

    private Tween? _animation;

    protected override void OnOpening()
    {
        _animation?.Stop();
        textField.Text = Properties.Text;
        textField.Color =
            (_popupTypeMap.TryGetValue(Properties.Type, out var color) ? color : Color.White).WithAlpha(0);

        var halfHeight = Canvas.RootOf(Object)!.Rect.Height / 2;
        var (start, way) = Properties.AnimType switch
        {
            TextPopupAnimType.Top => (_padding + halfHeight, -Way),
            TextPopupAnimType.Bottom => (_padding - halfHeight, Way),
            _ => (0, Way),
        };
        textField.Rect.Position = new Vector2(0, start);
        _animation = new Sequence()
            .Insert(ShowDelay, textField.Rect.TweenY(start + way, 0.15f))
            .Insert(ShowDelay, textField.TweenAlpha(1, 0.1f))
            .InRealTime().AsTransition();
        CloseAfter(Properties.Duration);
    }

    protected override void OnClosing()
    {
        base.OnClosing();
        _animation?.Stop();
        _animation = textField.TweenAlpha(0, 0.15f).InRealTime().AsTransition();
    }
}
