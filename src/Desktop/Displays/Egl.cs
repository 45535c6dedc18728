/*
 * Gets an OpenGL 3.3 core context from the EGL library with no window or surface behind it, so the
 * caller has to draw into a framebuffer of its own. OpenWithoutSurface comes first and makes the
 * context current; FunctionFinder then gives the loader its way to the OpenGL functions. The
 * display handle that was returned goes back to Close at the end, as nothing is kept here.
 */
using System.Runtime.InteropServices;

namespace Grimhold.Desktop;

/// <summary>Opens OpenGL where there is neither a window nor a display.</summary>
internal static partial class Egl
{
    private const string Library = "libEGL.so.1";

    private const int SurfacelessPlatform = 0x31DD;
    private const int OpenGlApi = 0x30A2;
    private const int End = 0x3038;

    /// <summary>
    /// Pairs of name and value, closed by End. Without the first pair EGL would look only for
    /// configurations that can draw to windows.
    /// </summary>
    private static readonly int[] AnyOpenGl =
    [
        0x3033, 0, // no kind of surface
        0x3040, 8, // OpenGL, not its mobile version
        End,
    ];

    private static readonly int[] Version33Core =
    [
        0x3098, 3, // major version
        0x30FB, 3, // minor version
        0x30FD, 1, // core profile
        End,
    ];

    /// <summary>The address of the function that looks up all other OpenGL functions.</summary>
    public static nint FunctionFinder => NativeLibrary.GetExport(NativeLibrary.Load(Library), "eglGetProcAddress");

    /// <summary>
    /// The context is current only on the calling thread, so OpenGL calls belong on that thread
    /// too.
    /// </summary>
    public static nint OpenWithoutSurface()
    {
        var isInstalled = NativeLibrary.TryLoad(Library, out _);
        // A missing library counts as display 0 and so ends in the sentence below; calling into it
        // would throw DllNotFoundException instead.
        var display = !isInstalled ? 0 : eglGetPlatformDisplay(SurfacelessPlatform, 0, 0);
        if (display == 0 || eglInitialize(display, out _, out _) == 0)
        {
            throw new CannotGoOnException("There is no driver that draws without a display.");
        }

        // Has to precede eglCreateContext, which creates a context for the bound API, by default
        // OpenGL ES.
        eglBindAPI(OpenGlApi);
        eglChooseConfig(display, AnyOpenGl, out var config, 1, out _);

        var context = eglCreateContext(display, config, 0, Version33Core);
        if (eglMakeCurrent(display, 0, 0, context) == 0)
        {
            throw new CannotGoOnException("The driver offers no OpenGL 3.3.");
        }

        return display;
    }

    public static void Close(nint display)
    {
        // Lets go of the context first, because eglTerminate does not destroy one that is still
        // current.
        eglMakeCurrent(display, 0, 0, 0);
        eglTerminate(display);
    }

    [LibraryImport(Library)]
    private static partial nint eglGetPlatformDisplay(int platform, nint nativeDisplay, nint attributes);

    [LibraryImport(Library)]
    private static partial int eglInitialize(nint display, out int major, out int minor);

    [LibraryImport(Library)]
    private static partial int eglBindAPI(int api);

    [LibraryImport(Library)]
    private static partial int eglChooseConfig(nint display, int[] wishes, out nint config, int size, out int count);

    [LibraryImport(Library)]
    private static partial nint eglCreateContext(nint display, nint config, nint shared, int[] attributes);

    [LibraryImport(Library)]
    private static partial int eglMakeCurrent(nint display, nint draw, nint read, nint context);

    [LibraryImport(Library)]
    private static partial int eglTerminate(nint display);
}
