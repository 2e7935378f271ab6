namespace Valley.Client;

/// <summary>A place in the tree of badges: names from the root on. A window's place follows from its number, and a name may lie below it.</summary>
public readonly record struct BadgePath(string Text)
{
    public static implicit operator BadgePath(string text) => new(text);

    public static implicit operator BadgePath(Windows window) => new(PathOf((int)window));

    public static implicit operator BadgePath((Windows Window, string Name) place) => new($"{PathOf((int)place.Window)}/{place.Name}");

    /// <summary>1411 lies in 1410, and that in 1400.</summary>
    private static string PathOf(int id)
    {
        string path = id.ToString();
        if (id % 10 != 0) path = $"{id - id % 10}/{path}";
        return id % 100 == 0 ? path : $"{id - id % 100}/{path}";
    }
}
