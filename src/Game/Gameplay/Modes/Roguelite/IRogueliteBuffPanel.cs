namespace Grimhold.Gameplay;

/// <summary>Stand-in for the choice of perks: no screen serves it.</summary>
public interface IRogueliteBuffPanel : IScreen;
