using Gameplay.GridSystemAdapter.Save.Data.Player;

namespace Grimhold.Base;

/// <summary>Stand-in for the service that puts bots in place of opponents: it only finds the player's band.</summary>
public sealed class BaseBotReplacer(DataManager dataManager)
{
    public MatchmakingReplaceConfig? GetCurrentReplaceConfig()
    {
        var score = dataManager.Get<PlayerBaseDataContainer>().Score;
        return BaseDefence.Config.GetDeserialized().MatchmakingReplace
            ?.Find(band => band.ScoreMin <= score && score <= band.ScoreMax);
    }
}
