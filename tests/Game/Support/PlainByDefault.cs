using System.Runtime.CompilerServices;

namespace Grimhold.Tests;

/// <summary>Starts every stage of this project with <see cref="PlainSettings"/>.</summary>
internal static class PlainByDefault
{
    [ModuleInitializer]
    internal static void Register()
    {
        // The first call lets the settings register their own reset, which has to run before this one.
        PlainSettings.Use();
        Statics.OnNewRun(PlainSettings.Use);
    }
}
