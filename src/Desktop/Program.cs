using Valley.Client;
using Valley.Desktop;
using Valley.Engine;
using Valley.Foundation;

Log.Written += line => (line.Level == LogLevel.Info ? Console.Out : Console.Error).WriteLine(line.Text);
try
{
    Options options = Options.Parse(args);
    if (!Display.Exists())
    {
        Console.Error.WriteLine("There is no display to open a window on.");
        return 1;
    }
    if (options.Content is { } content) Folders.Packaged = Path.GetFullPath(content);
    using Window window = new("Emerald Valley", options.Width, options.Height);
    using SoundCard sound = new();
    new Node("QNFrame").Add<RoutineRunner>();
    if (options.Preview is { } template)
    {
        BResources.Init(Folders.Packaged, null);
        GameLoop.Run(0);
        TemplatePreview.Open("content", template);
    }
    if (options.Picture is { } file) window.TakePicture(file, options.Frames);
    else window.Run();
    return 0;
}
catch (Exception fault) when (fault is FormatException or IOException)
{
    Console.Error.WriteLine(fault.Message);
    return 1;
}
