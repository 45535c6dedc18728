namespace Grimhold.Progression;

/// <summary>The shards of one kind.</summary>
public sealed class GearShardItemView : SceneComponent
{
    [Authored] public Label? Amount;
    [Authored] public Image TypeIcon = null!;

    /// <param name="amount">Shown in place of the player's balance.</param>
    public void Refresh(Type kind, int? amount = null)
    {
        Amount?.Text = $"{amount ?? GearsManager.Instance.ShardsAmount(kind)}";
        TypeIcon.Sprite = GearsManager.Instance.GetShardTypeIcon(kind);
    }
}

/// <summary>The player's shards of every kind.</summary>
public sealed class ShardsListView : SceneComponent
{
    /// <summary>Further entries are copied from the first one as needed.</summary>
    [Authored] public List<GearShardItemView> ShardItems = [];

    public void Refresh() =>
        ShardItems.Fill([.. GearsManager.Instance.Config.GearConfigurations.Keys], (item, kind) => item.Refresh(kind));
}

/// <summary>The shards that a mission has paid, on its results. Without any it hides itself.</summary>
public sealed class GearMissionRewardsVisual : Element
{
    /// <summary>Further entries are copied from the first one as needed.</summary>
    [Authored] public List<GearShardItemView> ShardItems = [];

    /// <summary>The size of its parent without the strip, and with it.</summary>
    [Authored] public Vector2 ParentControlSize, ParentGearSize;

    public void Refresh()
    {
        var won = GearsManager.IsActivated ? GearsManager.Instance.LastMissionRewards.ToList() : [];
        Rect.ParentRect?.SizeDelta = won.Count == 0 ? ParentControlSize : ParentGearSize;
        if (won.Count == 0) Object.SetActive(false);
        else ShardItems.Fill(won, (item, shards) => item.Refresh(shards.Key, shards.Value));
    }
}
