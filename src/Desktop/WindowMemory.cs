using System.Numerics;
using Raylib_cs;
using Valley.Foundation;

namespace Valley.Desktop;

/// <summary>Opens the window where the player left it, and remembers where he leaves it now.</summary>
internal sealed class WindowMemory
{
    private const int PicturesToSettle = 30;

    private WindowPlace _place;
    private WindowPlace _seen;
    private int _sameFor;

    /// <summary>The window exists already, but is hidden: the library knows the screens only then.</summary>
    public WindowMemory()
    {
        WindowPlace[] screens = [.. Enumerable.Range(0, Raylib.GetMonitorCount()).Select(ScreenOf)];
        _place = _seen = WindowPlace.On(screens, Read());
        Raylib.SetWindowSize(_place.Width, _place.Height);
        Raylib.SetWindowPosition(_place.X, _place.Y);
        Raylib.ClearWindowState(ConfigFlags.HiddenWindow);
        if (_place.IsMaximized) Raylib.MaximizeWindow();
    }

    private static string FilePath => IPath.Combine(Folders.Persistent, "Window.json");

    private static bool IsItself => !Raylib.IsWindowMaximized() && !Raylib.IsWindowMinimized();

    private static WindowPlace Now
    {
        get
        {
            Vector2 corner = Raylib.GetWindowPosition();
            return new WindowPlace((int)corner.X, (int)corner.Y, Raylib.GetScreenWidth(), Raylib.GetScreenHeight());
        }
    }

    /// <summary>Called in every frame. The system tells the size of a maximised window a moment before it says that it is one: only what lasts counts.</summary>
    public void Follow()
    {
        WindowPlace now = Now;
        _sameFor = now == _seen ? _sameFor + 1 : 0;
        _seen = now;
        if (_sameFor == PicturesToSettle && IsItself) _place = now;
    }

    public void Keep()
    {
        if (IsItself) _place = Now;
        FileHelper.Try(() => FileHelper.WriteAllText(FilePath, Json.Write(_place with { IsMaximized = Raylib.IsWindowMaximized() })));
    }

    /// <summary>Nothing that happens to this file may keep the game from opening.</summary>
    private static WindowPlace? Read()
    {
        try
        {
            return File.Exists(FilePath) ? Json.TryRead<WindowPlace>(File.ReadAllText(FilePath)) : null;
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"The window's place can't be read: {fault.Message}");
            return null;
        }
    }

    private static WindowPlace ScreenOf(int number)
    {
        Vector2 corner = Raylib.GetMonitorPosition(number);
        return new WindowPlace((int)corner.X, (int)corner.Y, Raylib.GetMonitorWidth(number), Raylib.GetMonitorHeight(number));
    }
}
