using Meta.Leagues.Data;
using Zentar.ZentarKitIntegration.Load;

namespace Grimhold.Meta;

/// <summary>Who can take part in a race. Profiles are compared by identity.</summary>
public interface IPiggyRaceProfiles
{
    /// <summary>The number of bots.</summary>
    int ProfilesAmount { get; }

    /// <summary>The index wraps around.</summary>
    UserProfileData GetProfile(int botIndex);

    UserProfileData GetPlayerProfile();

    /// <summary>Returns -1 for a profile that is not a bot's.</summary>
    int GetProfileIndex(UserProfileData profile);
}

/// <summary>The player, and the bots of the configuration.</summary>
public sealed class PiggyRacePlayerAndBotsProfiles : IPiggyRaceProfiles, IInitializableAfterAll
{
    [Inject] private readonly DataManager _dataManager = null!;

    private readonly UserProfileData _player = new("", "", "");
    private List<UserProfileData> bots = [];

    public int ProfilesAmount => bots.Count;

    public UserProfileData GetProfile(int botIndex) => bots[botIndex % bots.Count];

    /// <summary>Always the same object, under the name that the player has in the leagues too.</summary>
    public UserProfileData GetPlayerProfile()
    {
        _player.ChangeName(_dataManager.Get<LeagueDataContainer>().PlayerProfile.OwnName);
        return _player;
    }

    public int GetProfileIndex(UserProfileData profile) => bots.IndexOf(profile);

    public void OnAllInitFinished() => bots =
    [
        .. ConfigManager.Instance.Get<BotsConfiguration>().GetDeserialized().Bots
            .Select((bot, index) => new UserProfileData(bot.Name, BotAvatarsUtil.GetBotAvatarId(index), "")),
    ];
}
