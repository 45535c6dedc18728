namespace Grimhold.Store;

/// <summary>Stand-in for the hats: the hero goes bareheaded.</summary>
public sealed class HatsController : StandIn<HatsController>
{
    /// <summary>Health that the unlocked hats add.</summary>
    public int totalHPBonus;

    public bool hasSkin;
    public SkinData currSkinData = new();

    public void Init() { }

    /// <summary>Locks the hats again, for a new round through the worlds.</summary>
    public void ResetAll() => (totalHPBonus, hasSkin, currSkinData) = (0, false, new SkinData());
}

/// <summary>What a hat does for its wearer.</summary>
public sealed class SkinData
{
    public int skinID;

    /// <summary>The share of his total health that a second of hits gives back.</summary>
    public float lifeSteal;
}
