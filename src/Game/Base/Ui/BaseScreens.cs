namespace Grimhold.Base;

/// <summary>Stand-in for the screen of the base's upgrades: no screen serves it yet.</summary>
public interface IBaseUpgradeScreen : IScreen;

/// <summary>Stand-in for the choice of weapons in the base: no screen serves it yet.</summary>
public interface IBaseWeaponSelectPanel : IScreen;
