namespace HelperSystems.DataSystem.CloudSave.Nakama;

/// <summary>Asks whether this version may still be played.</summary>
public interface IForcedUpdateHandler
{
    /// <summary>Ends when loading may go on, and never if the player must update first.</summary>
    Task CheckVersion();
}

/// <summary>Stand-in for the forced-update check: every version may be played.</summary>
public sealed class NakamaForcedUpdateHandler : IForcedUpdateHandler
{
    internal Task Answer { get; set; } = Task.CompletedTask;

    public Task CheckVersion() => Answer;
}
