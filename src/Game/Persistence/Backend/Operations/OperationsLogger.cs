/*
 * Puts a coloured server tag before each message and passes it to the engine's log, cyan for
 * information and red for errors.
 */
namespace HelperSystems.FeatureServerOperations;

/// <summary>The log of the server operations.</summary>
public static class OperationsLogger
{
    public const string Header = "<color=cyan>[Server]</color>";
    public const string ErrorHeader = "<color=red>[Server]</color>";

    /// <summary>
    /// The full name is needed because this method hides the engine's Log class inside this class.
    /// </summary>
    public static void Log(string message) => Grimhold.Engine.Log.Info($"{Header} {message}");

    public static void LogError(string message) => Grimhold.Engine.Log.Error($"{ErrorHeader} {message}");
}
