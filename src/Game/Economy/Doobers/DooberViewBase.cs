namespace HelperSystems.DooberSystem;

/// <summary>
/// One flying icon: it pops out beside the start, backs away, dives into its counter and fades there. The flight is
/// computed from its age in real time and uses no tweens, so it makes no garbage and survives a scene load.
/// </summary>
public abstract class DooberViewBase : Element
{
    /// <summary>Seconds between two icons of a flight.</summary>
    private const float Stagger = 0.15f;

    private const float PopSeconds = 0.5f;
    private const float FadeInSeconds = 0.35f;
    private const float LeavesAt = 0.4f;
    private const float LandsAt = 1.5f;
    private const float FadeOutSeconds = 0.5f;
    private const float EndsAt = LandsAt + 0.65f;

    /// <summary>Frame times do not add up exactly: what is due within this many seconds is due now.</summary>
    private const float Tolerance = 1e-4f;

    private const float ScatterFactor = 2.5f;

    private static readonly Vector2 DefaultSize = new(100);

    [Authored] public DooberViewType _dooberViewType;
    [Authored] public Image? _imageComponent;

    /// <summary>Hidden, and plays when it is shown.</summary>
    [Authored] public SceneObject? _finalParticle;

    /// <summary>The least and the most that it strays along each axis, in units of 2.5.</summary>
    [Authored] public Vector2 _dooberRandomRangeX = new(-10, 10);

    /// <summary>The key of the sound of its landing.</summary>
    [Authored] public string? LandingSound;

    private (Vector2 Start, Vector2 Scattered, Vector2 End) _moveVector;
    private Action? _onLanded;
    private Action<DooberViewBase>? _onComplete;
    private int _index;
    private long _startFrame;
    private float _age;
    private bool _hasLanded;

    /// <summary>False while it waits for its turn.</summary>
    public bool IsPlaying { get; private set; }

    public virtual void PlayFinalParticle()
    {
        _finalParticle?.SetActive(false);
        _finalParticle?.SetActive(true);
    }

    public virtual void SetSprite(Sprite? sprite)
    {
        _imageComponent?.Sprite = sprite;
        _imageComponent?.KeepAspect = true;
    }

    public virtual void SetIsPlayingState(bool isPlaying) => IsPlaying = isPlaying;

    /// <param name="index">Its place among the icons of the flight, which leave one after the other.</param>
    public virtual void AnimateDoober(in DooberAnimationParams flight, int index, Action<DooberViewBase> onComplete)
    {
        SetSprite(flight.Sprite);
        Rect.Size = flight.SpriteSize.LengthSquared() < 1e-10f ? DefaultSize : flight.SpriteSize;

        var (start, end) = DooberCollectionView.GetTranslatedScreenPositions(flight);
        _moveVector = (start, start + new Vector2(DrawScatter(), DrawScatter()), end);
        (_onLanded, _onComplete) = (index == 0 ? flight.FirstDooberReceived : null, onComplete);
        (_index, _startFrame, _age, _hasLanded) = (index, Time.Frame, -Stagger * index, false);
        Show(start, scale: 0.5f, alpha: 0);
    }

    /// <summary>Keeps a flight under way in proportion to a screen that has changed its size.</summary>
    public void StretchFlight(Vector2 ratios) => _moveVector =
        (_moveVector.Start * ratios, _moveVector.Scattered * ratios, _moveVector.End * ratios);

    protected override void OnLateUpdate()
    {
        if (_onComplete is null || Time.Frame == _startFrame) return;

        _age += Time.RealDelta;
        if (_age < 0) return;

        if (!IsPlaying) SetIsPlayingState(true);
        if (_age < LandsAt - Tolerance) Fly();
        else Rest();
    }

    protected override void OnDisabled()
    {
        SetIsPlayingState(false);
        _finalParticle?.SetActive(false);
        (_onLanded, _onComplete) = (null, null);
    }

    private void Fly()
    {
        var (start, scattered, end) = _moveVector;
        var popped = Vector2.Lerp(start, scattered, Ease.OutQuad.At(MathF.Min(_age, LeavesAt) / PopSeconds));
        Show(
            Vector2.Lerp(popped, end, Progress(Ease.InBack, LeavesAt, LandsAt - LeavesAt)),
            float.Lerp(0.5f, 1.2f, Progress(Ease.OutBounce, 0, PopSeconds)),
            Progress(Ease.OutQuad, 0, FadeInSeconds));
    }

    private void Rest()
    {
        Show(_moveVector.End, scale: 0.95f, alpha: 1 - Progress(Ease.OutQuad, LandsAt, FadeOutSeconds));
        if (!_hasLanded) Land();
        if (_age >= EndsAt - Tolerance) _onComplete?.Invoke(this);
    }

    private void Land()
    {
        _hasLanded = true;
        PlayFinalParticle();
        if (LandingSound is not null) Sound.Play(LandingSound, pitch: SoundScale.PitchOf(_index));
        _onLanded?.Invoke();
    }

    private void Show(Vector2 pixel, float scale, float alpha)
    {
        Transform.Position = new Vector3(pixel, 0);
        Transform.LocalScale = new Vector3(scale);
        _imageComponent?.Alpha = alpha;
    }

    private float Progress(Ease ease, float from, float seconds) => ease.At(Math.Clamp((_age - from) / seconds, 0, 1));

    private float DrawScatter() =>
        Rng.Looks.Float(_dooberRandomRangeX.X, _dooberRandomRangeX.Y) * ScatterFactor * Canvas.Scale;
}

/// <summary>The icon of all rewards.</summary>
public sealed class SimpleRewardDooberView : DooberViewBase;
