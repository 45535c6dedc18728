namespace Grimhold.Meta;

/// <summary>Opens the screens of the piggy race, and holds what their views share.</summary>
public sealed class PiggyRaceViewController(
    PiggyRaceManager piggyRace, UIManager uiManager, ActionQueue actionQueue, RewardableContainer rewardables)
{
    private const int QueuePriority = 10;

    /// <summary>The last opening that was asked for, and whether it is that of the result.</summary>
    private (ActionPair? Flow, bool IsFinished) _opening;

    public static string FormatRewardAmount(int value) => value.OnScreen("N0");

    /// <summary>Queues the race screen, unless it is open or on its way in that mode already.</summary>
    public void OpenRaceScreen(bool finished)
    {
        var isShown = uiManager.IsOpen<IPiggyRaceRaceScreen>()
            && uiManager.GetScreen<IPiggyRaceRaceScreen>()!.PropertiesBase is PiggyRaceRaceScreenProperties shown
            && shown.IsFinished == finished;
        var isOnItsWay = _opening.Flow is { } flow && _opening.IsFinished == finished && actionQueue.Holds(flow);
        if (isShown || isOnItsWay) return;

        _opening = (new ActionPair(token => OpenScreen(finished, token), QueuePriority), finished);
        actionQueue.AddAction(_opening.Flow);
    }

    public void ShowResult() => OpenRaceScreen(finished: true);

    public void OpenInfoScreen() => uiManager.TryOpen<IPiggyRaceIntroScreen>();

    public void OpenReadyScreen() => OpenInfoScreen();

    public void OpenAnticipationScreen() => uiManager.TryOpen<IPiggyRaceQueueScreen>();

    /// <summary>Passes on the last standings and the new ones; without earlier standings, the new ones alone.</summary>
    public void FetchDataWithPossibleUpdate(Action<PiggyRaceFetchedData, PiggyRaceFetchedData?> callback)
    {
        var earlier = piggyRace.GetLatestData();
        piggyRace.FetchNowData(() =>
        {
            var latest = piggyRace.GetLatestData()!;
            callback(earlier ?? latest, earlier is null ? null : latest);
        });
    }

    /// <summary>Shows the hat of the main prize if the condition holds and there is one; otherwise hides it.</summary>
    public void UpdateMainRewardIcon(Image target, bool isCondition, SceneObject? container)
    {
        var prize = isCondition && piggyRace.Data.MainRewardId is { Length: > 0 } hatId
            ? rewardables.GetByIdentifier(new(RewardType.Hat, hatId))
            : null;
        if (prize is not null) target.Sprite = prize.RewardsSprites.RewardCardSprite;
        target.Object.SetActive(prize is not null);
        container?.SetActive(prize is not null);
    }

    /// <summary>Whether another flow owns the screen, so that the race should not open by itself now.</summary>
    public bool IsStartBlocked() => !ScreenOwner.IsTurnFree;

    private async Task OpenScreen(bool finished, CancellationToken token)
    {
        await ScreenOwner.Vacancy(token);

        // The race may have ended or been claimed while this waited.
        if (piggyRace.GetState() != (finished ? PiggyRaceState.Finished : PiggyRaceState.Joined)) return;

        PiggyRaceRaceScreenProperties? properties = null;
        FetchDataWithPossibleUpdate((origin, updated) => properties = new(origin, updated, finished));
        await Wait.Until(() => properties is not null, token);

        await uiManager.OpenAndWaitTillClosed<IPiggyRaceRaceScreen>(token, properties);
        if (token.IsCancellationRequested) uiManager.TryClose<IPiggyRaceRaceScreen>();
    }
}
