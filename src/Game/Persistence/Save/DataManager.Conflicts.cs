namespace Grimhold.Persistence;

public sealed partial class DataManager
{
    /// <summary>Real seconds. A silent server must not keep the player from what he has paid for.</summary>
    private const double LongestSettling = 5;

    /// <summary>Real seconds after which the player has come back to the game, and not only to its window.</summary>
    private const double ShortestReturn = 1;

    [Inject(Optional = true)] private readonly IDataConflictPrompt? _conflictPrompt = null;

    private bool _isResolvingDataConflict;

    /// <summary>
    /// Asks the cloud whether another device has saved and, if so, the player which save to keep. Goods that come after
    /// this go into the one that he keeps.
    /// </summary>
    public async Task SettleConflicts()
    {
        var question = IsAnonymous ? Task.CompletedTask : SaveToCloudAsync();
        var end = Time.Real.Seconds + LongestSettling;
        await Wait.Until(() =>
            _isDisposed || (!_isResolvingDataConflict && (question.IsCompleted || Time.Real.Seconds >= end)));
    }

    /// <summary>If another device has saved, the player is asked before he has played on here.</summary>
    private async Task SettleConflictsOfAbsence()
    {
        // If he leaves at once, no upload may be under way, since it would hold up the last one.
        await Wait.RealSeconds(ShortestReturn);

        // The session may have run out meanwhile, too.
        var end = Time.Real.Seconds + LongestSettling;
        await Wait.Until(() => _isDisposed || _cloudSaveManager.IsAuthenticated || Time.Real.Seconds >= end);
        if (!_isDisposed) await SettleConflicts();
    }

    private async Task ResolveRemoteDataConflict()
    {
        if (_isResolvingDataConflict || _isStopped || _conflictPrompt is null) return;

        _isResolvingDataConflict = true;
        try
        {
            // Nobody else saves to an anonymous account, and the next save knows that. Without a response it tries again.
            var login = _cloudSaveManager.LoginHandler;
            if (!login.IsLoggedIn() && !await login.ConfirmLogin()) return;

            if (await AskWhichSaveToKeep(_conflictPrompt) is { } choice && !_isDisposed)
                await Keep(choice, _conflictPrompt);
        }
        finally
        {
            _isResolvingDataConflict = false;
        }
    }

    private async Task Keep(ConflictResolutionType choice, IDataConflictPrompt prompt)
    {
        if (choice == ConflictResolutionType.Remote)
        {
            GiveWayToCloud();
            ApplicationState.ReloadGame();
            return;
        }

        // Without a response nothing is settled, and the next save asks again.
        if (await DataHandler.InheritFromCloud() && !_isDisposed) await ReplaceCloud(choice);
        prompt.Close();
    }

    private async Task ReplaceCloud(ConflictResolutionType choice)
    {
        Log.Info($"[DataSave] Running a force sync with {choice}");

        // All of this save replaces the other. Its latest changes alone would leave a mixture of both in the cloud.
        foreach (var container in _containers) container.SetCloudDirty();
        await Wait.Until(() => IsIdle);
        await SaveAllAsync(choice, forceSync: true, localOnly: false);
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
