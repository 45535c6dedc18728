namespace Grimhold.Gameplay;

/// <summary>A menu that lists the store's packs of boss tokens. No button leads to it.</summary>
public sealed class BossAttackPurchaseTokensUI : SceneComponent
{
    [Authored] public CustomLootBarUI[] customLootBarUIs = [];

    public void SetLootBars(int id, BigInteger value) => customLootBarUIs[id].UpdateBar(value);

    public void SetActiveUI(bool value)
    {
        if (value) Require<UIMenu>().Open();
        else Require<UIMenu>().Close();
    }
}
