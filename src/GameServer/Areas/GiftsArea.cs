namespace Grimhold.GameServer;

/// <summary>
/// Gifts from whoever runs the server. They stand in <see cref="FileName"/> beside the database, listed under a user id
/// or under "everyone". The file is read for each request, and each account can claim each id once.
/// </summary>
internal sealed class GiftsArea : IArea
{
    private const string FileName = "gifts.json";
    private const string Everyone = "everyone";
    private const int MostClaims = 256;

    public string Tables => """
        CREATE TABLE IF NOT EXISTS claimed_gifts (
            account TEXT NOT NULL REFERENCES accounts ON DELETE CASCADE,
            gift TEXT NOT NULL,
            claimed_at INTEGER NOT NULL,
            PRIMARY KEY (account, gift));
        """;

    public void Map(Routes routes)
    {
        routes.Map(Endpoints.GetPendingGifts, (call, _) =>
            new GetPendingGiftsResp(new GiftsData(Unclaimed(call, Offered(call) ?? []))));
        routes.Map(Endpoints.ClaimGifts, Claim);
    }

    private static ClaimGiftsResp Claim(Call call, ClaimGiftsReq body)
    {
        var ids = Require.List(body.GiftIds, MostClaims).ConvertAll(id => Require.Text(id));

        // "False" says that a gift was claimed before, which nobody can know while the file is unreadable.
        var offered = Offered(call) ?? throw Refusal.Unavailable();
        var claimed = ids.Distinct().ToDictionary(id => id, id => offered.Exists(gift => gift.Id == id)
            && call.Db.Execute($"INSERT OR IGNORE INTO claimed_gifts VALUES ({call.UserId}, {id}, {call.Now})") > 0);
        return new ClaimGiftsResp(new GiftsData(Unclaimed(call, offered)), claimed);
    }

    private static List<Gift> Unclaimed(Call call, List<Gift> offered) => offered.FindAll(gift =>
        call.Db.Number($"SELECT 1 FROM claimed_gifts WHERE account = {call.UserId} AND gift = {gift.Id}") is null);

    /// <summary>All gifts for the caller, claimed or not; null if the file cannot be read.</summary>
    private static List<Gift>? Offered(Call call)
    {
        var path = Path.Combine(call.Settings.Folder ?? "", FileName);
        if (call.Settings.Folder is null || !File.Exists(path)) return [];

        if (Wire.TryRead<Dictionary<string, List<Gift?>?>>(File.ReadAllText(path)) is not { } lists)
        {
            call.Settings.Warn($"{FileName} is not a map from user ids to lists of gifts, so no gift is offered.");
            return null;
        }

        List<Gift?> listed =
            [.. lists.GetValueOrDefault(call.UserId) ?? [], .. lists.GetValueOrDefault(Everyone) ?? []];
        return
        [
            .. listed.OfType<Gift>().Where(gift => !string.IsNullOrWhiteSpace(gift.Id)).DistinctBy(gift => gift.Id)
                .Select(gift => gift with { Items = gift.Items ?? [] }),
        ];
    }
}
