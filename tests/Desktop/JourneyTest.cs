using System.Numerics;
using Raylib_cs;
using Valley.Client;
using Valley.Engine;
using Valley.Tests.Play;

namespace Valley.Tests.Desktop;

using Window = Valley.Desktop.Window;
using Windows = Valley.Interface.Windows;

/// <summary>
/// Somebody sits before the real window and has only mouse and keys. Whatever lies on top gets the press: a button that is
/// covered, dead or out of sight ends his journey with a sentence that says so, and with a picture.
/// </summary>
public abstract class JourneyTest : OnlineTest
{
    private const float Frame = 0.016f;
    private const int LongestWait = 300, FramesOfAGlance = 30, MostPresses = 12;
    private const string Money = "UIWidget_Gold";

    private static readonly TimeSpan _patience = TimeSpan.FromSeconds(60);

    private readonly Hands _hands = new();
    private Window _window = null!;

    /// <summary>What the player sees of windows and dialogs, the uppermost last.</summary>
    protected static IReadOnlyList<Node> InSight => [.. new[] { "Bottom", "Center", "Top" }
        .SelectMany(layer => Scenes.Find($"UIRoot/{layer}")!.Children)
        .Where(shown => shown.ActiveInTree && shown.Name != "UIWidget_Tips" && shown.Get<CanvasGroup>() is null or { Alpha: > 0 })];

    public override void Dispose()
    {
        base.Dispose();
        _window.Dispose();
        _hands.Dispose();
    }

    protected override void BeforeLaunch(Config config)
    {
        _window = new Window("Emerald Valley", (1280, 720));
        // Nobody looks, and without a graphics card drawing is what takes the time.
        GameLoop.Draw = null;
    }

    /// <summary>Registers, wants no tutorial, gives himself a name and reads where battles begin.</summary>
    protected void BecomeAPlayer()
    {
        SignUp();
        Press(See("UIWidget_GiveName"), "guide/btn_Cancel");
        Enter("Anna");
        Press(See("UIWidget_NewPlayerGuide"), "GuideTran");
        Await("The main scene", IsAtHome);
    }

    protected void SignUp()
    {
        Node login = See("Window_OtherLogin");
        Press(login, "subwindow_channel/ctrl_Hor/btn_loginAccount");
        Press(login, "subwindow_login/btn_register");
        foreach (string answer in (string[])["anna", "secret", "secret"]) Enter(answer);
    }

    /// <summary>Nothing but the main scene and his money.</summary>
    protected static bool IsAtHome() => InSight.All(shown => shown.Name is "Window_MainScene" or Money) && IsOpen(Windows.Main);

    protected Node See(string name)
    {
        Node? found = null;
        Await(name, () => (found = InSight.LastOrDefault(shown => shown.Name == name)) is not null);
        return found!;
    }

    protected void Await(string what, Func<bool> isThere)
    {
        long start = TimeProvider.System.GetTimestamp();
        while (!isThere())
        {
            if (TimeProvider.System.GetElapsedTime(start) > _patience) Fail($"{what} doesn't come");
            Live();
        }
    }

    protected void Press(Node root, string path) => Press(root.Find(path) ?? throw new ArgumentException($"\"{root.Name}\" has no \"{path}\""));

    /// <summary>The first of those buttons that can be pressed.</summary>
    protected void Press(Node root, Predicate<Node> isMeant)
    {
        Node? found = null;
        Await($"A free button in \"{root.Name}\"", () =>
            (found = root.GetAll<IButton>().Select(button => button.Node).FirstOrDefault(button => isMeant(button) && FindObstacle(button, PlaceOf(button)) is null)) is not null);
        Press(found!);
    }

    /// <summary>Presses a button as soon as it has come to rest.</summary>
    /// <param name="spot">Where; else in its middle.</param>
    protected void Press(Node button, Node? spot = null)
    {
        MoveTo(WaitForRest(button, spot ?? button));
        _hands.HoldButton();
        Await("The press of the mouse", () => Input.Touches.Count > 0);
        _hands.LetButtonGo();
        Await("The mouse's release", () => Input.Touches.Count == 0);
    }

    /// <param name="key">As the display calls it, such as "Escape".</param>
    protected void Hold(string key, Key known, Func<bool> isLongEnough)
    {
        _hands.Hold(key);
        Await($"The key {key}", () => Input.IsHeld(known));
        Await($"What {key} does", isLongEnough);
        _hands.LetGo(key);
        Await($"The release of {key}", () => !Input.IsHeld(known));
    }

