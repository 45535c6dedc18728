namespace Grimhold.Gameplay;

/// <summary>The bosses that take turns from season to season.</summary>
public sealed class MissionBossAttackPresets : SceneService<MissionBossAttackPresets>
{
    private const string PresetKey = "BossAttack_PresetID";

    [Authored] public List<Preset> presets = [];

    private int Index
    {
        get
        {
            if (Prefs.GetInt(PresetKey, -1) < 0) Prefs.SetInt(PresetKey, Rng.Shared.Int(0, presets.Count));

            return Prefs.GetInt(PresetKey) % presets.Count;
        }
    }

    public int GetWorldID() => presets[Index].worldID;

    public Sprite GetCurrentMenuBossSprite() => presets[Index].menuBossSprite;

    public string GetFirstPlaceSkinKey() => presets[Index].firstPlaceSkinKey;

    public void SetNextPreset() => Prefs.SetInt(PresetKey, (Index + 1) % presets.Count);

    /// <param name="worldID">The story world whose boss it is.</param>
    /// <param name="firstPlaceSkinKey">The skin that the top places win.</param>
    public sealed record Preset(int worldID, Sprite menuBossSprite, string firstPlaceSkinKey);
}
