/*
 * Carries no data and serves as a typed argument for loot drops.
 */
namespace Grimhold.Gameplay;

public sealed class DropLootSettings;
