using System.Diagnostics;
using System.Globalization;
using System.Numerics;

namespace Valley.Tests.Desktop;

/// <summary>Moves the mouse of the display and presses its keys, as somebody would who sits before it.</summary>
internal sealed class Hands : IDisposable
{
    private readonly Process _xdotool;

    public Hands()
    {
        Assert.SkipUnless(OperatingSystem.IsLinux(), "Only on Linux there is a display of the test's own.");
        _xdotool = Process.Start(new ProcessStartInfo("xdotool", "-") { RedirectStandardInput = true })!;
    }

    /// <param name="place">Pixels of the display, from its upper left corner.</param>
    public void MoveTo(Vector2 place) => Do(string.Create(CultureInfo.InvariantCulture, $"mousemove {place.X:0} {place.Y:0}"));

    public void HoldButton() => Do("mousedown 1");

    public void LetButtonGo() => Do("mouseup 1");

    /// <param name="key">As the display calls it, such as "Escape".</param>
    public void Hold(string key) => Do($"keydown {key}");

    public void LetGo(string key) => Do($"keyup {key}");

    public void Type(string text) => Do(text == "\n" ? "key Return" : $"type --delay 1 {text}");

    public void Dispose()
    {
        _xdotool.StandardInput.Close();
        _xdotool.WaitForExit();
        _xdotool.Dispose();
    }

    private void Do(string command)
    {
        _xdotool.StandardInput.WriteLine(command);
        _xdotool.StandardInput.Flush();
    }
}
