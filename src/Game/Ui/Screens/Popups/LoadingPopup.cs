namespace UI.GenericPopup;

public interface ILoadingPopup : IScreen;

/// <summary>The busy indicator needs no inputs.</summary>
public sealed class LoadingPopupProperties : ScreenPropertiesBase;

/// <summary>Covers the game while something takes its time: a pulsing emblem and animated dots.</summary>
public sealed class LoadingPopup : UIScreen<LoadingPopupProperties>, ILoadingPopup
{
    private const float BreathSeconds = 0.5f;
    private const float FullBreath = 1.1f;

    private static readonly string[] _dots_strings = [" ", " .", " . .", " . . ."];

    /// <summary>On the emblem, across which it sends a glint.</summary>
    [Authored] internal ButtonMaskedFlasher _flasher = null!;

    [Authored] internal Label _dots_text = null!;

    private float _age;

    public override ScreenType ScreenType => ScreenType.Popup;

    protected override void OnOpening() => (_age, _dots_text.Text) = (0, _dots_strings[0]);

    protected override void OnOpened() => _flasher.PlayFlash();

    // Not a tween: the popup often covers a scene load, which stops those.
    protected override void OnUpdate()
    {
        _age += Time.RealDelta;
        var breaths = _age / BreathSeconds;
        var depth = Ease.InOutQuad.At(1 - MathF.Abs(breaths % 2 - 1));
        _flasher.Transform.LocalScale = new Vector3(float.Lerp(1, FullBreath, depth));
        if (breaths >= 1) _dots_text.Text = _dots_strings[((int)breaths - 1) % _dots_strings.Length];
    }

    protected override void OnClosed()
    {
        _flasher.StopFlash();
        _flasher.Transform.LocalScale = Vector3.One;
    }
}
