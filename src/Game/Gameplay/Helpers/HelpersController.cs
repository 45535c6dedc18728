namespace Grimhold.Gameplay;

/// <summary>Stand-in for the helper characters: none walks with the hero.</summary>
public sealed class HelpersController : StandIn<HelpersController>
{
    public bool isCoinsActive;
    public bool isLootActive;
    public bool isSpeedActive;
    public bool isDamageActive;

    private readonly HelperData[] _helperDatas = [new(), new(), new(), new()];

    public HelperData GetHelperDataOfType(HelperType type) => _helperDatas[(int)type];
}

/// <summary>What one kind of helper character is worth.</summary>
public sealed class HelperData
{
    /// <summary>Factor on coins, loot, speed or damage while the helper is active.</summary>
    public float bonusMul = 1;
}
