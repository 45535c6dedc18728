namespace Grimhold.Persistence;

public sealed partial class DataManager
{
    private bool _isInMidChange;

    /// <summary>
    /// Makes changes that must reach the disk all or none, and hands them to it in one local save. No other save can
    /// come in between. Returns whether they were written.
    /// </summary>
    public async Task<bool> SaveTogether(Action changes)
    {
        _isInMidChange = true;
        try
        {
            changes();
        }
        finally
        {
            _isInMidChange = false;
        }

        if (_isStopped) return false;

        using var exitHold = App.HoldExit();
        try
        {
            // The dirty markers stay for the next regular save, which also serves the cloud.
            PrepareSave(localOnly: true);
            await DataHandler.SaveAsync(_containers, ResolutionOfSaves, forceSync: false, localOnly: true);
            return true;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Error(SaveFailed + error.Message);
            TellOfFailure();
            return false;
        }
    }
}
