using Newtonsoft.Json;

namespace HelperSystems.DataSystem.LocalSave.Containers;

/// <summary>A short summary, written with every save, by which a player tells two saves apart.</summary>
public sealed class MetaData : DataContainer
{
    [JsonProperty("level")] private int _level;

    [JsonProperty("display_name")] public string? DisplayName { get; private set; }

    [JsonProperty("gem_count")] public BigInteger GemCount { get; private set; }

    public override bool IsPublicRead => true;

    public override void OnBeforeSave() => UpdateData();

    public MetaDataSummary GetSummaryWithUpdate()
    {
        UpdateData();
        return new MetaDataSummary(_level, GemCount);
    }

    private void UpdateData()
    {
        // A copy from the cloud describes another device and must keep its values.
        if (DataManager is null) return;

        _level = DataManager.CurrentLevel;
        DisplayName = "Player";
        GemCount = LootUtility.GetLoot(DataManager.Get<LootDataContainer>(), LootType.Gem_1);
        SetDirty();
    }
}

/// <summary>What the conflict screen shows of one save.</summary>
public sealed record MetaDataSummary(int Level, BigInteger GemCount)
{
    public bool HasProgress => Level != 0;
}
