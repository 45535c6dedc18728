namespace Grimhold.Meta;

/// <summary>Stand-in for the screen of the battle pass: no screen serves it.</summary>
public interface IBattlePassMenu : IScreen;
