namespace Gameplay.ReviveLoot.Data.Save;

/// <summary>The grave and the loot in it.</summary>
public sealed class ReviveLootData : DataContainer;
