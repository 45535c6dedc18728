using Zentar.Nakama.Server;

namespace Grimhold.Meta;

/// <summary>Opens the web shop in the browser, logged in as the player, and introduces itself once.</summary>
/// <remarks>It starts after its toggler, and so not before it is really shown.</remarks>
[HookOrder(10)]
public sealed class AghanimWebShopLinkButton : SceneComponent
{
    private const string IntroducedKey = "is_aghanim_shop_ever_opened";
    private const int IntroPriority = 1000;

    [Authored] public Button button = null!;
    [Authored] public readonly WiredEvent preOpenUrl = new();

    [Inject] private readonly NakamaServer _server = null!;
    [Inject] private readonly UIManager _uiManager = null!;
    [Inject] private readonly ActionQueue _actionQueue = null!;

    private string _url = "";

    /// <summary>The address comes from a remote setting, so anything but a web address is refused.</summary>
    public static bool TryGetUrl(out string url)
    {
        url = ConfigManager.Instance.Get<AghanimConfiguration>().HubUrl;
        return Uri.TryCreate(url, UriKind.Absolute, out var address) && address.Scheme is "https" or "http";
    }

    public void OpenWebShop()
    {
        if (_server.UserId is not { Length: > 0 } userId)
        {
            Log.Info("Couldn't resolve nakama server!");
            return;
        }

        // The id alone logs the player in, so this address must stay out of the log.
        preOpenUrl.Invoke();
        App.OpenUrl($"{_url}/go/login?player_id={Uri.EscapeDataString(userId)}&redirect_path=/daily-rewards");
    }

    public void ShowIntro()
    {
        _actionQueue.AddAction(new ActionPair(OpenScreenAsync, IntroPriority));
        Prefs.SetBool(IntroducedKey, true);
    }

    protected override void OnStarted()
    {
        if (!TryGetUrl(out _url))
        {
            Log.Error("Aghanim hub URL is not valid!");
            Object.Destroy();
            return;
        }

        button.OnClick.Add(OpenWebShop);
        if (!Prefs.GetBool(IntroducedKey)) ShowIntro();
    }

    private async Task OpenScreenAsync(CancellationToken token)
    {
        using var linked = CancellationTokenSource.CreateLinkedTokenSource(token, LifeToken);
        await ScreenOwner.Turn(linked.Token);
        await _uiManager.OpenAndWaitTillClosed<IAghanimIntroScreen>(linked.Token);
        if (linked.IsCancellationRequested) _uiManager.TryClose<IAghanimIntroScreen>();
    }
}
