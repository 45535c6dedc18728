using System.Globalization;

namespace Gameplay.Core.Levels.Data;

/// <summary>The templates of one kind of world, by their index.</summary>
public sealed class WorldPrefabContainer : SerializedPrefabReferenceContainer<WorldPrefabPair, World>
{
    /// <summary>The number in a template's name: "7" for "World_7", and "0" where there is none.</summary>
    public static string GetAssetIdentifier(World template)
    {
        var pieces = template.Object.Name.Split('_');
        return new WorldPrefabPair { Identifier = pieces[Math.Min(1, pieces.Length - 1)] }.Identifier;
    }
}

/// <summary>One world of a container.</summary>
public sealed class WorldPrefabPair : PrefabPair<World>
{
    public uint levelIndex;

    public override string Identifier
    {
        get => levelIndex.ToString(CultureInfo.InvariantCulture);
        set => levelIndex = uint.TryParse(value, out var index) ? index : levelIndex;
    }
}
