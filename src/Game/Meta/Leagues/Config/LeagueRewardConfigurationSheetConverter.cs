namespace Grimhold.Meta;

/// <summary>
/// For designers: reads a sheet of league index, combined id and amount. A row without an index continues the league of
/// the row above.
/// </summary>
public sealed class LeagueRewardConfigurationSheetConverter : RawSheetConverter
{
    public static LeagueRewardConfiguration Convert(IReadOnlyList<IReadOnlyList<string>> sheet)
    {
        var groups = new List<(uint League, List<RewardData> Rewards)>();
        foreach (var row in sheet.Skip(1))
        {
            if (uint.TryParse(row.ElementAtOrDefault(0), out var league)
                && (groups is [] || groups[^1].League != league))
                groups.Add((league, []));

            if (groups is [.., var open] && row is [_, not "", ..] && row.Skip(1).ToList().TryParseRewardData(out var reward))
                open.Rewards.Add(reward);
        }

        return new LeagueRewardConfiguration(groups.Select(group =>
            new LeagueRewardConfigurationData { LeaguesIndex = group.League, Rewards = group.Rewards }));
    }

    protected override object ConvertInternal(List<List<string>> rows, Type targetType) => Convert(rows);
}
