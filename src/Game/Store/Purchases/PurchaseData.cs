namespace HelperSystems.DataSystem.LocalSave.Containers;

/// <summary>What the player has bought, and whether his ads are off.</summary>
public sealed class PurchaseData : DataContainer;
