namespace Grimhold.Gameplay;

/// <summary>One floating number of used oxygen.</summary>
public sealed class OxygenDrop : FloatingNumber<OxygenDropController>
{
    public void SetData(int amount) => textMesh.Text = $"-{StringFormats.FormatInt(amount)}<sprite=0>";
}
