namespace Grimhold.Meta;

/// <summary>The look of a league.</summary>
/// <param name="Identifier">The id of its tier.</param>
/// <param name="TopPercentage">Its players are told that they are among the best so many per cent.</param>
/// <param name="LocaKey">The key of its name.</param>
/// <param name="WidgetColor">Of the leagues button, from the top down.</param>
public sealed record LeagueTierSkin(
    string Identifier, Sprite Sprite, int TopPercentage, string LocaKey, Gradient WidgetColor) : IIdentifiableData;

/// <summary>The looks of all leagues.</summary>
public sealed class LeagueTierSkinsDatabase(List<LeagueTierSkin> list)
{
    public const string AssetName = "LeagueTierSkins";

    private readonly DataDictionary<LeagueTierSkin> skins = new(list);

    /// <summary>A league without a skin uses the first. Null only if there is none at all.</summary>
    public LeagueTierSkin? GetLeagueTierSkinDataOrDefault(string leagueID) => skins.FirstOrDefault(leagueID);
}
