namespace Grimhold.Progression;

/// <summary>Stand-in for the screen of the player's level: no screen serves it.</summary>
public interface IPlayerLevelMenuController : IScreen;
