/*
 * Draws one reward as available, claimed or locked, and pays it on a press. A subclass supplies
 * State and Claim, and calls Show once it can answer for State. OnClick does not redraw, so a
 * changed state is seen only after another Show.
 */
using static Grimhold.Meta.BattlePassUtils;

namespace Grimhold.Meta;

/// <summary>One reward on a track of levels. A press claims it.</summary>
public abstract class TrackRewardButton : SceneComponent
{
    [Authored] public Image _rewardIcon = null!;
    [Authored] public Label _rewardQuantity = null!;
    [Authored] public SceneObject _availableVisual = null!, _claimedVisualIcon = null!, _lockedVisual = null!;
    [Authored] public Effect _claimPS = null!;

    protected abstract RewardState State { get; }

    public void OnClick()
    {
        // State is asked for again here, so what was last drawn does not decide whether the press
        // counts.
        if (State != RewardState.Unlocked) return;

        _claimPS.Play();
        Sound.Play(SoundKeys.Reward);
        Claim();
    }

    protected abstract void Claim();

    protected void Show(BattlePassUtils.RewardData? reward)
    {
        var state = State;
        _availableVisual.SetActive(state == RewardState.Unlocked);
        _claimedVisualIcon.SetActive(state == RewardState.Claimed);
        _lockedVisual.SetActive(state is RewardState.NotAvailable or RewardState.Locked);
        // Without a reward the three visuals are still set, but the old icon and quantity stay.
        if (reward is not var (type, quantity)) return;

        _rewardIcon.Sprite = GetIconFor(type, state == RewardState.Claimed);
        _rewardQuantity.Text = FormatQuantity(type, quantity);
    }
}
