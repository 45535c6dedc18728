using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Raylib_cs;

namespace Grimhold.Desktop;

/// <summary>The game's window: tall, resizable, and never larger than the screen when it opens.</summary>
internal sealed unsafe class WindowDisplay : Display
{
    private const string Title = "Grimhold";
    private const int IconSize = 64;

    /// <summary>Pixels of the screen's height that are left to the title bar and the task bar.</summary>
    private const int SpaceForBars = 64;

    /// <summary>No screen; then the window library's codes for no OpenGL, too old a one, and no pixel format.</summary>
    private static readonly string[] FatalWarnings =
        ["GLFW: Failed to initialize", "GLFW: Error: 65542", "GLFW: Error: 65543", "GLFW: Error: 65545"];

    private static bool _isOpening = true;

    /// <param name="size">Null for the size of a phone, as far as the screen allows.</param>
    /// <param name="waitsForScreen">Turns vertical sync on.</param>
    public WindowDisplay((int Width, int Height)? size, bool waitsForScreen)
    {
        var (width, height) = size ?? Options.PhoneSize;

        Raylib.SetTraceLogLevel(TraceLogLevel.Warning);
        Raylib.SetTraceLogCallback(&OnRaylibWarning);
        Raylib.SetConfigFlags(
            ConfigFlags.ResizableWindow | ConfigFlags.AlwaysRunWindow | (waitsForScreen ? ConfigFlags.VSyncHint : 0));
        Raylib.InitWindow(width, height, Title);
        _isOpening = false;

        Raylib.SetExitKey(KeyboardKey.Null);
        Raylib.SetWindowMinSize(Math.Min(width, 225), Math.Min(height, 400));
        if (size is null) FitToScreen();
    }

    /// <summary>Only Linux runs without a screen.</summary>
    public static bool HasScreen =>
        !OperatingSystem.IsLinux() || !string.IsNullOrEmpty(Environment.GetEnvironmentVariable("DISPLAY"));

    public override uint Target => 0;

    public override int Width => Math.Max(1, Raylib.GetRenderWidth());

    public override int Height => Math.Max(1, Raylib.GetRenderHeight());

    public override float Scale => Raylib.GetWindowScaleDPI().Y;

    public bool HasFocus => Raylib.IsWindowFocused() && !IsMinimised;

    public bool IsMinimised => Raylib.IsWindowMinimized();

    public bool IsClosing => Raylib.WindowShouldClose();

    public void SetIcon(Sprite icon)
    {
        using var picture = icon.ToBitmap(IconSize, IconSize);

        Raylib.SetWindowIcon(new Raylib_cs.Image
        {
            Data = (void*)picture.GetPixels(),
            Width = IconSize,
            Height = IconSize,
            Mipmaps = 1,
            Format = PixelFormat.UncompressedR8G8B8A8,
        });
    }

    public override void Show() => Raylib.SwapScreenBuffer();

    public override void Dispose() => Raylib.CloseWindow();

    private void FitToScreen()
    {
        var monitor = Raylib.GetCurrentMonitor();
        var (screenWidth, screenHeight) = (Raylib.GetMonitorWidth(monitor), Raylib.GetMonitorHeight(monitor));
        var scale = MathF.Max(1, Scale);
        var height = (int)MathF.Min(Options.PhoneSize.Height * scale, screenHeight - SpaceForBars * scale);
        if (height <= 0 || height == Height) return;

        var width = height * Options.PhoneSize.Width / Options.PhoneSize.Height;
        var corner = Raylib.GetMonitorPosition(monitor) + new Vector2(screenWidth - width, screenHeight - height) / 2;
        Raylib.SetWindowSize(width, height);
        Raylib.SetWindowPosition((int)corner.X, (int)corner.Y);
        Raylib.PollInputEvents();
    }

    /// <summary>
    /// Raylib goes on after it has failed to open a window, and crashes: so the program has to stop at its warning.
    /// </summary>
    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void OnRaylibWarning(int level, sbyte* format, sbyte* arguments)
    {
        var text = Logging.GetLogMessage((nint)format, (nint)arguments);
        if (_isOpening && Array.Exists(FatalWarnings, text.Contains))
        {
            Console.Error.WriteLine("Grimhold cannot open its window: it needs a screen and a driver for OpenGL 3.3.");
            Environment.Exit(1);
        }

        // A missing screen or sound device is reported by our own message.
        var isToldElsewhere = text.StartsWith("GLFW: Error", StringComparison.Ordinal)
            || text.StartsWith("AUDIO", StringComparison.Ordinal)
            || text.StartsWith("miniaudio", StringComparison.Ordinal);
        if (!isToldElsewhere) Console.Error.WriteLine(text);
    }
}
