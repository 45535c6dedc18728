namespace Grimhold.Economy;

/// <summary>
/// Shows on a loot bar that its loot was left in a grave: the bar shakes and counts down, "-25" rises, icons spill.
/// Times are real seconds, lengths are units.
/// </summary>
public sealed class GraveCurrencyLoss : SceneComponent
{
    private const float VfxSeconds = 1.5f;

    [Authored] public LootBar lootBar = null!;

    /// <summary>The parent of the spilling icons.</summary>
    [Authored] public Rect _parentTransform = null!;

    [Authored] public Rect _bg = null!;
    [Authored] public Label _textAmount = null!;
    [Authored] public Label _lostText = null!;

    /// <summary>A template. Its copy throws the icon of the bar's loot.</summary>
    [Authored] public Effect _currencyVfx = null!;

    [Authored] public float shakeDuration = 1;
    [Authored] public Vector3 shakeStrength = new(0.1f, 0.1f, 0);
    [Authored] public float countdownDuration = 1;
    [Authored] public float fadeInDuration = 0.3f;
    [Authored] public float fadeOutDuration = 0.4f;
    [Authored] public float moveUpDistance = 70;
    [Authored] public float moveUpDelay = 0.35f;
    [Authored] public float vfxStart = 0.5f;

    /// <summary>The minimum duration of the whole animation.</summary>
    [Authored] public float startDelay = 1;

    private Sequence? _seq;

    public void DestroyCurrencyBar(BigInteger lostAmount)
    {
        // Finish the running sequence first, since its end resets the label.
        _seq?.Finish();
        ResetState();
        _lostText.Text = $"-{lostAmount}";
        _lostText.Object.SetActive(true);

        _seq = new Sequence().InRealTime().AsTransition().EndWith(Object).OnComplete(ResetState)
            .Interval(startDelay)
            .Insert(0, _bg.Transform.ShakeScale(shakeStrength, shakeDuration, vibrato: 5, randomness: 0))
            .Insert(0, _lostText.TweenAlpha(1, fadeInDuration))
            .Insert(0, _lostText.Transform.TweenScale(1, fadeInDuration).SetEase(Ease.OutBack))
            .Insert(moveUpDelay, _lostText.Rect.TweenY(moveUpDistance, fadeOutDuration).SetEase(Ease.InOutQuad))
            .Insert(moveUpDelay, _lostText.TweenAlpha(0, fadeOutDuration))
            .Insert(vfxStart, SpillIcons);

        // A short form such as "1.2K" cannot be counted down.
        if (int.TryParse(_textAmount.Text, out var shown))
            _seq.Insert(0, Tween.Count(shown, 0, countdownDuration, value => _textAmount.Text = value.ToString()));
        else
            _textAmount.Text = "0";
    }

    public void ResetState()
    {
        _lostText.Text = $"-{_textAmount.Text}";
        _lostText.Object.SetActive(false);
        _lostText.Alpha = 0;
        _lostText.Transform.LocalScale = Vector3.Zero;
        _lostText.Rect.Position = _lostText.Rect.Position with { Y = 0 };
    }

    // A hidden bar may be given another kind of loot, whose amount must not be counted down.
    protected override void OnDisabled()
    {
        if (_seq is not { IsRunning: true }) return;

        _seq.Stop();
        _bg.Transform.LocalScale = Vector3.One;
        ResetState();
    }

    private void SpillIcons()
    {
        var spill = _currencyVfx.Copy(_parentTransform.Object, active: true);
        var icon = LootController.instance.GetLootDataByType(lootBar.lootType).LootDooberSprite;
        spill.Transform.LocalPosition = Vector3.Zero;
        spill.Emission = spill.Emission with { Sprite = icon };
        spill.Play();
        Tween.Delay(VfxSeconds, spill.Object.Destroy).InRealTime().AsTransition();
    }
}
