namespace Valley.Engine;

/// <summary>Draws the scene with whatever device there is.</summary>
public static partial class Painter
{
    public static IDrawDevice Device { get; private set; } = new EmptyDevice();

    /// <summary>How many draw calls the last picture's interface took.</summary>
    public static int InterfaceCalls { get; private set; }

    /// <summary>The same for what it showed of the world.</summary>
    public static int WorldCalls { get; private set; }

    /// <summary>A picture of the interface that is first seen now comes a moment later, instead of holding up the frame while it is unpacked.</summary>
    public static bool IsInHurry { get; set; }

    /// <summary>Counts how often a page of pictures or letters was given up: meshes that used it are built again.</summary>
    internal static int PageVersion { get; private set; }

    private static readonly List<int> _retired = [];

    /// <summary>From now on everything is drawn there.</summary>
    public static void Use(IDrawDevice device)
    {
        PictureAtlas.Reset();
        GlyphAtlas.Reset();
        FreePages();
        _isNewWorld = false;
        Device = device;
    }

    /// <summary>
    /// Collects the pictures and shapes of a scene before it is shown, while something else still covers it: a page that is
    /// opened later holds up a frame.
    /// </summary>
    public static void Prepare(Scene scene)
    {
        GlyphAtlas.KeepRoom();
        _isNewWorld = true;
        Texture.FreeUnseen(seconds: 1);
        foreach (Node root in scene.Roots)
            foreach (Renderer renderer in root.GetAll<Renderer>(includeInactive: true)) renderer.Prepare();
        PictureAtlas.PlaceAll(
            from root in scene.Roots
            from graphic in root.GetAll<Graphic>(includeInactive: true)
            where graphic is { Material: null, HasLetters: false, MainTexture: not null, PictureArea.Width: > 0 }
            select graphic.PictureAt(Canvas.Of(graphic.Node)?.PixelsPerUnit ?? 1));
    }

    /// <summary>The prepared scene is seen from now on: the pictures of what has covered it are given up.</summary>
    public static void ForgetBefore()
    {
        _isNewWorld = false;
        PictureAtlas.ForgetBefore();
    }

    /// <summary>The prepared scene goes, whether it was ever seen or not.</summary>
    public static void LeaveScene() => _isNewWorld = IsInHurry = false;

    /// <summary>Gives up a page. What has been collected from it is still drawn.</summary>
    internal static void Retire(int page)
    {
        PageVersion++;
        if (page != 0) _retired.Add(page);
    }

    private static void FreePages()
    {
        foreach (int page in _retired) Device.FreeTexture(page);
        _retired.Clear();
    }

    /// <summary>All canvases that a camera shows, or those that are shown without one.</summary>
    public static void DrawInterface(Camera? camera)
    {
        DrawOrder.Sort();
        for (int i = 0; i < DrawOrder.Count; i++)
            if (DrawOrder.At(i) is Canvas canvas && canvas.Camera == camera) Draw(canvas);
        Flush();
    }
}
