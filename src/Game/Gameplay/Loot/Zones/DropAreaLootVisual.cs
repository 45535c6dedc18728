namespace Grimhold.Gameplay;

/// <summary>One counter of a zone: an icon, and what was delivered over what is asked for.</summary>
public sealed class DropAreaLootVisual : SceneComponent
{
    [Authored] public Label amountText = null!;
    [Authored] public Image lootSpriteRenderer = null!;
    [Authored] public LootType lootType;

    /// <summary>The colour of the text once nothing is missing.</summary>
    [Authored] public Color paidColor = Color.White;

    public void SetActive(bool value) => Object.SetActive(value);

    public void UpdateData(int currAmount, int totalAmount, Sprite sprite)
    {
        UpdateData(currAmount, totalAmount);
        UpdateSprite(sprite);
    }

    public void UpdateData(string text, Sprite sprite)
    {
        UpdateText(text);
        UpdateSprite(sprite);
    }

    public void UpdateData(BigInteger currAmount, BigInteger totalAmount)
    {
        UpdateText($"{StringFormats.FormatBigInt(currAmount)}/{StringFormats.FormatBigInt(totalAmount)}");
        amountText.Color = currAmount >= totalAmount ? paidColor : Color.White;
    }

    public void UpdateText(string text) => amountText.Text = text;

    public void UpdateSprite(Sprite sprite) => lootSpriteRenderer.Sprite = sprite;
}
