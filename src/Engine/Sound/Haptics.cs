namespace Grimhold.Engine;

/// <summary>Vibration feedback. A desktop has no motor, so the calls do nothing here.</summary>
public static class Haptics
{
    /// <summary>The player's vibration switch.</summary>
    public static bool Enabled { get; set; } = true;

    public static void Selection() { }

    public static void Light() { }

    public static void Medium() { }

    public static void Heavy() { }

    public static void Success() { }
}
