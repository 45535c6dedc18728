namespace Grimhold.Gameplay;

/// <summary>Stand-in for a world's pallets of loot: there are none.</summary>
public sealed class Pallets : SceneComponent
{
    public void InitPallets() { }
}
