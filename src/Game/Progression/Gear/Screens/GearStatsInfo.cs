namespace Grimhold.Progression;

/// <summary>One stat of a piece: its value, and what that will become.</summary>
public sealed class GearStatsInfo : SceneComponent
{
    [Authored] public Label Title = null!, Current = null!, Next = null!;
    [Authored] public Image Icon = null!;
    [Authored] public SceneObject Arrow = null!;

    /// <summary>In the order of <see cref="ShopBonusType"/>.</summary>
    [Authored] public Sprite[] StatIcons = [];

    public void Refresh(StatInfo statInfo, bool useArrow)
    {
        var changes = useArrow && statInfo.Next != statInfo.Current;
        (Title.Text, Icon.Sprite) = (statInfo.LocalizedTitle, StatIcons[(int)statInfo.Type]);
        (Current.Text, Next.Text) = (statInfo.Current, changes ? statInfo.Next : "");
        Arrow.SetActive(changes);
        Next.Object.SetActive(changes);
    }
}
