using NakamaHttp;

namespace Grimhold.Meta;

// The name and portrait id by which the server shows the player to others.
public sealed partial class LeagueManager
{
    /// <summary>The preference that is 1 once the server has accepted the profile.</summary>
    public const string SendFirstTimeInServerKey = "leagues_send_user_data";

    /// <summary>The name that it has accepted.</summary>
    private const string SentNameKey = "leagues_sent_name";

    private const string ProfileError = "Profile update error: ";

    /// <summary>Replaces the saved name and portrait id by the server's. A failure changes nothing.</summary>
    public void LoadServerPlayerProfile()
    {
        if (IsOnline) server.Client.GetPlayerProfile(new(), OnLoaded, _ => { }, _ => { });

        void OnLoaded(GetPlayerProfileResp response)
        {
            if (response.PlayerProfile is not { } profile) return;

            _data.PlayerProfile.DisplayName = profile.DisplayName ?? "";
            if (!string.IsNullOrWhiteSpace(profile.AvatarId)) _data.PlayerProfile.AvatarId = profile.AvatarId;
            SaveData();
        }
    }

    /// <summary>Does nothing while the server has the profile as it is now.</summary>
    private void SendPlayerProfile()
    {
        var (profile, name) = (_data.PlayerProfile, _data.PlayerProfile.OwnName);
        var isKnown = Prefs.GetBool(SendFirstTimeInServerKey) && Prefs.GetString(SentNameKey) == name;
        if (isKnown || !IsOnline) return;

        var request = new UpdatePlayerProfileReq(DisplayName: name, AvatarId: profile.AvatarId);
        server.Client.UpdatePlayerProfile(request, OnResponse, OnFailure, OnFailure);

        void OnResponse(UpdatePlayerProfileResp response)
        {
            if (response.Result != UpdatePlayerProfileResult.SUCCESS)
            {
                Log.Error(ProfileError + response.Result);
                return;
            }

            Prefs.SetBool(SendFirstTimeInServerKey, true);
            Prefs.SetString(SentNameKey, name);
        }

        static void OnFailure(Exception error) => Log.Warning(ProfileError + error.Message);
    }

    private void OnRenamed()
    {
        SendPlayerProfile();
        RefreshLeagues();
    }

    private void AdoptUserId()
    {
        if (_data.PlayerProfile.UserId == server.UserId) return;

        // The flag tells of another account. This one has no name on the server yet.
        Prefs.Delete(SendFirstTimeInServerKey);
        _data.PlayerProfile.UserId = server.UserId;
        SaveData();
    }
}
