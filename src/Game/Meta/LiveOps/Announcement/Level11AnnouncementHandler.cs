namespace Grimhold.Meta;

/// <summary>Whether the last world is announced at all.</summary>
public sealed class Level11AnnouncementConfig
{
    public bool IsEnabled = true;
}

/// <summary>Remembers in the saved game that the announcement has been shown.</summary>
public static class Level11AnnouncementPopupState
{
    private const string SeenKey = "Level11AnnouncementPopup_Seen";

    public static bool HasBeenSeen => Values.GetBoolValue(SeenKey);

    private static GenericDataContainer Values => DataManager.Instance.Get<GenericDataContainer>();

    /// <summary>Saved at once, or a game that is closed behind the popup would show it again.</summary>
    public static void MarkAsSeen()
    {
        Values.SetBoolValue(SeenKey, true);
        DataManager.Instance.SaveNow();
    }

    public static void Reset() => Values.SetBoolValue(SeenKey, false);
}

/// <summary>Announces the last world once, at the first start of play after the first world.</summary>
public sealed class Level11AnnouncementHandler(
    DataManager dataManager, ConfigManager configManager, ActionQueue actionQueue, UIManager uiManager)
    : IInitializableAfterAll
{
    private const int Priority = 0;

    public void OnAllInitFinished()
    {
        var isPastFirstWorld = dataManager.Get<ProgressData>() is { PrestigeLevel: > 1 } or { StoryLevel: > 1 };
        if (isPastFirstWorld && configManager.Get<Level11AnnouncementConfig>().IsEnabled) ShowPopup();
    }

    public void ShowPopup()
    {
        if (!Level11AnnouncementPopupState.HasBeenSeen) actionQueue.AddAction(new ActionPair(Show, Priority));
    }

    private async Task Show(CancellationToken token)
    {
        await ScreenOwner.Turn(token);
        await uiManager.OpenAndWaitTillClosed<ILevel11AnnouncementPopup>(token);
        if (token.IsCancellationRequested) uiManager.TryClose<ILevel11AnnouncementPopup>();
    }
}
