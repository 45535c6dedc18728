namespace Grimhold.Economy;

/// <summary>Stand-in for the panel that lists all that the player carries: no screen serves it.</summary>
public interface ILootInventoryPanel : IScreen;
