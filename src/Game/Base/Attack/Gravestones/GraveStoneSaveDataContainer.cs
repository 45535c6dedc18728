namespace Gameplay.BaseAttackDefenceFeature.OpponentGravestones;

/// <summary>The gravestones of those who failed to raid the base.</summary>
public sealed class GraveStoneSaveDataContainer : DataContainer;
