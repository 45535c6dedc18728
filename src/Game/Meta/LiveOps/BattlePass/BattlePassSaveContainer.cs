namespace Meta.BattlePass;

/// <summary>The progress in the battle pass.</summary>
public sealed class BattlePassSaveContainer : DataContainer;
