namespace Zentar.Nakama.Server;

/// <summary>Reads the query of a link that opens the game. Values are taken as they stand, without decoding.</summary>
public static class DeepLinkHelper
{
    /// <summary>Returns whether the link is well formed, and has a key and an environment.</summary>
    public static bool TryParseUrl(
        string? url, out string? verificationKey, out NakamaEnvironmentType? environment, out string? variant)
    {
        (verificationKey, environment, variant) = (null, null, null);
        if (url?.Split('?') is not [_, var query, ..]) return false;

        foreach (var item in query.Split('&'))
        {
            if (item.Split('=') is not [var name, var value, ..]) return false;

            if (name.StartsWith("key", StringComparison.Ordinal)) verificationKey = value;
            else if (name.StartsWith("variant", StringComparison.Ordinal)) variant = value;
            else if (name.StartsWith("environment", StringComparison.Ordinal)
                && Enum.TryParse(value, ignoreCase: true, out NakamaEnvironmentType type) && Enum.IsDefined(type))
                environment = type;
        }

        return !string.IsNullOrEmpty(verificationKey) && environment is not null;
    }
}
