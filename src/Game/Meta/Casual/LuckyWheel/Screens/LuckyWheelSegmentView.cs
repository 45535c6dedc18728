namespace Grimhold.Meta;

/// <summary>A slice of a wheel with its prize. Unturned, its middle points up.</summary>
public sealed class LuckyWheelSegmentView : SceneComponent
{
    [Authored] public Image rewardIcon = null!;
    [Authored] public Label rewardAmount = null!;

    /// <summary>Three discs that fill clockwise from the top, one over the other.</summary>
    [Authored] public Image segmentSliceFill = null!, jackpotBg = null!, highlight = null!;

    /// <summary>The slices of a wheel take these in turn.</summary>
    [Authored] public Color[] sliceColors = [Color.White];

    [Authored] public Transform segmentEndSeparator = null!;
    [Authored] public float highlightDuration = 0.65f;

    /// <summary>Shortens large amounts, as in "1.2K".</summary>
    [Authored] public bool useAmountUnits = true;

    public void SetSizeAndRotation(int index, int totalAmount)
    {
        var width = 360f / totalAmount;
        foreach (var disc in (ReadOnlySpan<Image>)[segmentSliceFill, jackpotBg, highlight])
            (disc.Fill, disc.Transform.LocalEuler) = (1f / totalAmount, new(0, 0, width / 2));

        segmentSliceFill.Color = sliceColors[index % sliceColors.Length];
        segmentEndSeparator.LocalEuler = new(0, 0, -width / 2);
        Transform.LocalEuler = new(0, 0, width * index);
    }

    public void SetReward(RewardData? reward, bool isJackpot)
    {
        jackpotBg.Object.SetActive(isJackpot);
        rewardIcon.Object.SetActive(reward is not null);
        if (reward is null) return;

        rewardIcon.Sprite = reward.GetSpriteForReward();
        rewardAmount.Text = useAmountUnits ? reward.Amount.ReturnWithUnit() : $"{reward.Amount}";
    }

    public async Task DoHighlight()
    {
        highlight.Object.SetActive(true);
        Sound.Play(SoundKeys.Reward);
        await Wait.RealSeconds(highlightDuration, LifeToken);
        highlight.Object.SetActive(false);
    }
}
