/*
 * Turns an identity, a pair of kind and subject, into an account and a session. The routes build
 * an Identity from the request, and OwnerOf looks up its account, on which signing in and linking
 * both decide. Signing in may create the account, while linking, unlinking, merging, describing
 * and deleting act on the account of the caller's session. State lives in the database alone, and
 * foreign keys let the rows that belong to an account go with it.
 */
using System.Security.Cryptography;
using System.Text;

namespace Grimhold.GameServer;

/// <summary>
/// Accounts, and the identities that lead to them: devices, sign-in providers and e-mail addresses. No provider exists
/// to verify a token, so a provider's token is itself the secret that owns the identity.
/// </summary>
internal sealed class AccountsArea : IArea
{
    /// <summary>
    /// These words are stored in the kind column, so rows written under a changed word would no
    /// longer be found.
    /// </summary>
    private const string Device = "device", Google = "google", Apple = "apple", Facebook = "facebook", Email = "email";
    private const int LongestToken = 4096;

    /// <summary>
    /// The primary key gives an identity one account at most, while an account may have several
    /// identities of a kind. The identities keep their rowid, by which Describe sorts.
    /// </summary>
    public string Tables => """
        CREATE TABLE IF NOT EXISTS accounts (id TEXT PRIMARY KEY, created_at INTEGER NOT NULL) WITHOUT ROWID;
        CREATE TABLE IF NOT EXISTS identities (
            kind TEXT NOT NULL,
            subject TEXT NOT NULL,
            account TEXT NOT NULL REFERENCES accounts ON DELETE CASCADE,
            password_hash BLOB,
            PRIMARY KEY (kind, subject));
        CREATE INDEX IF NOT EXISTS identities_by_account ON identities (account);
        CREATE TABLE IF NOT EXISTS session_devices (
            session TEXT PRIMARY KEY,
            device TEXT NOT NULL,
            account TEXT NOT NULL REFERENCES accounts ON DELETE CASCADE);
        CREATE INDEX IF NOT EXISTS session_devices_by_account ON session_devices (account);
        """;

    public void Map(Routes routes)
    {
        // A device's id is stored as it came, since Describe lists it and a session is issued for
        // it.
        routes.Map(Endpoints.AuthenticateDevice, (call, body) => SignIn(call, new(Device, Require.Text(body.Id))));
        routes.Map(Endpoints.AuthenticateGoogle, (call, body) => SignIn(call, OfToken(Google, body.Token)));
        routes.Map(Endpoints.AuthenticateApple, (call, body) => SignIn(call, OfToken(Apple, body.Token)));
        routes.Map(Endpoints.AuthenticateFacebook, (call, body) => SignIn(call, OfToken(Facebook, body.Token)));
        routes.Map(Endpoints.AuthenticateEmail, (call, body) => SignIn(call, OfEmail(body)));

        routes.Map(Endpoints.LinkGoogle, (call, body) => Link(call, OfToken(Google, body.Token)));
        routes.Map(Endpoints.LinkApple, (call, body) => Link(call, OfToken(Apple, body.Token)));
        routes.Map(Endpoints.LinkFacebook, (call, body) => Link(call, OfToken(Facebook, body.Token)));
        routes.Map(Endpoints.LinkEmail, (call, body) => Link(call, OfEmail(body)));

        routes.Map(Endpoints.UnlinkGoogle, (call, _) => Unlink(call, Google));
        routes.Map(Endpoints.UnlinkApple, (call, _) => Unlink(call, Apple));
        routes.Map(Endpoints.UnlinkFacebook, (call, _) => Unlink(call, Facebook));
        routes.Map(Endpoints.UnlinkEmail, (call, _) => Unlink(call, Email));

        routes.Map(Endpoints.GetAccount, (call, _) => Describe(call));
        routes.Map(Endpoints.MergeAccount, Merge);
        routes.Map(Endpoints.DeleteAccount, Delete);
    }

    /// <summary>
    /// An unknown identity gets a new account unless the caller sets "create" to false. A known one
    /// leads to its account, after a check of the password if it carries one.
    /// </summary>
    private static Session SignIn(Call call, Identity identity)
    {
        var mayCreate = call.Flag("create") ?? true;
        var account = OwnerOf(call, identity);
        var isNew = account is null;
        if (account is null)
        {
            if (!mayCreate) throw Refusal.NotFound("No account has this identity.");

            account = call.NewId();
            // The account goes in before its identity, whose row refers to it.
            call.Db.Execute($"INSERT INTO accounts VALUES ({account}, {call.Now})");
            Attach(call, identity, account);
        }
        else if (identity.Password is { } password)
        {
            // OwnerOf has just found this row, so the list has a first element.
            var hash = call.Db.Rows(
                $"SELECT password_hash FROM identities WHERE kind = {identity.Kind} AND subject = {identity.Subject}",
                row => row.GetFieldValue<byte[]>(0))[0];
            if (!call.Password.Matches(password, hash)) throw Refusal.Unauthenticated("The password is wrong.");
        }

        // Only signing in by device names a device; the others pass null.
        var device = identity.Kind == Device ? identity.Subject : null;
        return new Session(isNew, Authentication.IssueToken(call, account, device), UserId: account);
    }

