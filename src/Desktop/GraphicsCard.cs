using System.Runtime.InteropServices;

namespace Valley.Desktop;

/// <summary>What draws our pictures. It can only be asked once a window is open.</summary>
internal static unsafe class GraphicsCard
{
    private static readonly string[] _libraries =
        ["libGL.so.1", "opengl32.dll", "/System/Library/Frameworks/OpenGL.framework/OpenGL"];

    /// <summary>A machine without a card lets its processor draw: then every pixel costs.</summary>
    public static bool IsReal => !Name.Contains("llvmpipe", StringComparison.OrdinalIgnoreCase);

    private static string Name
    {
        get
        {
            const uint renderer = 0x1F01;
            foreach (string library in _libraries)
                if (NativeLibrary.TryLoad(library, out nint handle) && NativeLibrary.TryGetExport(handle, "glGetString", out nint getString))
                    return Marshal.PtrToStringUTF8(((delegate* unmanaged<uint, nint>)getString)(renderer)) ?? "";
            return "";
        }
    }
}
