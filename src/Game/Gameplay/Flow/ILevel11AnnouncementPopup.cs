namespace Grimhold.Gameplay;

/// <summary>Stand-in for the teaser of the last world: no screen serves it.</summary>
public interface ILevel11AnnouncementPopup : IScreen;
