/*
 * Adds nothing to IScreen, so it only tells this panel apart by type.
 */
namespace Grimhold.Economy;

public interface ILootInventoryPanel : IScreen;
