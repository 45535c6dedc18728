namespace Grimhold.Base;

/// <summary>How many of the shards for the next level the player has. A press leads to the boxes in the shop.</summary>
public sealed class UnitShardsProgressUI : SceneComponent
{
    [Authored] public Image _fillBar = null!;
    [Authored] public UnitArtwork? _icon;
    [Authored] public Label _countLabel = null!;
    [Authored] public Button _button = null!;

    public void Show(int has, int target, string unitType = "")
    {
        _fillBar.Fill = target > 0 ? (float)has / target : 1;
        _countLabel.Text = $"{has}/{target}";
        _icon?.SetUp(unitType);
        Object.SetActive(true);
    }

    public void Hide() => Object.SetActive(false);

    protected override void OnWake() => _button.OnClick.Add(BaseLootboxRoom.OpenShop);
}
