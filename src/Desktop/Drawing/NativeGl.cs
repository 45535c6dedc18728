/*
 * Declares OpenGL functions and constants that the drawing classes use directly. The imports name
 * a library that is no file; the resolver set in the static constructor turns that name into the
 * system's OpenGL library through Load. Find looks a function up at run time in each platform's
 * own way and returns a bare address, which OffscreenTarget casts to a function pointer.
 */
using System.Reflection;
using System.Runtime.InteropServices;

namespace Grimhold.Desktop;

/// <summary>
/// The few calls that Raylib's own layer lacks. Those of OpenGL 1.1 every platform's library exports by name;
/// later ones are asked for with <see cref="Find"/>.
/// </summary>
internal static partial class NativeGl
{
    public const int None = 0;
    public const int Texture2D = 0x0DE1;
    public const int MagnifyFilter = 0x2800;
    public const int MinifyFilter = 0x2801;
    public const int Linear = 0x2601;
    public const int WrapAcross = 0x2802;
    public const int WrapDown = 0x2803;
    public const int ClampToEdge = 0x812F;
    public const int CompareMode = 0x884C;
    public const int CompareToReference = 0x884E;
    public const int CompareFunction = 0x884D;
    public const int LessOrEqual = 0x0203;
    public const int PolygonOffsetFill = 0x8037;
    public const int RendererName = 0x1F01;

    // Types of the numbers in a vertex.
    public const int SignedByte = 0x1400;
    public const int UnsignedByte = 0x1401;
    public const int UnsignedShort = 0x1403;
    public const int Float = 0x1406;

    private const string Library = "OpenGL";

    /// <summary>
    /// Runs before the first import is called, so the name can be resolved by then. The runtime
    /// accepts one resolver per assembly and throws on a second.
    /// </summary>
    static NativeGl() => NativeLibrary.SetDllImportResolver(typeof(NativeGl).Assembly, FindLibrary);

    [LibraryImport(Library, EntryPoint = "glFinish")]
    public static partial void Finish();

    /// <summary>
    /// Hands the queued commands over without waiting for them to complete, unlike Finish.
    /// </summary>
    [LibraryImport(Library, EntryPoint = "glFlush")]
    public static partial void Flush();

    [LibraryImport(Library, EntryPoint = "glEnable")]
    public static partial void Enable(int capability);

    [LibraryImport(Library, EntryPoint = "glDisable")]
    public static partial void Disable(int capability);

    /// <summary>
    /// Affects filled triangles only while PolygonOffsetFill is enabled.
    /// </summary>
    [LibraryImport(Library, EntryPoint = "glPolygonOffset")]
    public static partial void PolygonOffset(float bySlope, float constant);

    [LibraryImport(Library, EntryPoint = "glTexParameteri")]
    public static partial void SetTextureParameter(int target, int parameter, int value);

    [LibraryImport(Library, EntryPoint = "glDrawBuffer")]
    public static partial void SetDrawBuffer(int buffer);

    [LibraryImport(Library, EntryPoint = "glReadBuffer")]
    public static partial void SetReadBuffer(int buffer);

    /// <summary>
    /// The text belongs to the driver, so a bare pointer is returned: callers copy it and must not
    /// free it.
    /// </summary>
    [LibraryImport(Library, EntryPoint = "glGetString")]
    public static partial nint GetText(int name);

    /// <summary>The address of a function of the driver.</summary>
    public static nint Find(string function)
    {
        // The Windows lookup needs a current OpenGL context and gives 0 for functions of OpenGL
        // 1.1.
        if (OperatingSystem.IsWindows()) return FindOnWindows(function);

        return OperatingSystem.IsMacOS() ? NativeLibrary.GetExport(Load(), function) : FindOnLinux(function);
    }

    [LibraryImport(Library, EntryPoint = "wglGetProcAddress", StringMarshalling = StringMarshalling.Utf8)]
    private static partial nint FindOnWindows(string function);

    [LibraryImport(Library, EntryPoint = "glXGetProcAddressARB", StringMarshalling = StringMarshalling.Utf8)]
    private static partial nint FindOnLinux(string function);

    /// <summary>
    /// A result of 0 leaves other library names to the runtime's usual search.
    /// </summary>
    private static nint FindLibrary(string name, Assembly assembly, DllImportSearchPath? path) =>
        name == Library ? Load() : 0;

    private static nint Load()
    {
        if (OperatingSystem.IsWindows()) return NativeLibrary.Load("opengl32.dll");
        if (OperatingSystem.IsMacOS()) return NativeLibrary.Load("/System/Library/Frameworks/OpenGL.framework/OpenGL");

        return NativeLibrary.Load("libGL.so.1");
    }
}
