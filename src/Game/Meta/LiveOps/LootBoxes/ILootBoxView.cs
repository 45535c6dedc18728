namespace Grimhold.Meta;

/// <summary>The screen on which a loot box is opened. It grants what is inside.</summary>
public interface ILootBoxView : IScreen;

/// <summary>A box to open. The defaults are those of a box that comes as a reward.</summary>
public sealed class LootBoxViewProperties : ScreenPropertiesBase
{
    public LootBoxViewProperties(
        LootBoxReward lootBox, AnalyticsPlacement placement, AdsPlacementType adsPlacementType = default,
        Action? onClosed = null, Action? onRewardClaimAnimationsAreDone = null, Action? onRewardsSaved = null,
        bool useHeader = true, bool useOnlyGuaranteedRewards = false)
    {
        (LootBox, Placement, AdsPlacementType) = (lootBox, placement, adsPlacementType);
        (OnClosed, OnRewardsSaved) = (onClosed, onRewardsSaved);
        OnRewardClaimAnimationsAreDone = onRewardClaimAnimationsAreDone;
        (UseHeader, UseOnlyGuaranteedRewards) = (useHeader, useOnlyGuaranteedRewards);
    }

    public LootBoxReward LootBox { get; }

    /// <summary>Always added to what is drawn.</summary>
    public RewardData[]? GuaranteedRewards { get; init; }

    public AnalyticsPlacement Placement { get; }

    /// <summary>Of the button that opens the box for a video.</summary>
    public AdsPlacementType AdsPlacementType { get; }

    public Action? OnRewardClaimAnimationsAreDone { get; }

    public Action? OnRewardsSaved { get; }

    /// <summary>Only a video opens the box.</summary>
    public bool RewardedOnly { get; init; }

    /// <summary>Nothing is drawn.</summary>
    public bool UseOnlyGuaranteedRewards { get; }

    /// <summary>Shows the header of a box that was earned with a video.</summary>
    public bool UseHeader { get; }
}
