using System.Text;

namespace Grimhold.Protocol;

/// <summary>The credential that a caller must present.</summary>
public enum Access
{
    Open,

    /// <summary>The server key, in a Basic header.</summary>
    ServerKey,

    /// <summary>A session token, in a Bearer header.</summary>
    Session,
}

/// <summary>One call of the server, typed so that both ends agree on its messages.</summary>
public sealed record Endpoint<TRequest, TResponse>(string Path, Access Access = Access.Session, string Method = "POST");

/// <summary>The values of the header that says who is calling.</summary>
public static class Authorization
{
    public const string Header = "Authorization";
    public const string BearerPrefix = "Bearer ";

    public static string Basic(string serverKey) =>
        "Basic " + Convert.ToBase64String(Encoding.UTF8.GetBytes(serverKey + ":"));

    public static string Bearer(string token) => BearerPrefix + token;
}
