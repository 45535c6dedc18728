/*
 * Shows one level of a ladder. SetData writes its number and rewards, while SetActivePart chooses
 * the buttons, the lock, the background and the fade. Neither calls the other, so a change of
 * state can be shown without the rewards being filled again. The reset button only raises an event
 * here, and the saved cooldown is left to its listeners.
 */
namespace Grimhold.Gameplay;

/// <summary>One level of a ladder: its number, its rewards, and what can be done with it.</summary>
public sealed class MissionLadderUIPart : SceneComponent
{
    private const float ClosedOpacity = 0.55f;

    [Authored] public Label lvlText = null!;
    [Authored] public SceneObject playButtonObj = null!;
    [Authored] public SceneObject completeButtonObj = null!;
    [Authored] public SceneObject adsResetButtonObj = null!;
    [Authored] public SceneObject freeInBarObj = null!;
    [Authored] public SceneObject lockObj = null!;
    [Authored] public Image bgImage = null!;
    [Authored] public Sprite notCompleteBGSprite = null!;
    [Authored] public Sprite completeBGSprite = null!;

    /// <summary>Fades a level that is still closed.</summary>
    [Authored] public Group? uIEffect;

    [Authored] public UIResourcesRewardBar[] uIResourcesRewardBars = [];
    [Authored] public readonly WiredEvent onAdsResetButtonPressed = new();

    public enum PartState
    {
        Complete = 0,
        Current = 1,
        Closed = 2,
    }

    public PartState partState { get; private set; }

    public void SetActivePart(PartState partState, bool canPlay)
    {
        this.partState = partState;
        // The current level has two faces. While its cooldown runs (canPlay is false), the play
        // button gives way to the reset button and the bar with the free reset. Complete and
        // closed levels look the same whatever canPlay is.
        var isWaiting = partState == PartState.Current && !canPlay;
        playButtonObj.SetActive(partState == PartState.Current && canPlay);
        completeButtonObj.SetActive(partState == PartState.Complete);
        lockObj.SetActive(partState == PartState.Closed);
        adsResetButtonObj.SetActive(isWaiting);
        freeInBarObj.SetActive(isWaiting);
        bgImage.Sprite = partState == PartState.Complete ? completeBGSprite : notCompleteBGSprite;
        uIEffect?.Alpha = partState == PartState.Closed ? ClosedOpacity : 1;
    }

    public void SetData(int lvl, LootPackData[] lootPackDatas)
    {
        lvlText.Text = $"{lvl}";
        SetLootPackDatas(lootPackDatas);
    }

    public void SetLootPackDatas(LootPackData[] lootPackDatas)
    {
        // Goes by the bars and not by the rewards: with three bars and two rewards the third bar
        // is hidden, and rewards beyond the last bar are not shown.
        foreach (var (index, bar) in uIResourcesRewardBars.Index())
        {
            bar.SetActiveBar(index < lootPackDatas.Length);
            // Paid applies the gem factor to a copy, so the bar shows what a win pays and the
            // configured reward stays as it was.
            if (index < lootPackDatas.Length) bar.SetData(MissionRewards.Paid(lootPackDatas[index]));
        }
    }

    public void AdsReset() => onAdsResetButtonPressed.Invoke();
}
