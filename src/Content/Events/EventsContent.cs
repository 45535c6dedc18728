namespace Grimhold.Content;

/// <summary>Seasons, the infinite offer and announcements.</summary>
public sealed class EventsContent : IFeatureContent;
