namespace Grimhold.Store;

/// <summary>The templates of the hats, under their ids as decimal text.</summary>
public sealed class PlayerInGameHatsProvider : ScriptablePrefabReferenceContainer<PlayerHatPrefabPair, PlayerHat>
{
    public static string GetAssetIdentifier(PlayerHat model) => $"{model.hatID}";
}

/// <summary>The template of one hat.</summary>
public sealed class PlayerHatPrefabPair : PrefabPair<PlayerHat>
{
    public int hatID;

    public override string Identifier
    {
        get => $"{hatID}";
        set => hatID = int.TryParse(value, out var id) ? id : hatID;
    }
}
