using System.Security.Cryptography;
using System.Text;

namespace Grimhold.Publisher;

/// <summary>
/// Ids for users, sessions and ads. They are made from the moment and a count, and not from the game's random numbers,
/// so they change no outcome and a run with a set clock can be repeated.
/// </summary>
internal static class SdkIds
{
    private static int _count;

    static SdkIds() => Statics.OnNewRun(() => _count = 0);

    public static string Next()
    {
        var source = Encoding.UTF8.GetBytes($"{Time.Device.GetUtcNow().UtcTicks} {_count++}");
        return Convert.ToHexStringLower(SHA256.HashData(source), 0, 8);
    }
}
