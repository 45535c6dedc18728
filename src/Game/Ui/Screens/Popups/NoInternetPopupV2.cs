namespace UI.GenericPopup;

public interface INoInternetPopup : IScreen;

/// <summary>Carries the callback that retries the connection.</summary>
public sealed class NoInternetPopupProperties : ScreenPropertiesBase
{
    public Action? RetryPressed;
}

/// <summary>Says that there is no connection. Whoever opens it closes it.</summary>
public sealed class NoInternetPopupV2 : UIScreen<NoInternetPopupProperties>, INoInternetPopup
{
    public override ScreenType ScreenType => ScreenType.Popup;

    public void Retry() => Properties?.RetryPressed?.Invoke();
}
