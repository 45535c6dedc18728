namespace Grimhold.Meta;

/// <summary>The feature switch of the player's portrait.</summary>
public static class AvatarController
{
    /// <summary>Portraits came with the piggy race, and share its switch.</summary>
    public static bool IsEnabled => ConfigManager.Instance.Get<PiggyRaceConfig>().IsEnabled;
}

/// <summary>Holds the player's portrait. A picture file that is dropped on the window replaces it.</summary>
public sealed class AvatarHandler : IInitializableAfterAll, IDisposable
{
    private readonly CancellationTokenSource _lifetime = new();

    /// <summary>Pictures are loaded one after the other, so the last one dropped is the one that stays.</summary>
    private Task _loading = Task.CompletedTask;

    public event Action? OnAvatarChanged;

    /// <summary>Null until it has been loaded.</summary>
    public Sprite? Avatar { get; private set; }

    public void OnAllInitFinished()
    {
        AvatarUtils.OnAvatarLoaded += SetAvatar;
        App.FileDropped += OnFileDropped;
        (_loading = AvatarUtils.LoadSavedAvatar(_lifetime.Token)).Forget();
    }

    public void Dispose()
    {
        _lifetime.Cancel();
        AvatarUtils.OnAvatarLoaded -= SetAvatar;
        App.FileDropped -= OnFileDropped;
    }

    private void OnFileDropped(string path) => (_loading = LoadAfter(_loading, path)).Forget();

    private async Task LoadAfter(Task earlier, string path)
    {
        await Wait.Until(() => earlier.IsCompleted, _lifetime.Token);
        await AvatarUtils.LoadPickedAvatar(path, _lifetime.Token);
    }

    private void SetAvatar(Sprite avatar)
    {
        Avatar = avatar;
        Log.GuardEach(OnAvatarChanged);
    }
}
