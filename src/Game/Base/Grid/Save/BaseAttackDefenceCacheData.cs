namespace Gameplay.GridSystemAdapter.Save.Data.Base;

/// <summary>The known opponents and the attacks received.</summary>
public sealed class BaseAttackDefenceCacheData : DataContainer;
