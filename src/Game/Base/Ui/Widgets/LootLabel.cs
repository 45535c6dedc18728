namespace Grimhold.Base;

/// <summary>A price in loot, after its icon. It may be set in every frame.</summary>
public sealed class LootLabel : SceneComponent
{
    [Authored] public Label _label = null!;

    /// <summary>Shows 1,500 as "1.5K".</summary>
    [Authored] public bool _formatPrice;

    private (int Amount, LootType Type)? _shown;

    public void SetUp(int amount, LootType lootType)
    {
        if (_shown == (amount, lootType)) return;

        _shown = (amount, lootType);
        _label.Text = amount < 1
            ? LocaHelper.GetText("l_free").ToUpperInvariant()
            : $"<sprite name=\"{lootType}\">{(_formatPrice ? amount.ReturnWithUnit(2) : amount)}";
    }

    /// <summary>The language may have changed by the time the label is shown again.</summary>
    protected override void OnDisabled() => _shown = null;
}
