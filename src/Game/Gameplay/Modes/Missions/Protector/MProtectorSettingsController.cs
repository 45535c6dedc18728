namespace Grimhold.Gameplay;

/// <summary>One level of the protector's ladder.</summary>
public sealed class MProtectorSettingsLevelData
{
    public EnemiesWavesData enemiesWavesData = new();
    public int turretPrice = 10;
    public PlayerTurret.PlayerTurretSettings playerTurretSettings = new();
    public int brainHealth = 100;

    /// <summary>The rewards of a win.</summary>
    public LootPackData[] lootPackDatas = [];
}

/// <summary>The ladder of one story world, its first level first.</summary>
public sealed record MProtectorSettingsLevelDatas(MProtectorSettingsLevelData[] mProtectorSettingsLevelDatas);

/// <summary>The protector's levels for every story world, and the rules by which its enemies differ.</summary>
public sealed class MProtectorSettingsController : SceneService<MProtectorSettingsController>
{
    [Authored] public MProtectorSettingsLevelDatas[] mProtectorSettingsLevelDatas = [];

    /// <summary>How far enemies see in this mission, in metres.</summary>
    [Authored] public float rageRadius;

    /// <summary>What blocks their sight.</summary>
    [Authored] public uint rageObstacleLayer;

    /// <summary>What they drop in place of their own loot.</summary>
    [Authored] public DropLootData[] dropLootDatas = [];

    public MProtectorSettingsLevelDatas currMProtectorSettingsLevelDatas { get; private set; } = null!;

    public MProtectorSettingsLevelData currMProtectorSettingsLevelData { get; private set; } = null!;

    /// <summary>Both count from 1. Beyond a list, its last entry is used.</summary>
    public void SetCurrentDatas(int worldNum, int missionLvl)
    {
        currMProtectorSettingsLevelDatas = EntryOf(mProtectorSettingsLevelDatas, worldNum);
        currMProtectorSettingsLevelData =
            EntryOf(currMProtectorSettingsLevelDatas.mProtectorSettingsLevelDatas, missionLvl);
    }

    private static T EntryOf<T>(T[] list, int number) => list[Math.Clamp(number, 1, list.Length) - 1];
}
