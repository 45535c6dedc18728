/*
 * Stores one name and avatar per account and serves them to the profile endpoints. Read also
 * supplies the caller's entry in the league standings, where points and position are filled in
 * afterwards. An account without a row gets default values, and reading does not create one.
 */
namespace Grimhold.GameServer;

/// <summary>The name and the portrait by which others see a player.</summary>
internal sealed class ProfilesArea : IArea
{
    public const string UnnamedPlayer = "Player";

    private const int LongestText = 64;

    public string Tables => """
        CREATE TABLE IF NOT EXISTS profiles (
            account TEXT PRIMARY KEY REFERENCES accounts ON DELETE CASCADE,
            name TEXT NOT NULL,
            avatar TEXT NOT NULL) WITHOUT ROWID;
        """;

    public void Map(Routes routes)
    {
        routes.Map(Endpoints.GetPlayerProfile, (call, _) => new GetPlayerProfileResp(Read(call)));
        routes.Map(Endpoints.UpdatePlayerProfile, Update);
    }

    /// <summary>The caller's profile.</summary>
    public static PlayerData Read(Call call)
    {
        var (name, avatar) = call.Db.Rows(
            $"SELECT name, avatar FROM profiles WHERE account = {call.UserId}",
            row => (row.GetString(0), row.GetString(1))).FirstOrDefault((UnnamedPlayer, ""));
        return new PlayerData(UserId: call.UserId, DisplayName: name, AvatarId: avatar);
    }

    /// <summary>
    /// A name that fails the check changes nothing, and the answer carries the profile as it was.
    /// </summary>
    private static UpdatePlayerProfileResp Update(Call call, UpdatePlayerProfileReq body)
    {
        // Trimming comes before the length check, so 64 characters between two spaces still pass.
        var name = body.DisplayName?.Trim();
        var avatar = string.IsNullOrEmpty(body.AvatarId) ? "" : Require.Text(body.AvatarId, LongestText);
        if (name is not { Length: > 0 and <= LongestText } || name.Any(char.IsControl))
            return new UpdatePlayerProfileResp(Read(call), UpdatePlayerProfileResult.INVALID_DISPLAY_NAME);

        // Replaces the whole row, so a request without an avatar clears the stored one.
        call.Db.Execute($"INSERT OR REPLACE INTO profiles VALUES ({call.UserId}, {name}, {avatar})");
        return new UpdatePlayerProfileResp(Read(call), UpdatePlayerProfileResult.SUCCESS);
    }
}
