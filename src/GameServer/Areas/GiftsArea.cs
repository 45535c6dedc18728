namespace Grimhold.GameServer;

/// <summary>
/// Gifts from whoever runs the server. They stand in <see cref="FileName"/> beside the database, listed under a user id
/// or under "everyone". The file is read for each request, and each account can claim each id once. A device that claims
/// a gift again is told the same as the first time, since it may have missed the response.
/// </summary>
internal sealed class GiftsArea : IArea
{
    private const string FileName = "gifts.json";
    private const string Everyone = "everyone";
    private const int MostClaims = 256;

    // The first table is that of earlier versions, which did not know the device or the user id that a gift was for.
    public string Tables => """
        CREATE TABLE IF NOT EXISTS claimed_gifts (
            account TEXT NOT NULL REFERENCES accounts ON DELETE CASCADE,
            gift TEXT NOT NULL,
            claimed_at INTEGER NOT NULL,
            PRIMARY KEY (account, gift));
        CREATE TABLE IF NOT EXISTS gift_claims (
            user_id TEXT NOT NULL,
            gift TEXT NOT NULL,
            account TEXT NOT NULL REFERENCES accounts ON DELETE CASCADE,
            device TEXT NOT NULL,
            claimed_at INTEGER NOT NULL,
            PRIMARY KEY (user_id, gift));
        CREATE INDEX IF NOT EXISTS gift_claims_by_account ON gift_claims (account);
        CREATE TABLE IF NOT EXISTS merged_accounts (
            user_id TEXT PRIMARY KEY,
            account TEXT NOT NULL REFERENCES accounts ON DELETE CASCADE);
        CREATE INDEX IF NOT EXISTS merged_accounts_by_account ON merged_accounts (account);
        INSERT OR IGNORE INTO gift_claims SELECT account, gift, account, '', claimed_at FROM claimed_gifts;
        DELETE FROM claimed_gifts;
        """;

    public void Map(Routes routes)
    {
        routes.Map(Endpoints.GetPendingGifts, (call, _) =>
            new GetPendingGiftsResp(new GiftsData(Unclaimed(call, Offers(call) ?? []))));
        routes.Map(Endpoints.ClaimGifts, Claim);
    }

    /// <summary>The caller gets the gifts for an account that is merged into his own, claimed ones excepted.</summary>
    public static void TakeOver(Call call, string other)
    {
        call.Db.Execute($"UPDATE gift_claims SET account = {call.UserId} WHERE account = {other}");
        call.Db.Execute($"UPDATE merged_accounts SET account = {call.UserId} WHERE account = {other}");
        call.Db.Execute($"INSERT INTO merged_accounts VALUES ({other}, {call.UserId})");
    }

    private static ClaimGiftsResp Claim(Call call, ClaimGiftsReq body)
    {
        var ids = Require.List(body.GiftIds, MostClaims).ConvertAll(id => Require.Text(id));

        // "False" says that another device has claimed a gift, which nobody can know while the file is unreadable.
        var offers = Offers(call) ?? throw Refusal.Unavailable();
        var claimed = ids.Distinct().ToDictionary(
            id => id,
            id => offers.Find(offer => offer.Gift.Id == id) is { } offer ? Claim(call, offer) : HasClaimed(call, id));
        return new ClaimGiftsResp(new GiftsData(Unclaimed(call, offers)), claimed);
    }

    /// <summary>Whether the gift is the calling device's, by this claim or an earlier one.</summary>
    private static bool Claim(Call call, Offer offer)
    {
        var (userId, gift) = (offer.UserId, offer.Gift.Id);
        call.Db.Execute($"""
            INSERT OR IGNORE INTO gift_claims VALUES ({userId}, {gift}, {call.UserId}, {call.Device}, {call.Now})
            """);

        // An earlier version did not note the device. Only one that has missed its response claims again.
        call.Db.Execute($"""
            UPDATE gift_claims SET device = {call.Device} WHERE user_id = {userId} AND gift = {gift} AND device = ''
            """);
        return call.Db.Text($"SELECT device FROM gift_claims WHERE user_id = {userId} AND gift = {gift}")
            == call.Device;
    }

    /// <summary>For a gift that has left the file since the calling device claimed it.</summary>
    private static bool HasClaimed(Call call, string gift) => call.Db.Number($"""
        SELECT 1 FROM gift_claims WHERE account = {call.UserId} AND gift = {gift} AND device = {call.Device}
        """) is not null;

    private static List<Gift> Unclaimed(Call call, List<Offer> offers) => offers
        .FindAll(offer => call.Db.Number(
            $"SELECT 1 FROM gift_claims WHERE user_id = {offer.UserId} AND gift = {offer.Gift.Id}") is null)
        .ConvertAll(offer => offer.Gift);

    /// <summary>All gifts for the caller, claimed or not; null if the file cannot be read.</summary>
    private static List<Offer>? Offers(Call call)
    {
        var path = Path.Combine(call.Settings.Folder ?? "", FileName);
        if (call.Settings.Folder is null || !File.Exists(path)) return [];

        if (Wire.TryRead<Dictionary<string, List<Gift?>?>>(File.ReadAllText(path)) is not { } lists)
        {
            call.Settings.Warn($"{FileName} is not a map from user ids to lists of gifts, so no gift is offered.");
            return null;
        }

        var merged = call.Db.Rows(
            $"SELECT user_id FROM merged_accounts WHERE account = {call.UserId}", row => row.GetString(0));
        return
        [
            .. merged.Prepend(call.UserId).SelectMany(userId => Listed(userId, userId))
                .Concat(Listed(Everyone, call.UserId)).DistinctBy(offer => offer.Gift.Id),
        ];

        IEnumerable<Offer> Listed(string key, string userId) => (lists.GetValueOrDefault(key) ?? []).OfType<Gift>()
            .Where(gift => !string.IsNullOrWhiteSpace(gift.Id))
            .Select(gift => new Offer(userId, gift with { Items = gift.Items ?? [] }));
    }

    /// <param name="UserId">Whom the gift is for: the caller, or an account that was merged into his.</param>
    private sealed record Offer(string UserId, Gift Gift);
}
