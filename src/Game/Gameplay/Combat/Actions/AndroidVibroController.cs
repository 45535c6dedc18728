namespace Grimhold.Gameplay;

/// <summary>The phone's vibrator. A desktop has none, and on a device without one every call does nothing.</summary>
public static class AndroidVibroController
{
    public static void Vibrate(long milliseconds) { }

    public static void Vibrate(long[] pattern, int repeat) { }

    public static void Cancel() { }
}
