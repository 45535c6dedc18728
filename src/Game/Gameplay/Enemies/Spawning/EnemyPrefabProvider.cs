namespace Grimhold.Gameplay;

/// <summary>The templates of the enemies, by the names of their types.</summary>
public sealed class EnemyPrefabProvider : ScriptablePrefabReferenceContainer<EnemyPrefabPair, Enemie>
{
    public static string GetAssetIdentifier(Enemie template) => template.enemieData.enemieType.ToString();
}

/// <summary>The name of an enemy type with its template.</summary>
public sealed class EnemyPrefabPair : PrefabPair<Enemie>
{
    public static string[] GetIds() => Enum.GetNames<EnemieType>();
}
