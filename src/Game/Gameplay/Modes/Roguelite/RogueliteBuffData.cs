namespace Grimhold.Gameplay;

/// <summary>The look of a perk's card: its icon, the text keys of its name and description, its background.</summary>
public sealed record RogueliteBuffData(
    RogueliteBuffType BuffType, Sprite BuffSprite, string BuffNameLoca, string BuffDescLoca, Gradient BgColor)
    : IIdentifiableData
{
    public string Identifier => BuffType.ToString();
}

/// <summary>The looks of all perks. The first stands in for a perk that has none.</summary>
public sealed class RogueliteBuffDataProvider(List<RogueliteBuffData> looks)
    : SingletonScriptable<RogueliteBuffDataProvider>
{
    private readonly AssetProvider<RogueliteBuffData> _looks = new(looks);

    public IReadOnlyList<RogueliteBuffData> BuffData => _looks.Assets;

    public RogueliteBuffData? GetBuffData(RogueliteBuffType buffType) => _looks.GetAssetOrDefault(buffType.ToString());
}
