namespace Grimhold.Persistence;

public sealed partial class DataManager
{
    private const int FailureNoticeId = -1;
    private const string SaveFailed = "[DataSave] Saving received an exception!\n ";

    /// <summary>Real seconds after which the player is told again that his game cannot be saved.</summary>
    private const double FailureNoticePause = 120;

    /// <summary>The upload with which the game went to rest, until its response is heard.</summary>
    private Task<bool> _lastUpload = Task.FromResult(false);

    private double _nextFailureNotice;
    private bool _willSaveNextFrame;
    private bool _hasOngoingSaveCall;
    private bool _hasAwaitingSaveCall;

    private ConflictResolutionType ResolutionOfSaves =>
        IsAnonymous ? ConflictResolutionType.Local : ConflictResolutionType.Exception;

    private bool IsIdle => _isDisposed || !(_hasOngoingSaveCall || _hasAwaitingSaveCall);

    /// <summary>
    /// Asks for a save. Only the first request of a frame counts, and it decides whether the save is local only.
    /// </summary>
    public void SaveNextFrame(bool localOnly = false)
    {
        if (!_willSaveNextFrame) SaveNextFrameAsync(localOnly).Forget();
    }

    /// <summary>Completes with the save that it starts, or at once if one has been asked for already.</summary>
    public async Task SaveNextFrameAsync(bool localOnly = false)
    {
        if (_willSaveNextFrame) return;

        _willSaveNextFrame = true;
        await Wait.NextFrame();
        _willSaveNextFrame = false;
        if (!_isDisposed) await SaveAllAsync(ResolutionOfSaves, forceSync: false, localOnly);
    }

    /// <summary>
    /// Starts writing a local save within the call, ahead of any queued one. For a change to both the preferences and a
    /// container, which must not reach the disk one without the other.
    /// </summary>
    public void SaveNow()
    {
        if (_isStopped || _isInMidChange) return;

        if (_hasOngoingSaveCall || _hasAwaitingSaveCall)
        {
            // Files are written in order, so these are the ones that remain. The dirty markers are left to the save
            // that is running.
            PrepareSave(localOnly: true);
            DataHandler.SaveAsync(_containers, ResolutionOfSaves, forceSync: false, localOnly: true).Forget();
        }
        else
        {
            SaveAllAsync(ResolutionOfSaves, forceSync: false, localOnly: true).Forget();
        }
    }

    /// <summary>A full save that no cooldown holds back. Returns whether the cloud has the whole game.</summary>
    public async Task<bool> SaveToCloudAsync()
    {
        await Wait.Until(() => IsIdle);
        return await SaveAllAsync(ResolutionOfSaves, forceSync: true, localOnly: false);
    }

    /// <summary>For the time until a reload: the game in memory is no longer the one to keep.</summary>
    public void StopSaving() => _isStopped = true;

    /// <summary>The player keeps the cloud's save, which the reload that must follow loads.</summary>
    public void GiveWayToCloud()
    {
        StopSaving();
        DataHandler.ReleaseLocalSave();
    }

    /// <summary>
    /// The player may go on at another device, so the cloud gets what it lacks, too. The request leaves within the call,
    /// and the response is heard when the game goes on or closes.
    /// </summary>
    private void SaveBeforeRest()
    {
        if (App.IsClosing) SaveNow();
        else if (!_isStopped && !_isInMidChange) _lastUpload = IsIdle ? SaveToCloudAsync() : SendUnsent();
    }

    /// <summary>The last upload of the run, unless the game has sent all before it came to rest.</summary>
    private async Task SaveBeforeExit()
    {
        if (_isStopped) return;

        using var exitHold = App.HoldExit();
        if (!await _lastUpload) await SendUnsent();
    }

