namespace Zentar.Network;

/// <summary>Receives a finished request.</summary>
public interface IWebRequestHandler
{
    void OnSuccess(WebAnswer request);

    void OnError(WebAnswer request);
}

/// <summary>Hands a finished request to one of two callbacks, and logs a failure first.</summary>
public abstract class AbstractWebRequestHandler(Action<WebAnswer>? onSuccess, Action<WebAnswer>? onError)
    : IWebRequestHandler
{
    public void OnSuccess(WebAnswer request) => onSuccess?.Invoke(request);

    public void OnError(WebAnswer request)
    {
        Log.Error($"web request with url : {request.Url} {request.Status}\nFailed with message : \n{request.Error}");
        onError?.Invoke(request);
    }
}

/// <summary>The handler of the callback forms of <see cref="WebRequest"/>.</summary>
public sealed class WebRequestHandler(Action<WebAnswer>? onSuccess, Action<WebAnswer>? onError)
    : AbstractWebRequestHandler(onSuccess, onError);
