namespace Grimhold.Gameplay;

/// <summary>One floating damage number.</summary>
public sealed class DamageDrop : FloatingNumber<DamageDropController>
{
    /// <summary>Amounts below this are written in full, which does not allocate.</summary>
    private const int FirstShortened = 1000;

    public void SetData(BigInteger damageAmount, Color textColor, float scale)
    {
        SetData(damageAmount);
        (textMesh.Color, Scale) = (textColor, scale);
    }

    public void SetData(BigInteger damageAmount)
    {
        if (damageAmount.Sign >= 0 && damageAmount < FirstShortened) textMesh.SetNumber((int)damageAmount);
        else textMesh.Text = StringFormats.FormatBigInt(damageAmount);
    }
}
