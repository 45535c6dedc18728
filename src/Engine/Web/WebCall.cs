namespace Grimhold.Engine;

/// <summary>A request to a web address. Its text form leaves out query, headers and body, and is safe to log.</summary>
public sealed record WebCall(string Method, string Url, string? Body = null)
{
    public string? ContentType { get; init; } = "application/json";

    public Dictionary<string, string> Headers { get; init; } = new(StringComparer.OrdinalIgnoreCase);

    /// <summary>The address without credentials, query and fragment.</summary>
    public string SafeUrl => Uri.TryCreate(Url, UriKind.Absolute, out var address)
        ? address.GetComponents(UriComponents.SchemeAndServer | UriComponents.Path, UriFormat.UriEscaped)
        : Url.Split('?', '#')[0];

    public static WebCall Get(string url) => new("GET", url);

    public static WebCall Post(string url, string body) => new("POST", url, body);

    public static WebCall Put(string url, string body) => new("PUT", url, body);

    public override string ToString() => $"{Method} {SafeUrl}";
}

/// <summary>How a request ended. Status 0 means that no response came: no connection, or a timeout.</summary>
public sealed record WebAnswer(int Status, string Text)
{
    /// <summary>Null after a success.</summary>
    public string? Error { get; private init; } = Status is >= 200 and < 300 ? null : $"HTTP status {Status}";

    /// <summary>The address that was asked, in its form that is safe to log.</summary>
    public string Url { get; internal init; } = "";

    /// <summary>For a server inside the process that simulates a slow one: real seconds until this arrives.</summary>
    public double Latency { get; init; }

    public bool IsSuccess => Error is null;

    public bool IsUnanswered => Status == 0;

    public bool IsTimeout => Error == Timeout.Error;

    public static WebAnswer Timeout { get; } = None("Request timeout");

    public static WebAnswer None(string reason) => new(0, "") { Error = reason };

    public override string ToString() => Error ?? $"HTTP status {Status}";
}
