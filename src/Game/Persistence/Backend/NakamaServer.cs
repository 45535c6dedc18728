using Zentar.Nakama.Server;

namespace Grimhold.Persistence;

/// <summary>Stand-in for the connection to the game server: it knows the device, and never has a session.</summary>
public sealed class NakamaServer
{
    private readonly NakamaLoginState _loginState = new();

    public string DeviceID => _loginState.DeviceID;

    public bool IsUserAuthenticated { get; internal set; }

    /// <summary>Empty without a session.</summary>
    public string UserId { get; internal set; } = "";

    public void StartServer() => _loginState.Init();
}
