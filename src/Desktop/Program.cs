using Valley.Battle;
using Valley.Client;
using Valley.Desktop;
using Valley.Engine;
using Valley.Foundation;

Log.Written += ConsoleLog.Write;
try
{
    Options options = Options.Parse(args);
    ConsoleLog.ShowsAll = options.Log == "all";
    if (!Display.Exists())
    {
        Console.Error.WriteLine("There is no display to open a window on.");
        return 1;
    }
    if (options.Content is { } content) Folders.Packaged = Path.GetFullPath(content);
    using Window window = new("Emerald Valley", options.Width, options.Height);
    using SoundCard sound = new();
    OwnCode.Add(typeof(Node).Assembly, typeof(MobaGameSys).Assembly, typeof(QNLauncher).Assembly);
    if (options.Bench is { } figure)
    {
        Bench.Run(figure);
        return 0;
    }
    if (options.Preview is { } template) TemplatePreview.Open("content", template);
    else Scenes.Load("Start");
    if (options.Picture is { } file) window.TakePicture(file, options.Frames);
    else window.Run();
    return 0;
}
catch (Exception fault) when (fault is FormatException or IOException)
{
    Console.Error.WriteLine(fault.Message);
    return 1;
}
