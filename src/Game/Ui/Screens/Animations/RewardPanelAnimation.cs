namespace Grimhold.Ui;

/// <summary>The unlocking, the claim and the refusal of one panel of rewards, in real time.</summary>
public sealed class RewardPanelAnimation : SceneComponent
{
    [Authored] public SceneObject _claimButton = null!;
    [Authored] public SceneObject _checkMark = null!;

    /// <summary>The panel in its list. A claim takes its height to 0, so that the next ones move up.</summary>
    [Authored] public Rect _parentRTrans = null!;

    [Authored] public Group _parentCG = null!;

    /// <summary>Marks the panel whose turn it is.</summary>
    [Authored] public Group _activePlateCG = null!;

    [Authored] public SceneObject _lock = null!;
    [Authored] public Effect? _lockVfx;

    /// <summary>Its children are the rewards. Those with a <see cref="RewardVfx"/> show its effects.</summary>
    [Authored] public Rect _rewardsParent = null!;

    [Authored] public float plateMoveDuration = 0.4f;
    [Authored] public float activePlateStart = 0.1f;

    /// <summary>What shakes when a purchase is refused.</summary>
    [Authored] public Transform _shakeobject = null!;

    [Authored] public float duration = 0.8f;
    [Authored] public float strenght = 0.2f;
    [Authored] public int vibrato = 5;
    [Authored] public float elasticity = 0.3f;

    private Sequence? _introSeq;
    private Sequence? _claimSeq;

    public void PlayRewardIntro(bool isInstant = false)
    {
        _introSeq?.Finish();
        _activePlateCG.Object.SetActive(false);
        _activePlateCG.Alpha = 0;
        _lock.SetActive(true);

        _introSeq = NewSequence()
            .Insert(activePlateStart, () => _activePlateCG.Object.SetActive(true))
            .Insert(activePlateStart, _activePlateCG.TweenAlpha(1, 0.5f))
            .Insert(activePlateStart + 0.2f, OpenLock);
        foreach (var reward in GetRewards()) _introSeq.Insert(0.3f, () => reward.Get<RewardVfx>()?.getActiveVfx());

        if (isInstant) _introSeq.Finish(steps: true);
    }

    /// <summary>Ticks the panel off and folds it away. A cancellation jumps to the end, and is not thrown.</summary>
    public async Task RewardClaim(CancellationToken token = default)
    {
        _claimSeq?.Finish();
        var claim = _claimSeq = NewSequence();
        TickOff(claim);
        foreach (var reward in GetRewards()) Lift(reward, claim);
        FoldAway(claim);

        using var cancellation = token.Register(() => claim.Finish());
        await claim;
    }

    public void PlayLockShake() => _shakeobject.PunchAnew(strenght, duration, vibrato, elasticity).InRealTime();

    private void OpenLock()
    {
        _lock.SetActive(false);
        _lockVfx?.Play();
    }

    private void TickOff(Sequence claim)
    {
        _claimButton.SetActive(true);
        _checkMark.SetActive(false);
        _checkMark.Transform.LocalScale = new Vector3(2);

        claim.Insert(0.25f, _claimButton.Transform.TweenScale(0, 0.2f).SetEase(Ease.InQuad))
            .Call(() => _claimButton.SetActive(false))
            .Call(() => _checkMark.SetActive(true))
            .Insert(0.4f, _checkMark.Transform.TweenScale(1, 0.3f).SetEase(Ease.OutBack));
        if (_checkMark.Get<Group>() is not { } group) return;

        group.Alpha = 0;
        claim.Insert(0.4f, group.TweenAlpha(1, 0.3f));
    }

    private static void Lift(SceneObject reward, Sequence claim)
    {
        reward.Get<RewardVfx>()?.getClaimVfx();
        claim.Insert(0.3f, reward.Transform.TweenScale(1.2f, 0.5f).SetEase(Ease.InBack))
            .Insert(0.3f, Haptics.Medium)
            .Insert(0.4f, reward.Transform.TweenLocalY(130, 0.5f).SetEase(Ease.OutSine));
    }

    private void FoldAway(Sequence claim)
    {
        _parentCG.Alpha = 1;
        claim.Insert(1, Transform.TweenScale(0, 0.4f).SetEase(Ease.InQuad))
            .Insert(1, _parentCG.TweenAlpha(0, 0.4f).SetEase(Ease.InQuad))
            .Insert(1.2f, _parentRTrans.TweenSize(new(_parentRTrans.Width, 0), plateMoveDuration).SetEase(Ease.InQuad));
    }

    private List<SceneObject> GetRewards() => [.. _rewardsParent.Object.Children];

    private Sequence NewSequence() => new Sequence().InRealTime().AsTransition().EndWith(Object);
}

/// <summary>The effects of one reward of a panel. Each stays on until it is switched off.</summary>
public sealed class RewardVfx : SceneComponent
{
    [Authored] public SceneObject? activeVfx;
    [Authored] public SceneObject? claimVfx;

    public void getActiveVfx() => activeVfx?.SetActive(true);

    public void getClaimVfx() => claimVfx?.SetActive(true);

    public void disableActiveVfx() => activeVfx?.SetActive(false);

    public void disableClaimVfx() => claimVfx?.SetActive(false);
}
