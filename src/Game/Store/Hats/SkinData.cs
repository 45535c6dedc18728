namespace Grimhold.Store;

/// <summary>One hat: what it costs, and what it does for its owner.</summary>
[Shared]
public sealed class SkinData
{
    /// <summary>Equals its place in the catalogue.</summary>
    public int skinID;

    public string nameKey = "";
    public Sprite? icoSprite;

    /// <summary>Health that owning it adds while the upgrade system is off.</summary>
    public int plusHPValue;

    /// <summary>In coins.</summary>
    public BigInt price = new();

    /// <summary>It is a reward and never sold.</summary>
    public bool isPremium;

    /// <summary>The share of the wearer's total health that a second of hits gives back.</summary>
    public float lifeSteal;

    /// <summary>It is for sale, and the player can pay for it.</summary>
    public bool canBuy { get; internal set; }

    /// <summary>It is owned.</summary>
    public bool isOpen { get; private set; }

    public void SetOpen(bool value) => isOpen = value;

    /// <summary>The health bonus, less the share that a run with perks takes away.</summary>
    public int GetPlusHpValue() => ConfigManager.Instance.Get<RogueliteConfig>() is { IsConfigActive: true } run
        ? plusHPValue - Mathf.RoundToInt(run.HatDecreasePercentage * plusHPValue)
        : plusHPValue;
}
