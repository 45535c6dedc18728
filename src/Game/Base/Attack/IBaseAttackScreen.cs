namespace Grimhold.Base;

/// <summary>Stand-in for the choice of an opponent: no screen serves it.</summary>
public interface IBaseAttackScreen : IScreen;
