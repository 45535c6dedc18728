namespace Grimhold.Persistence;

/// <summary>Shows the data manager's save conflict on the conflict screen, without a way to cancel.</summary>
public sealed class DataConflictPrompt(UIManager uiManager) : IDataConflictPrompt
{
    public async Task<ConflictResolutionType> Ask(MetaDataSummary remoteProfile, MetaDataSummary currentProfile)
    {
        await Wait.Until(() => uiManager.InitFinished && !uiManager.IsOpen<IDataConflictScreen>());

        var question = new DataConflictScreenProperties(remoteProfile, currentProfile);
        uiManager.Open<IDataConflictScreen>(question);
        return await question.OnSelected.NextAsync();
    }

    public void Close() => uiManager.TryClose<IDataConflictScreen>();
}
