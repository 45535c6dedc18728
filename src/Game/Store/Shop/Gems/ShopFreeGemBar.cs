namespace Grimhold.Store;

/// <summary>One step of the free gems. The steps wind through their rows: to the right, down, and back.</summary>
public sealed class ShopFreeGemBar : Element
{
    public const int DaisyRowButtonCount = 4;

    [Authored] public Image bgImg = null!;
    [Authored] public Label amountText = null!;
    [Authored] public UINotific uINotific = null!;
    [Authored] public SceneObject claimedMark = null!;

    /// <summary>The arrows to the next step, of which at most one is shown.</summary>
    [Authored] public SceneObject linkRight = null!, linkLeft = null!, linkDown = null!;

    [Authored] public Color claimedColor = Color.White, finalColor = Color.White;

    /// <param name="claimed">How many steps of the ladder have been claimed.</param>
    public void Show(int index, int stepCount, int claimed, ulong gems)
    {
        var (row, place) = Math.DivRem(index, DaisyRowButtonCount);
        var (isLast, endsRow) = (index + 1 == stepCount, place == DaisyRowButtonCount - 1);

        amountText.Text = gems.ToString();
        bgImg.Color = index < claimed ? claimedColor : isLast ? finalColor : Color.White;
        claimedMark.SetActive(index < claimed);
        uINotific.SetActiveNotific(index == claimed);

        linkDown.SetActive(!isLast && endsRow);
        linkRight.SetActive(!isLast && !endsRow && row % 2 == 0);
        linkLeft.SetActive(!isLast && !endsRow && row % 2 == 1);
    }
}
