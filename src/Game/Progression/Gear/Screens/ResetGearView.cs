/*
 * Show fills the dialog with one piece and the amounts that its reset would return, and remembers
 * the piece for OnConfirmClicked, so Show has to come before a confirmation.
 */
namespace Grimhold.Progression;

/// <summary>Asks before a piece is dismantled, and shows the refund.</summary>
public sealed class ResetGearView : SceneComponent
{
    [Authored] public GearItemView GearView = null!;
    [Authored] public Label SoftEarned = null!, ShardsEarned = null!;
    [Authored] public GearShardItemView ShardItemView = null!;

    private GearInstance _gear = null!;

    public void Show(GearInstance gear)
    {
        _gear = gear;
        GearView.Refresh(gear);
        ShardItemView.Refresh(gear.Kind);
        (SoftEarned.Text, ShardsEarned.Text) = ($"x{gear.GetResetSoft()}", $"x{gear.GetResetShards()}");
        Object.SetActive(true);
    }

    public void OnConfirmClicked()
    {
        _gear.Reset();
        Sound.Play(SoundKeys.Splinter);
        // The popup above still describes the piece as it was before the reset, so it closes along
        // with this dialog.
        FindAbove<GearInfosPopup>()?.Hide();
        OnCloseClicked();
    }

    public void OnCloseClicked() => Object.SetActive(false);
}
