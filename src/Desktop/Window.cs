using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Raylib_cs;
using Valley.Engine;

namespace Valley.Desktop;

/// <summary>The window and its frames: it tells the engine what happened and shows what the engine draws.</summary>
internal sealed unsafe class Window : IDisposable
{
    private const int PicturesASecond = 60;

    /// <summary>Of the frames before a picture is taken only so many are drawn: by then all letters have come to rest.</summary>
    private const int DrawnBefore = 20;

    private readonly WindowInput _input = new();
    private readonly WindowMemory? _memory;
    private bool _hasFocus = true;

    /// <param name="size">Without it the window opens as the player left it.</param>
    public Window(string title, (int Width, int Height)? size)
    {
        Raylib.SetTraceLogLevel(TraceLogLevel.Warning);
        // Minimised it would else stand still, and lose a battle that was found meanwhile.
        Raylib.SetConfigFlags(ConfigFlags.ResizableWindow | ConfigFlags.AlwaysRunWindow | (size is null ? ConfigFlags.HiddenWindow : 0));
        Raylib.SetTraceLogCallback(&EndWithoutWindow);
        Raylib.InitWindow(size?.Width ?? WindowPlace.LeastWidth, size?.Height ?? WindowPlace.LeastHeight, title);
        Raylib.SetTraceLogCallback(null);
        Raylib.SetWindowMinSize(WindowPlace.LeastWidth, WindowPlace.LeastHeight);
        if (size is null) _memory = new WindowMemory();
        Raylib.SetExitKey(KeyboardKey.Null);
        Device = new DrawDevice();
        Screen.Resize(Raylib.GetRenderWidth(), Raylib.GetRenderHeight());
        DrawQuality.IsFull = GraphicsCard.IsReal;
        Painter.Use(Device);
        Clipboard.Read = Raylib.GetClipboardText_;
        Clipboard.Write = Raylib.SetClipboardText;
        GameLoop.Draw = () =>
        {
            if (!Raylib.IsWindowMinimized()) Painter.DrawScene();
        };
    }

    public DrawDevice Device { get; }

    /// <summary>Until the user closes the window.</summary>
    public void Run()
    {
        int rate = 0;
        while (!Raylib.WindowShouldClose() && !Application.IsQuitting)
        {
            if (rate != Application.TargetFrameRate) Raylib.SetTargetFPS(rate = Application.TargetFrameRate);
            if (!Raylib.IsWindowMinimized()) Display.KeepAwake();
            _memory?.Follow();
            Live(Raylib.GetFrameTime());
        }
        _memory?.Keep();
        Application.Closing.Invoke();
    }

    /// <summary>One frame, with all that was done to the window since the last one.</summary>
    public void Live(float seconds)
    {
        TellFocus();
        // Windows takes its size from a minimised window: what is laid out stays as it was, and nobody presses anything.
        if (Raylib.IsWindowMinimized()) _input.Forget();
        else
        {
            Screen.Resize(Raylib.GetRenderWidth(), Raylib.GetRenderHeight());
            InputMethod.Follow(InputField.Focused is not null);
            _input.Report();
        }
        RunFrame(seconds);
    }

    /// <summary>Runs some frames without waiting, each as long as on a quick machine, and writes what is then to be seen.</summary>
    public void TakePicture(string file, int frames)
    {
        Background.IsStepped = true;
        (Action? draw, GameLoop.Draw) = (GameLoop.Draw, null);
        for (; frames > DrawnBefore; frames--) GameLoop.Run(1f / PicturesASecond);
        GameLoop.Draw = draw;
        for (; frames > 1; frames--) RunFrame(1f / PicturesASecond);
        // Once a picture is shown its pixels are gone: the last one is read before.
        Raylib.BeginDrawing();
        GameLoop.Run(1f / PicturesASecond);
        Raylib_cs.Image image = Raylib.LoadImageFromScreen();
        Raylib.EndDrawing();
        bool written = Raylib.ExportImage(image, file);
        Raylib.UnloadImage(image);
        if (!written) throw new IOException($"{file} could not be written.");
    }

    public void Dispose()
    {
        Device.Dispose();
        Raylib.CloseWindow();
    }

    /// <summary>The window library tells that it can't open a window, goes on all the same and falls: this is the last moment for a sentence.</summary>
    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void EndWithoutWindow(int level, sbyte* text, sbyte* values)
    {
        // Other complaints of the system, such as a window that can't be moved, are no reason to end.
        string line = Logging.GetLogMessage((nint)text, (nint)values);
        if (!line.StartsWith("GLFW: Error: 65542", StringComparison.Ordinal) && !line.StartsWith("GLFW: Error: 65543", StringComparison.Ordinal)) return;
        LastWords.Say("No window can be opened: the game needs a graphics driver with OpenGL 3.3.");
        Environment.Exit(1);
    }

    private static void RunFrame(float seconds)
    {
        Raylib.BeginDrawing();
        GameLoop.Run(seconds);
        Raylib.EndDrawing();
    }

    private void TellFocus()
    {
        bool hasFocus = Raylib.IsWindowFocused();
        if (_hasFocus == hasFocus) return;
        _hasFocus = hasFocus;
        if (!hasFocus) Input.ReleaseAll();
        GameLoop.TellFocus(hasFocus);
    }
}
