using System.Buffers.Text;
using System.Security.Cryptography;
using System.Text;

namespace Grimhold.GameServer;

/// <summary>Issues and checks session tokens, and checks the server key.</summary>
internal static class Authentication
{
    private static readonly string TokenHeader = Encode("""{"alg":"HS256"}""");

    /// <summary>Refuses a caller without the access, and otherwise notes who he is.</summary>
    public static void Check(Call call, Access access)
    {
        var header = call.Request!.Authorization ?? "";
        if (access == Access.ServerKey && !AreEqual(header, Authorization.Basic(call.Settings.ServerKey)))
            throw Refusal.Unauthenticated("The server key is wrong.");
        if (access != Access.Session) return;

        var isBearer = header.StartsWith(Authorization.BearerPrefix, StringComparison.Ordinal);
        var token = isBearer ? header[Authorization.BearerPrefix.Length..] : "";
        var claims = ClaimsOf(call, token) ?? throw Refusal.Unauthenticated("The session is not valid.");

        // A sign-in by other means names no device, but its session stays on the one that began it.
        var session = token[(token.LastIndexOf('.') + 1)..];
        call.UserId = claims.Uid!;
        call.Device = claims.Device
            ?? call.Db.Text($"SELECT device FROM session_devices WHERE session = {session}") ?? session;
    }

    /// <param name="device">The id that has signed in, if it is a device's. The token holds only a hash of it.</param>
    public static string IssueToken(Call call, string userId, string? device)
    {
        var expiry = call.Now + (long)call.Settings.SessionLifetime.TotalSeconds;
        var claims = new SessionClaims(userId, expiry, device is null ? null : Sign(call, device));
        var signed = $"{TokenHeader}.{Encode(Wire.Write(claims))}";
        return $"{signed}.{Sign(call, signed)}";
    }

    /// <summary>Null for a token that is forged or expired, or whose account is gone.</summary>
    public static SessionClaims? ClaimsOf(Call call, string token)
    {
        var lastDot = token.LastIndexOf('.');
        if (lastDot < 0 || !AreEqual(token[(lastDot + 1)..], Sign(call, token[..lastDot]))) return null;
        if (Wire.TryReadClaims<SessionClaims>(token) is not { } claims || claims.Exp < call.Now) return null;

        return call.Db.Text($"SELECT id FROM accounts WHERE id = {claims.Uid}") is null ? null : claims;
    }

    private static string Sign(Call call, string text) =>
        Base64Url.EncodeToString(HMACSHA256.HashData(call.Db.TokenKey, Encoding.UTF8.GetBytes(text)));

    private static string Encode(string json) => Base64Url.EncodeToString(Encoding.UTF8.GetBytes(json));

    private static bool AreEqual(string a, string b) =>
        CryptographicOperations.FixedTimeEquals(Encoding.UTF8.GetBytes(a), Encoding.UTF8.GetBytes(b));
}
