using System.Runtime;
using Grimhold.Content;
using Grimhold.Content.Art;
using Grimhold.Desktop;

// Nothing here may await: the program might resume on another thread, and the OpenGL context belongs to this one.
try
{
    var options = Options.Read(args);
    if (options.WantsHelp)
    {
        Console.WriteLine(Options.Help);
        return 0;
    }

    using var claim = options.SaveFolder is { } folder ? FolderClaim.Take(folder) : null;
    var errors = options.Script is { } script ? PlayScript(script, options) : PlayLive(options);
    return options.IsUnattended && errors > 0 ? 1 : 0;
}
catch (Exception trouble) when (trouble is CannotGoOnException or InvalidDataException)
{
    Console.Error.WriteLine(trouble.Message);
    return 1;
}
catch (Exception error)
{
    // Only an error that is caught lets the session end in order on its way here, which saves the game.
    Console.Error.WriteLine($"Grimhold has ended because of an error.\n{error}");
    return 1;
}

static int PlayLive(Options options)
{
    // The runtime notes what it had to compile, and from the next start on compiles that ahead on another core.
    ProfileOptimization.SetProfileRoot(AppContext.BaseDirectory);
    ProfileOptimization.StartProfile($"{options.Scene ?? "game"}.profile");

    GrimholdGame.WarmUp().Forget();
    using var window = new WindowDisplay(options.Size, waitsForScreen: !options.Measures);
    window.SetIcon(Icons.Skull);

    using var session = new Session(options, window, new SystemDesktop());
    new LiveRun(session, window, options).Play();
    return session.Errors;
}

static int PlayScript(Script script, Options options)
{
    var size = options.Size ?? Options.PhoneSize;
    using Display display = WindowDisplay.HasScreen
        ? new WindowDisplay(size, waitsForScreen: false)
        : new MemoryDisplay(size.Width, size.Height);

    using var session = new Session(options, display, desktop: null);
    new ScriptedRun(session).Play(script, options.Picture);
    if (options.Measures) Measurements.PrintMemory();
    return session.Errors;
}
