namespace Grimhold.Meta;

/// <summary>A participant's marker on the ladder. It moves in real time, one tier after the other.</summary>
public sealed class PiggyRaceRaceUserView : SceneComponent
{
    private const float RestBeforeSegment = 0.5f;
    private const float SecondsPerTier = 0.5f;

    /// <summary>The first and the last segment take longer, since they speed up or slow down.</summary>
    private const float EasedStretch = 1.5f;

    [Authored] public Label? positionLabel;
    [Authored] public Rect offsetContainer = null!;
    [Authored] public Image _avatar = null!;

    /// <summary>Restarted at each tier that the marker completes. Only the player's has one.</summary>
    [Authored] public SceneObject? _tierUpVfx;

    /// <summary>The shift for each better participant on the same spot.</summary>
    [Authored] public Vector2 stackOffset;

    [Authored] public SceneObject[] noStackVisibleOnly = [];
    [Authored] public int maxStack = 1;

    private Routine? progressRoutine;
    private Tween? progressTween;

    /// <summary>The index of its tier, plus the share of that tier which is done.</summary>
    public float TierProgress { get; set; }

    public UserProfileData? Data { get; private set; }

    public bool IsMoving => progressRoutine is { IsRunning: true };

    public void Show(UserProfileData profile)
    {
        Data = profile;
        if (profile.PictureId != "") _avatar.Sprite = BotAvatarsUtil.GetAvatarSpriteById(profile.PictureId);
        Object.SetActive(true);
    }

    /// <param name="stack">How many better participants stand on the same spot.</param>
    public void SetStack(int stack)
    {
        offsetContainer.Position = stackOffset * Math.Min(stack, maxStack - 1);
        foreach (var detail in noStackVisibleOnly) detail.SetActive(stack == 0);
    }

    /// <summary>Does nothing while the marker is hidden.</summary>
    /// <param name="onTierUp">Called with the tier that has been completed.</param>
    public void TweenProgress(
        float target, Action<PiggyRaceRaceUserView> onUpdate, Action<PiggyRaceRaceUserView, int> onTierUp)
    {
        if (Object.IsActive) progressRoutine = Run(ChangeProgress(target, onUpdate, onTierUp));
    }

    public void Stop()
    {
        progressTween?.Stop();
        progressRoutine?.Stop();
    }

    protected override void OnDisabled()
    {
        _tierUpVfx?.SetActive(false);
        Stop();
    }

    private IEnumerator<Wait> ChangeProgress(
        float target, Action<PiggyRaceRaceUserView> onUpdate, Action<PiggyRaceRaceUserView, int> onTierUp)
    {
        var was = TierProgress;
        for (var segment = 1; was + segment < target + 1; segment++)
        {
            var (isLast, tier) = (was + segment >= target, (int)TierProgress);
            var end = isLast ? target : MathF.Floor(was + segment);
            var ease = segment == 1 ? Ease.InQuad : isLast ? Ease.OutQuad : Ease.Linear;
            var seconds = (end - TierProgress) * SecondsPerTier * (ease == Ease.Linear ? 1 : EasedStretch);

            progressTween = Tween.Number(TierProgress, end, seconds, MoveTo)
                .SetEase(ease).SetDelay(RestBeforeSegment).InRealTime().EndWith(Object);
            while (progressTween.IsRunning) yield return Wait.NextFrame();

            MoveTo(end);
            if (tier == (int)end) continue;

            onTierUp(this, tier);
            _tierUpVfx?.SetActive(false);
            _tierUpVfx?.SetActive(true);
        }

        void MoveTo(float progress)
        {
            TierProgress = progress;
            onUpdate(this);
        }
    }
}