    /// <summary>
    /// Linking an identity that the caller already has changes nothing, so a different password
    /// sent with the same address is not stored.
    /// </summary>
    private static Empty Link(Call call, Identity identity)
    {
        var owner = OwnerOf(call, identity);
        if (owner is null) Attach(call, identity, call.UserId);
        else if (owner != call.UserId) throw Refusal.AlreadyExists("Another account has this identity.");

        return new Empty();
    }

    /// <summary>
    /// Removes all the caller's identities of the kind, and succeeds as well if there are none.
    /// </summary>
    private static Empty Unlink(Call call, string kind)
    {
        call.Db.Execute($"DELETE FROM identities WHERE account = {call.UserId} AND kind = {kind}");
        return new Empty();
    }

    /// <summary>
    /// The caller takes over the devices, identities and gifts of the other account. Its other data is dropped.
    /// </summary>
    private static MergeAccountResponse Merge(Call call, MergeAccountRequest body)
    {
        var dropped = Authentication.ClaimsOf(call, Require.Text(body.FromAccountSessionToken, LongestToken))
            ?? throw Refusal.Forbidden("The session of the other account is not valid.");
        var other = dropped.Uid!;
        if (other == call.UserId) throw Refusal.Invalid("An account cannot be merged with itself.");

        // Whoever keeps the account that he has just signed in to goes on with that session, on the same device.
        if (dropped.Device is { } device)
            call.Db.Execute($"INSERT OR IGNORE INTO session_devices VALUES ({call.Device}, {device}, {call.UserId})");

        // Identities and gifts must move before the account is deleted, or the cascade would
        // delete their rows with it.
        call.Db.Execute($"UPDATE identities SET account = {call.UserId} WHERE account = {other}");
        GiftsArea.TakeOver(call, other);
        call.Db.Execute($"DELETE FROM accounts WHERE id = {other}");
        return new MergeAccountResponse(Describe(call));
    }

    /// <summary>
    /// The cascade takes the account's identities and session devices along.
    /// </summary>
    private static DeleteAccountResponse Delete(Call call, DeleteAccountRequest body)
    {
        call.Db.Execute($"DELETE FROM accounts WHERE id = {call.UserId}");
        return new DeleteAccountResponse();
    }

    private static Account Describe(Call call)
    {
        // The oldest row comes first, so First gives the earliest identity of a kind. A kind
        // without rows yields an empty sequence, and First then gives an empty text.
        var subjects = call.Db
            .Rows(
                $"SELECT kind, subject FROM identities WHERE account = {call.UserId} ORDER BY rowid",
                row => new Identity(row.GetString(0), row.GetString(1)))
            .ToLookup(identity => identity.Kind, identity => identity.Subject);
        var createdAt = call.Db.Number($"SELECT created_at FROM accounts WHERE id = {call.UserId}")!.Value;
        // The time is in UTC, so the Z holds: 0 becomes 1970-01-01T00:00:00Z.
        var created = $"{DateTimeOffset.FromUnixTimeSeconds(createdAt):s}Z";

        var user = new User(
            BadgeIds: [], DeviceIds: [.. subjects[Device]], ZentarIds: [], call.UserId,
            DisplayName: "", CountryCode: "", AvatarId: "", AvatarUrl: "", FrameId: "",
            First(Facebook), First(Google), created, created, First(Apple));
        return new Account(user, [.. subjects[Device].Select(id => new AccountDevice(id))], First(Email), "");

        string First(string kind) => subjects[kind].FirstOrDefault("");
    }

    private static string? OwnerOf(Call call, Identity identity) =>
        call.Db.Text($"SELECT account FROM identities WHERE kind = {identity.Kind} AND subject = {identity.Subject}");

    /// <summary>
    /// A plain insert fails on an identity that exists, so callers ask OwnerOf first. The hash
    /// stays null for an identity without a password.
    /// </summary>
    private static void Attach(Call call, Identity identity, string account)
    {
        var hash = identity.Password is null ? null : call.Password.New(identity.Password);
        call.Db.Execute($"INSERT INTO identities VALUES ({identity.Kind}, {identity.Subject}, {account}, {hash})");
    }

    /// <summary>
    /// The subject is the token's SHA-256 in 64 lower-case hex digits, so the table holds a short
    /// key of fixed length and not the token. The same token gives the same subject each time.
    /// </summary>
    private static Identity OfToken(string kind, string? token) =>
        new(kind, Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(Require.Text(token, LongestToken)))));

    private static Identity OfEmail(AccountEmail body) =>
        new(Email, Require.Text(body.Email, 254).Trim().ToLowerInvariant(), Require.Text(body.Password));

    /// <summary>
    /// Only OfEmail sets the password, in plain text; Attach stores its hash.
    /// </summary>
    private sealed record Identity(string Kind, string Subject, string? Password = null);
}
