namespace Grimhold.Publisher;

/// <summary>Web pages that the game may lead to. Each has a button only while its address is set.</summary>
public sealed class PublisherLinksConfig
{
    /// <summary>The invitation to the players' community.</summary>
    public string CommunityUrl = "";

    /// <summary>The page of the publisher's other games.</summary>
    public string MoreGamesUrl = "";
}