    /// <summary>Writes into the field that has the cursor, and presses the key for done.</summary>
    protected void Enter(string text)
    {
        Await("The cursor", () => InputField.Focused is { text: "" });
        InputField field = InputField.Focused!;
        _hands.Type(text);
        Await($"\"{text}\" in \"{field.Node.Path}\"", () => field.text == text);
        _hands.Type("\n");
        Await($"The end of the input in \"{field.Node.Path}\"", () => InputField.Focused != field);
    }

    /// <summary>Looks at all buttons of the uppermost window, without pressing any.</summary>
    protected void CheckButtons()
    {
        string? fault = "";
        for (int frame = 0; frame < LongestWait && fault is not null; frame++)
        {
            Live();
            // What scrolls may lie anywhere.
            fault = InSight.Last(shown => shown.Name != Money).GetAll<IButton>().Select(button => button.Node)
                .Where(button => button.GetInParents<RectMask>() is null).Select(FindFault).FirstOrDefault(found => found is not null);
        }
        if (fault is not null) Fail(fault);
    }

    /// <summary>Goes back to the main scene, however many windows and dialogs lie above it.</summary>
    /// <param name="byKey">With Escape, else with the arrows and crosses that one sees.</param>
    protected void GoHome(bool byKey)
    {
        for (int presses = 0; !IsAtHome(); presses++)
        {
            IReadOnlyList<Node> before = InSight;
            if (presses == MostPresses) Fail($"{before[^1].Name} can't be left");
            Node? back = null;
            Await($"A way back from {before[^1].Name}", () => (back = FindWayBack()) is not null);
            if (byKey) Hold("Escape", Key.Escape, () => true);
            else Press(back!.Parent!, back);
            for (int frame = 0; frame < FramesOfAGlance && InSight.SequenceEqual(before); frame++) Live();
        }
    }

    protected void Resize(int width, int height)
    {
        Raylib.SetWindowSize(width, height);
        Await("The new size", () => Screen.Size == new Vector2(width, height));
    }

    private static Vector2 PlaceOf(Node part) => part.Rect!.LocalToScreen(part.Rect.LocalArea.Center);

    /// <summary>Where Escape would press a button.</summary>
    private static Node? FindWayBack() => InSight.SelectMany(shown => shown.GetAll<ButtonKey>())
        .Where(hint => hint.key == Key.Escape).Select(hint => hint.Node)
        .LastOrDefault(spot => FindObstacle(spot.Parent!, PlaceOf(spot)) is null);

    /// <summary>A place to press beside a dialog is only free at its corners.</summary>
    private static string? FindFault(Node button) =>
        FindObstacle(button, PlaceOf(button)) is { } obstacle && FindObstacle(button, button.Rect!.LocalToScreen(button.Rect.LocalArea.Min + Vector2.One)) is not null
            ? $"\"{button.Path}\" can't be pressed: {obstacle}"
            : null;

    private static string? FindObstacle(Node button, Vector2 place)
    {
        if (!button.ActiveInTree) return "it isn't shown";
        if (place.X < 0 || place.Y < 0 || place.X >= Screen.Width || place.Y >= Screen.Height) return "it lies beside the window";
        if (HitTest.Foremost(place)?.Node is not { } foremost) return "nothing there takes the pointer";
        return Pointers.FindHandler<IPointerDown>(foremost) == button ? null : $"\"{foremost.Path}\" lies above it";
    }

    private void Live()
    {
        _window.Live(Frame);
        Thread.Sleep(1);
    }

    private Vector2 WaitForRest(Node button, Node spot)
    {
        const int Rest = 3;
        Vector2 place = PlaceOf(spot);
        for (int frame = 0, still = 0; frame < LongestWait; frame++)
        {
            Live();
            Vector2 now = PlaceOf(spot);
            // Some buttons breathe.
            still = Vector2.Distance(now, place) < 1 ? still + 1 : 0;
            place = now;
            if (still >= Rest && FindObstacle(button, place) is null) return place;
        }
        Fail($"\"{button.Path}\" can't be pressed: {FindObstacle(button, place) ?? "it doesn't come to rest"}");
        return place;
    }

    private void MoveTo(Vector2 place)
    {
        Vector2 pixel = new(MathF.Floor(place.X), MathF.Floor(Screen.Height - place.Y));
        _hands.MoveTo(Raylib.GetWindowPosition() + pixel);
        Await("The mouse", () => Input.Mouse == pixel with { Y = Screen.Height - pixel.Y });
    }

    private void Fail(string why)
    {
        string folder = Directory.CreateDirectory(Path.Combine(BuiltContent.ProjectRoot, "build", "pictures")).FullName;
        string picture = Path.Combine(folder, $"{TestContext.Current.TestMethod?.MethodName}.png");
        GameLoop.Draw = Painter.DrawScene;
        _window.TakePicture(picture, frames: 2);
        Assert.Fail($"{why}; see {picture}");
    }
}
