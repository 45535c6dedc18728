namespace Grimhold.Economy;

/// <summary>One reward on a card: picture, name and amount, with a streak of light once it has been dealt.</summary>
public class RewardCard : Element
{
    private const float FlashFromY = 500;
    private const float FlashToY = -400;

    [Authored] public Label? _nameTxt;
    [Authored] public Label? _countTxt;
    [Authored] public Image _rewardImage = null!;
    [Authored] public Rect? _flashTransform;

    /// <summary>Hidden until the card lies in its place.</summary>
    [Authored] public SceneObject? _particle;

    [Authored] public SceneObject? _rewardClaimParticle;
    [Authored] public Group CanvasGroup = null!;

    /// <summary>The key of the sound with which it is dealt.</summary>
    [Authored] public string? RevealSound;

    private Sequence? _flashSeq;

    /// <summary>The pitch of <see cref="RevealSound"/>, so that successive cards can play a rising scale.</summary>
    public float RevealPitch { get; set; } = 1;

    /// <param name="bundled">Rewards that come with the main one. The plain card does not show them.</param>
    public virtual void InitializeCard(RewardData rewardData, IRewardable rewardable, RewardData[]? bundled = null)
    {
        var hasName = !string.IsNullOrWhiteSpace(rewardable.RewardCardNameLocKey);
        _nameTxt?.Object.SetActive(hasName);
        if (hasName) _nameTxt?.Text = rewardable.GetRewardCardLocalizedName(rewardData);

        _countTxt?.Text = rewardable.GetRewardCardAmountText(rewardData);
        _rewardImage.Sprite = rewardable.RewardsSprites.RewardCardSprite;
        _particle?.SetActive(false);
    }

    /// <summary>Leaves only frame and picture, for a list that writes its own texts.</summary>
    public virtual void SetStatic()
    {
        _nameTxt?.Object.SetActive(false);
        _countTxt?.Object.SetActive(false);
    }

    public virtual void PlayClaimParticle() => _rewardClaimParticle?.SetActive(true);

    public virtual void OnRevealStarted()
    {
        if (RevealSound is not null) Sound.Play(RevealSound, pitch: RevealPitch);
    }

    /// <param name="delay">Seconds until the light sweeps over the card.</param>
    public virtual void OnRevealCompleted(float delay)
    {
        _particle?.SetActive(true);
        if (_flashTransform is not { } flash) return;

        var light = flash.Get<Image>();
        _flashSeq?.Finish();
        _flashSeq = new Sequence().InRealTime().EndWith(Object)
            .Interval(delay)
            .Call(() =>
            {
                light?.Alpha = 1;
                flash.Position = flash.Position with { Y = FlashFromY };
            })
            .Append(flash.TweenY(FlashToY, 0.8f).SetEase(Ease.Linear));
        if (light is not null) _flashSeq.Join(light.TweenAlpha(0, 1).SetEase(Ease.Linear));
    }
}
