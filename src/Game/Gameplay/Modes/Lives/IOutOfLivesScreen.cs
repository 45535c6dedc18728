namespace Grimhold.Gameplay;

/// <summary>Stand-in for the screen of a player without lives: no screen serves it.</summary>
public interface IOutOfLivesScreen : IScreen;
