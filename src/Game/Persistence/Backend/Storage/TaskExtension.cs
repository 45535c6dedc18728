namespace Zentar.Nakama.Storage;

public static class TaskExtension
{
    /// <summary>Stops waiting when the token is cancelled. The task itself goes on.</summary>
    public static Task<T> WithExternalToken<T>(this Task<T> task, CancellationToken token) => task.WaitAsync(token);
}
