namespace Grimhold.GameServer;

/// <summary>A request as the server sees it, however it arrived.</summary>
/// <param name="Query">With or without its question mark, still percent-encoded.</param>
/// <param name="Authorization">The value of that header.</param>
public sealed record Request(string Method, string Path, string Query, string? Authorization, string? Body);

/// <summary>An HTTP status with a JSON body.</summary>
public sealed record Response(int Status, string Body);
