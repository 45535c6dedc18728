using Gameplay.GridSystemAdapter.Save.Data.Base;
using Gameplay.GridSystemAdapter.Save.Data.Player;

namespace Grimhold.Base;

/// <summary>Puts bots in place of opponents whose power lies outside the band of the player's score.</summary>
public sealed class BaseBotReplacer(DataManager dataManager)
{
    // Loaded lazily, so that the layouts are not read at start-up.
    private static BaseBotLayouts Layouts => Assets.Get<BaseBotLayouts>();

    public MatchmakingReplaceConfig? GetCurrentReplaceConfig()
    {
        var score = dataManager.Get<PlayerBaseDataContainer>().Score;
        return BaseDefence.Tables.MatchmakingReplace
            ?.Find(band => band.ScoreMin <= score && score <= band.ScoreMax);
    }

    /// <summary>Whether the player's own base is too weak for his band.</summary>
    public bool IsPlayerBelowRange() =>
        GetCurrentReplaceConfig() is { } band && BaseAttackController.GetPlayerBase().CalculatePower() < band.PowerMin;

    /// <summary>The bots of his band in random order if his base is too weak for it, otherwise null.</summary>
    public List<UserBaseRankedData>? GetOutclassingBots()
    {
        if (!BaseDefence.Config.AllowReplacingUsersWithBots || !IsPlayerBelowRange()) return null;

        var (band, bots) = (GetCurrentReplaceConfig()!, new List<UserBaseRankedData>());
        Layouts.AddFromRange(band.PowerMin, band.PowerMax, bots);
        IListExtensions.Shuffle(bots);
        return bots;
    }

    /// <summary>Stores the new list of opponents. No bot in it has a name of the old list, or appears twice.</summary>
    public void HandleUsersToAttack(List<UserBaseRankedData> resultUsers)
    {
        var cache = dataManager.Get<BaseAttackDefenceCacheData>();
        var usedNames = cache.UsersToAttack.Select(user => user.UserBase.PlayerBaseName).ToHashSet();
        var band = GetCurrentReplaceConfig();
        cache.RefreshUsersToAttack(resultUsers.ConvertAll(user =>
        {
            if (band is null || band.IsInPowerRange(user.UserBase.CalculatePower())) return user;

            var layout = Layouts.GetRandomBotLayout(band.PowerMin, band.PowerMax, usedNames)
                ?? Layouts.GetClosestBotLayout(band.PowerMin, band.PowerMax, usedNames);
            if (layout is null) return user;

            usedNames.Add(layout.PlayerBaseName);
            return layout.ToBot();
        }));
    }

    public void HandleInvasionBase(UserBaseRankedData data)
    {
        if (!data.IsBot && !BaseDefence.Config.AllowReplacingUsersWithBots) CheckReplace(data.UserBase);
    }

    /// <summary>Gives a base within the band the objects of a bot, from the same ground plan if there is one.</summary>
    public void CheckReplace(UserBaseData baseData)
    {
        if (GetCurrentReplaceConfig() is not { } band || !band.IsInPowerRange(baseData.CalculatePower())) return;

        var layout = Layouts.GetRandomBotLayout(
            band.PowerMin, band.PowerMax, prefer: bot => bot.LayoutIndex == baseData.LayoutIndex);
        if (layout is not null) baseData.CopyDefencesOf(layout);
    }
}
