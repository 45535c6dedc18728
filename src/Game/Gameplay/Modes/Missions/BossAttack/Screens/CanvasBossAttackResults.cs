/*
 * Presents the outcome of a fight through setters for the tokens, the status and the boss's
 * remaining health. EnableMenu then opens the menu and holds back the next button for a moment,
 * and LeaveMission passes the exit on to BossAttackController.
 */
namespace Grimhold.Gameplay;

/// <summary>The results of an attempt on the boss.</summary>
public sealed class CanvasBossAttackResults : SceneComponent
{
    private const float SecondsBeforeButton = 0.7f;

    [Authored] public UIMenu menu = null!;
    [Authored] public UIResourcesRewardBar resourcesRewardBar = null!;
    [Authored] public Label statusText = null!;
    [Authored] public Image healthFill = null!;
    [Authored] public SceneObject nextButtonObj = null!;

    public void SetRewardResource(BigInteger amount) =>
        resourcesRewardBar.SetData(MissionRewards.Pack(LootType.BossAttackToken, amount));

    public void SetStatus(string text) => statusText.Text = text;

    public void SetHealthLeft(float share) => healthFill.Fill = share;

    public void EnableMenu() => Run(Open());

    public void LeaveMission() => BossAttackController.instance.LeaveMission();

    private IEnumerator<Wait> Open()
    {
        nextButtonObj.SetActive(false);
        menu.Open();
        // The delay is counted from when the menu is active, and in real seconds, so a paused game
        // clock does not stop it.
        yield return Wait.Until(() => menu.isActive);
        yield return Wait.RealSeconds(SecondsBeforeButton);
        nextButtonObj.SetActive(true);
    }
}
