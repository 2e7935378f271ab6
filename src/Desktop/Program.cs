/*
 * Turns the command line into settings that the whole program shares, then plays battles without a
 * window or opens one. The first way returns an exit code, or null when it was not asked for, and
 * only null leads on to the window. The settings come first because later steps read them: the
 * server started here is told the content folder.
 */
using Valley.Client;
using Valley.Desktop;
using Valley.Engine;
using Valley.Foundation;
using Valley.Interface;

Log.Written += ConsoleLog.Write;
try
{
    Options options = Options.Parse(args);
    ConsoleLog.ShowsAll = options.Log == "all";
    if (options.Content is { } content) Folders.Packaged = Path.GetFullPath(content);
    GameCode.Use();
    (Languages.Asked, Languages.First) = (options.Language, SystemLanguage.Find());
    ServerAddresses.Only = options.Server;
    return RunUnseen(options) ?? RunInWindow(options);
}
catch (Exception fault) when (fault is FormatException or IOException)
{
    LastWords.Say(fault.Message);
    return 1;
}

// Battles without a picture; nothing when something else was asked for.
static int? RunUnseen(Options options)
{
    if (options.Replay is { } recording) return BareBattle.PlayAgain(recording) ? 0 : 1;
    if (options.Bench == Balance.Name) return Balance.Run(options);
    return options.Bench == Fight.Name ? Fight.Run(options) : null;
}

static int RunInWindow(Options options)
{
    if (!Display.Exists())
    {
        LastWords.Say("There is no display to open a window on.");
        return 1;
    }
    if (options.NeedsOwnServer) OwnServer.Start();
    NativeMemory.KeepLargeApart();
    // Opening a window takes as long as reading the first thing that it shows: they go side by side.
    Task reading = Task.Run(() => BuiltIn.Load<Template>(Windows_VersionUpdate.TemplatePath));
    using Window window = new("Emerald Valley", options.WindowSize);
    // The window's constructor has just set the quality by the graphics card, so the user's wish
    // must come after it.
    if (options.Quality is { } quality) (DrawQuality.IsFull, DrawQuality.IsAsked) = (quality == "full", true);
    using SoundCard sound = new();
    try
    {
        // Waiting this way throws the reading's own IOException, not an AggregateException, so the
        // filter below can match. With a bench or a picture it goes on to the outer catch, and no
        // window waits for a user.
        reading.GetAwaiter().GetResult();
    }
    catch (IOException fault) when (options.Bench is null && options.Picture is null)
    {
        Console.Error.WriteLine(fault.Message);
        MissingContent.Show(fault.Message);
        window.Run();
        return 1;
    }
    Microphone.Device = new SystemMicrophone();
    if (options.Bench is { } figure)
    {
        Bench.Run(figure);
        return 0;
    }
    FirstScene.Open(options);
    if (options.Picture is { } file) window.TakePicture(file, options.Frames);
    else window.Run();
    return 0;
}
