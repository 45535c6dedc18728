using System.Diagnostics.CodeAnalysis;

namespace Grimhold.Economy;

/// <summary>Reads rewards from spreadsheet rows of two cells: combined id and amount.</summary>
public static class RewardDataSheetUtilities
{
    /// <summary>Amounts are cut to whole numbers. Returns whether there is at least one reward.</summary>
    public static bool TryParseRewardData(
        this IEnumerable<IReadOnlyList<string>> dataBlock, out List<RewardData> rewards)
    {
        rewards = [.. dataBlock.Select(row => RewardUtil.GetInstanceWith(row[0], Math.Truncate(AmountOf(row))))];
        return rewards.Count > 0;
    }

    /// <summary>A fraction is kept, since dynamic loot takes it as its multiplier.</summary>
    public static bool TryParseRewardData(
        this IReadOnlyList<string> dataRow, [NotNullWhen(true)] out RewardData? reward)
    {
        reward = dataRow.Count > 0 ? RewardUtil.GetInstanceWith(dataRow[0], AmountOf(dataRow)) : null;
        return reward is not null;
    }

    private static double AmountOf(IReadOnlyList<string> row) =>
        row.ElementAtOrDefault(1).TryParseAmount(out var amount) ? (double)amount : 0;
}
