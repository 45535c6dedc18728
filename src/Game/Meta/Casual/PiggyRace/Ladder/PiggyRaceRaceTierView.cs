namespace Grimhold.Meta;

/// <summary>One tier of the ladder: a track along which the markers run.</summary>
public sealed class PiggyRaceRaceTierView : SceneComponent
{
    private const float GlowSeconds = 0.25f;

    /// <summary>The top row shows the last one, each row below it the one before.</summary>
    [Authored] public SceneObject[] tierBadges = [];

    [Authored] public Label tierLabel = null!;
    [Authored] public Label? tierThresholdLabel;

    /// <summary>Glows while the player is in this tier.</summary>
    [Authored] public Image? currentPlayerTier;

    [Authored] public Transform startPosTarget = null!, endPosTarget = null!;
    [Authored] public PiggyRaceTierRewardView? rewardPrefab;

    private Tween? _tierGlowSeq;

    /// <param name="bestTierOffset">0 for the top row, -1 for the one below, and so on.</param>
    public void SetUp(int tier, int tierThreshold, int bestTierOffset)
    {
        tierLabel.SetNumber(tier);
        tierThresholdLabel?.SetNumber(tierThreshold);

        var badge = bestTierOffset + tierBadges.Length - 1;
        if (badge < 0 || badge >= tierBadges.Length) badge = 0;
        for (var i = 0; i < tierBadges.Length; i++) tierBadges[i].SetActive(i == badge);
        Object.SetActive(true);
    }

    public Vector3 GetProgressPosition(float lerp01) =>
        Vector3.Lerp(startPosTarget.Position, endPosTarget.Position, Mathf.Clamp01(lerp01));

    public void SetCurrent(bool value)
    {
        if (currentPlayerTier is not { } glow) return;

        _tierGlowSeq?.Stop();
        if (value) glow.Object.SetActive(true);
        glow.SetAlpha(value ? 0 : 1);
        _tierGlowSeq = glow.TweenAlpha(value ? 1 : 0, GlowSeconds).SetEase(value ? Ease.OutQuad : Ease.InQuad)
            .InRealTime().OnComplete(() => glow.Object.SetActive(value));
    }

    public void ShowReward(int rewardValue) =>
        rewardPrefab?.Copy(rewardPrefab.Object.Parent, active: true).Play(rewardValue);
}
