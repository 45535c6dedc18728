using Gameplay.ReviveLoot.Data.Save;

namespace Grimhold.Gameplay;

/// <summary>One kind of loot in the grave.</summary>
public sealed class PlayerGraveResourceItem : Element
{
    [Authored] public Label _amountText = null!;
    [Authored] public Image _lootImage = null!;

    public void SetLootItem(LootType type, BigInteger amount)
    {
        _amountText.Text = StringFormats.FormatBigInt(amount);
        _lootImage.Sprite = LootController.instance.GetLootDataByType(type).LootSprite;
    }
}

/// <summary>All that lies in the grave. It is filled once, since its screens are made for each opening.</summary>
public sealed class PlayerGraveResourceList : Element
{
    /// <summary>A hidden template, whose copies go beside it.</summary>
    [Authored] public PlayerGraveResourceItem _playerGraveResourceItem = null!;

    [Authored] public SceneObject _noLootText = null!;

    public void Show(ReviveLootData grave)
    {
        _noLootText.SetActive(grave.GraveLoots.Count == 0);
        foreach (var (type, amount) in grave.GraveLoots)
            _playerGraveResourceItem.Copy(Object, active: true).SetLootItem(type, amount);
    }
}
