namespace Zentar.Network;

/// <summary>
/// GET, PUT and POST with JSON bodies, with callbacks or as a task. Exactly one of the two callbacks is called.
/// </summary>
public static class WebRequest
{
    /// <summary>Sent with every request, provided that its value is only letters, digits and spaces.</summary>
    public static (string Name, string Value)? requestHeader;

    static WebRequest() => Statics.OnNewRun(() => requestHeader = null);

    public static void Get(string url, Action<WebAnswer>? onSuccess, Action<WebAnswer>? onError) =>
        Send(WebCall.Get(url), new WebRequestHandler(onSuccess, onError)).Forget();

    public static void Put(string url, string content, Action<WebAnswer>? onSuccess, Action<WebAnswer>? onError) =>
        Send(WebCall.Put(url, content), new WebRequestHandler(onSuccess, onError)).Forget();

    public static void Post(string url, string content, Action<WebAnswer>? onSuccess, Action<WebAnswer>? onError) =>
        Send(WebCall.Post(url, content), new WebRequestHandler(onSuccess, onError)).Forget();

    public static Task<WebAnswer> GetAsync(string url) => Send(WebCall.Get(url));

    public static Task<WebAnswer> PutAsync(string url, string content) => Send(WebCall.Put(url, content));

    public static Task<WebAnswer> PostAsync(string url, string content) => Send(WebCall.Post(url, content));

    public static bool HadErrors(WebAnswer request) => !request.IsSuccess;

    /// <summary>The task must have finished.</summary>
    public static bool HadErrors(Task<WebAnswer> task) => !task.IsCompletedSuccessfully || HadErrors(task.Result);

    private static async Task Send(WebCall call, IWebRequestHandler handler)
    {
        var answer = await Send(call);
        if (answer.IsSuccess) handler.OnSuccess(answer);
        else handler.OnError(answer);
    }

    private static Task<WebAnswer> Send(WebCall call)
    {
        if (requestHeader is (var name, { Length: > 0 } value) && value.All(c => char.IsLetterOrDigit(c) || c == ' '))
            call.Headers[name] = value;
        return Web.Send(call);
    }
}
