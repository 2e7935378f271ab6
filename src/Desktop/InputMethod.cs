using System.Runtime.InteropServices;
using Raylib_cs;

namespace Valley.Desktop;

/// <summary>
/// What makes Chinese letters of the keys on Windows. It keeps the keys to itself, so that no hero would walk: it is only
/// there while somebody writes.
/// </summary>
internal static unsafe partial class InputMethod
{
    private const uint TheUsualOne = 0x10;

    private static bool _isThere = true;

    public static void Follow(bool isWriting)
    {
        if (_isThere == isWriting || !OperatingSystem.IsWindows()) return;
        _isThere = isWriting;
        ImmAssociateContextEx((nint)Raylib.GetWindowHandle(), 0, isWriting ? TheUsualOne : 0);
    }

    [LibraryImport("imm32.dll")]
    private static partial int ImmAssociateContextEx(nint window, nint context, uint flags);
}
