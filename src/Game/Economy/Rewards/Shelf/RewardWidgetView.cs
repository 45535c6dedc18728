namespace Grimhold.Economy;

/// <summary>Only active rewards can be claimed.</summary>
public enum RewardDisplayState : byte
{
    DisplayOnly,
    Inactive,
    Active,
    Claimed,
}

/// <summary>One reward as a small picture with its amount.</summary>
public sealed class RewardWidgetView : Element
{
    [Authored] public bool useCountText = true;
    [Authored] public Label? rewardCountTmp;
    [Authored] public Image? rewardImage;

    /// <summary>
    /// The flag is set for the state that the widget begins in, which should be shown without motion.
    /// </summary>
    [Authored] public readonly WiredEvent<(RewardDisplayState State, bool IsInit)> onRewardStateChanged = new();

    public RewardDisplayState DisplayState { get; private set; }

    public void Initialize(Sprite? sprite, string? text, RewardDisplayState state)
    {
        rewardImage?.Sprite = sprite;
        rewardImage?.Object.SetActive(sprite is not null);
        rewardCountTmp?.Object.SetActive(useCountText && !string.IsNullOrWhiteSpace(text));
        rewardCountTmp?.Text = text ?? "";
        SetState(state, isInit: true);
    }

    public void SetState(RewardDisplayState state, bool isInit = false)
    {
        if (!isInit && state == DisplayState) return;

        DisplayState = state;
        onRewardStateChanged.Invoke((state, isInit));
    }
}
