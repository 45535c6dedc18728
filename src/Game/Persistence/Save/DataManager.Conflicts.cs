namespace Grimhold.Persistence;

public sealed partial class DataManager
{
    [Inject(Optional = true)] private readonly IDataConflictPrompt? _conflictPrompt = null;

    private bool _isResolvingDataConflict;

    private async Task ResolveRemoteDataConflict()
    {
        if (_isResolvingDataConflict || _conflictPrompt is null) return;

        ConflictResolutionType? answer;
        _isResolvingDataConflict = true;
        try
        {
            answer = await AskWhichSaveToKeep(_conflictPrompt);
        }
        finally
        {
            _isResolvingDataConflict = false;
        }

        if (_isDisposed || answer is not { } choice) return;

        if (choice == ConflictResolutionType.Remote)
        {
            // The player is signed in, so the load after the reload takes the cloud's copies.
            ApplicationState.ReloadGame();
            return;
        }

        Log.Info($"[DataSave] Running a force sync with {choice}");
        await SaveAllAsync(choice, forceSync: true, localOnly: false);
        _conflictPrompt.Close();
    }

    private async Task<ConflictResolutionType?> AskWhichSaveToKeep(IDataConflictPrompt prompt)
    {
        var current = Get<MetaData>().GetSummaryWithUpdate();
        if (await DataHandler.ReadFromCloud<MetaData>() is { } remote)
            return _isDisposed ? null : await prompt.Ask(remote.GetSummaryWithUpdate(), current);

        Log.Error("Could not load remote meta, skip conflict resolution");
        return null;
    }
}
