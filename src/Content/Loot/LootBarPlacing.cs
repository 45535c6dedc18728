namespace Grimhold.Content;

/// <summary>Puts the bars of coins and gems side by side at the top, and the materials down the left edge.</summary>
internal sealed class LootBarPlacing : SceneComponent
{
    private const float TreasureStep = 284;
    private const float FirstMaterialTop = 106;
    private const float MaterialStep = 82;
    private const float MaterialScale = 0.82f;

    public void Arrange()
    {
        var (treasures, materials) = (0, 0);
        foreach (var child in Object.Children)
        {
            if (child.Get<LootBar>() is not { isActive: true } bar) continue;

            var isTreasure = bar.lootType is LootType.Coin_1 or LootType.Gem_1;
            bar.Transform.LocalScale = new Vector3(isTreasure ? 1 : MaterialScale);
            bar.Rect.Position = isTreasure
                ? new Vector2(TreasureStep * treasures++, 0)
                : new Vector2(0, -FirstMaterialTop - MaterialStep * materials++);
        }
    }
}
