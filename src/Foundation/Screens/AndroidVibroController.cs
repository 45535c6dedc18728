namespace Grimhold.Foundation;

/// <summary>The phone's vibrator. A desktop has none, so every call does nothing.</summary>
public static class AndroidVibroController
{
    public static void Vibrate(long milliseconds) { }

    public static void Vibrate(long[] pattern, int repeat) { }

    public static void Cancel() { }
}
