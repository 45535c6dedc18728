using SkiaSharp;

namespace Grimhold.Meta;

/// <summary>The portrait of a player who has not chosen one.</summary>
public sealed class AvatarDefaultTextureContainer : SingletonScriptable<AvatarDefaultTextureContainer>
{
    public required Sprite defaultTexture { get; init; }
}

/// <summary>Loads and saves the player's portrait. It stays on this device and is never sent to the server.</summary>
public static class AvatarUtils
{
    public const string AvatarFileName = "AvatarFileName";

    private const string SavedFile = AvatarFileName + ".png";
    private const int DefaultSide = 256;
    private const float ToastSeconds = 3;

    static AvatarUtils() => Statics.OnNewRun(() => OnAvatarLoaded = null);

    public static event Action<Sprite>? OnAvatarLoaded;

    /// <summary>There is no gallery to pick from, so the player is told to drop a file on the window.</summary>
    public static void SelectAvatar() => ShowToast("avatar_drop_hint");

    /// <summary>A file that is missing or unreadable is replaced by the default portrait.</summary>
    public static async Task LoadSavedAvatar(CancellationToken token)
    {
        Files.FinishWrites();
        var path = Files.PathOf(SavedFile);
        var fallback = AvatarDefaultTextureContainer.GetInstance()?.defaultTexture;
        var saved = await Background.Run(() => PictureFile.Read(path));
        token.ThrowIfCancellationRequested();

        if (saved is not null) OnAvatarLoaded?.Invoke(ConvertTextureToSprite(saved));
        else if (fallback is not null) await SaveAvatarTexture(await Background.Run(() => Paint(fallback)), token);
    }

    /// <summary>A file that is not a usable image changes nothing.</summary>
    public static async Task LoadPickedAvatar(string path, CancellationToken token)
    {
        var picked = await Background.Run(() => PictureFile.Read(path));
        token.ThrowIfCancellationRequested();

        if (picked is null) Log.Warning($"Couldn't load texture from {path}");
        else await SaveAvatarTexture(picked, token);
        ShowToast(picked is null ? "avatar_refused" : "avatar_changed");
    }

    /// <summary>Shows the picture at once. If it cannot be written, it lasts for this run.</summary>
    public static async Task SaveAvatarTexture(SKImage texture, CancellationToken token)
    {
        token.ThrowIfCancellationRequested();
        OnAvatarLoaded?.Invoke(ConvertTextureToSprite(texture));

        var bytes = await Background.Run(() => PictureFile.Encode(texture));
        token.ThrowIfCancellationRequested();
        try
        {
            await Files.WriteAsync(SavedFile, bytes);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"The portrait could not be saved: {error.Message}");
        }
    }

    public static Sprite ConvertTextureToSprite(SKImage texture) =>
        new(texture.Width, texture.Height, canvas => canvas.DrawImage(texture, 0, 0, PictureFile.Smooth))
        {
            Name = AvatarFileName,
        };

    private static SKImage Paint(Sprite sprite)
    {
        using var bitmap = sprite.ToBitmap(DefaultSide, DefaultSide);
        return SKImage.FromBitmap(bitmap);
    }

    private static void ShowToast(string key) => SceneContextHelper.ResolveUsingDi<UIManager>(SceneContextType.Project)
        .ShowToast(LocaHelper.GetText(key), ToastSeconds);
}
