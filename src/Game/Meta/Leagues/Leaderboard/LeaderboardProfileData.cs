using Gameplay.GridSystemAdapter.Save.Data.Player;
using Newtonsoft.Json;

namespace Grimhold.Meta;

/// <summary>Who a listed player is.</summary>
public sealed record LeaderboardProfileData
{
    /// <summary>Blank for a simulated member.</summary>
    [JsonProperty("id")] public string? UserId;

    [JsonProperty("profile", ObjectCreationHandling = ObjectCreationHandling.Replace)]
    public UserProfileData? UserProfileData;

    public string DisplayName
    {
        get => Record.DisplayName;
        set => (UserProfileData ??= new(value, "", "")).ChangeName(value);
    }

    /// <summary>
    /// The name of the player himself, whose profile this must be: that of his base, until another has been set.
    /// Earlier versions saved a copy of the base's first name, which does not count as set.
    /// </summary>
    public string OwnName => DisplayName is { Length: > 0 } name && !PlayerBaseDataContainer.IsGenerated(name)
        ? name
        : DataManager.Instance.Get<PlayerBaseDataContainer>().BaseName;

    public string AvatarId { get => Record.PictureId; set => Record.ChangePicture(value); }

    private UserProfileData Record => UserProfileData ??= new("", "", "");
}

/// <summary>The name, portrait and frame of a player in any list.</summary>
public sealed class UserProfileData(string displayName, string pictureId, string frameId)
{
    [JsonProperty] public string DisplayName { get; private set; } = displayName;

    /// <summary>An id of <see cref="BotAvatarsUtil"/>.</summary>
    [JsonProperty] public string PictureId { get; private set; } = pictureId;

    [JsonProperty] public string FrameId { get; private set; } = frameId;

    public void ChangeName(string name) => DisplayName = name;

    public void ChangePicture(string id) => PictureId = id;

    public void ChangeFrame(string id) => FrameId = id;

    /// <summary>Compares by reference, since two players may have the same name and portrait.</summary>
    public bool IsSame(UserProfileData? other) => ReferenceEquals(this, other);

    public override string ToString() => DisplayName ?? "";
}