    /// <summary>
    /// Waits for nothing, not even for a save that is under way. The dirty markers are left to that, or to the next one.
    /// </summary>
    private async Task<bool> SendUnsent()
    {
        try
        {
            PrepareSave(localOnly: false);
            return await DataHandler.SaveAsync(_containers, ResolutionOfSaves, forceSync: true, localOnly: false);
        }
        catch (RemoteDataConflictException conflict)
        {
            Log.Info(SaveFailed + conflict.Message);
        }
        catch (Exception error)
        {
            Log.Error(SaveFailed + error.Message);
        }

        return false;
    }

    // One save runs and at most one waits. The waiting one picks its containers when it starts, so it covers later
    // requests too.
    private async Task<bool> SaveAllAsync(ConflictResolutionType resolutionType, bool forceSync, bool localOnly)
    {
        Log.Info("[DataSave] Received save call");
        if (_hasAwaitingSaveCall)
        {
            Log.Info("[DataSave] Save queue is full!");
            await Wait.Until(() => IsIdle);
            return false;
        }

        if (_hasOngoingSaveCall)
        {
            Log.Info("[DataSave] Second save queued");
            _hasAwaitingSaveCall = true;
            await Wait.Until(() => _isDisposed || !_hasOngoingSaveCall);
            _hasAwaitingSaveCall = false;
        }

        if (_isDisposed || _isStopped) return false;

        using var exitHold = App.HoldExit();
        _hasOngoingSaveCall = true;
        try
        {
            return await WriteChanges(resolutionType, forceSync, localOnly);
        }
        catch (RemoteDataConflictException conflict)
        {
            Log.Info(SaveFailed + conflict.Message);
            ResolveRemoteDataConflict().Forget();
            return false;
        }
        catch (Exception error)
        {
            // The dirty markers stay, so the next save tries the same containers again.
            Log.Error(SaveFailed + error.Message);
            if (error is IOException or UnauthorizedAccessException) TellOfFailure();
            return false;
        }
        finally
        {
            _hasOngoingSaveCall = false;
        }
    }

    // Nobody should play for an hour and only then learn that the disk was full.
    private void TellOfFailure()
    {
        if (_isDisposed || !InitFinished || Time.Real.Seconds < _nextFailureNotice) return;

        _nextFailureNotice = Time.Real.Seconds + FailureNoticePause;
        Tell("save_failed_title", "save_failed_body");
    }

    private static void Tell(string titleKey, string bodyKey)
    {
        var (title, body) = (LocaHelper.GetText(titleKey), LocaHelper.GetText(bodyKey));
        Notices.Show(new(FailureNoticeId, nameof(DataManager), title, body, Time.Device.GetUtcNow()));
    }

    private async Task<bool> WriteChanges(ConflictResolutionType resolutionType, bool forceSync, bool localOnly)
    {
        Log.Info("[DataSave] Starting save");

        // The last upload is on its way, and this only adds what a closing window still pays out.
        localOnly |= App.IsClosing;
        if (!localOnly) _saveTimer.RunTimer(RegularSaveSeconds);

        var chosen = PrepareSave(localOnly);
        if (chosen.Length == 0)
        {
            Log.Info("[DataSave] Nothing to save!");
            return true;
        }

        var saveStartTime = StringFormats.GetCurrentUtcDateTime();
        foreach (var container in chosen) container.OnSaveStarted();
        var cloudWriteSuccess = await DataHandler.SaveAsync(_containers, resolutionType, forceSync, localOnly);
        if (_isDisposed) return false;

        Log.Info("[DataSave] Save done");
        foreach (var container in chosen) container.OnSaveDone(saveStartTime, localOnly, cloudWriteSuccess);
        return cloudWriteSuccess;
    }

    private DataContainer[] PrepareSave(bool localOnly)
    {
        // One container that fails here must not keep all the others from being saved.
        foreach (var container in _containers)
        {
            Log.Guard(static container => container.OnBeforeSave(), container, container.GetType().Name);
            if (!localOnly)
                Log.Guard(static container => container.OnBeforeUpload(), container, container.GetType().Name);
        }

        return Array.FindAll(_containers, container => container.NeedsSave(localOnly));
    }
}
