using Valley.Engine;

namespace Valley.Interface;

/// <summary>A part of a window that opens and closes on its own. The window makes it in its Init and calls its Init if it has one.</summary>
public abstract class SubWindow(Node transform) : AWindow(transform)
{
    /// <summary>One page of several. Those that were open close before it opens.</summary>
    public static void ShowOnly(SubWindow page, IEnumerable<SubWindow> pages)
    {
        foreach (SubWindow other in pages)
            if (other != page && !other.IsClose) other.Close();
        page.Open(null);
    }

    public override void Open(WindowData? data)
    {
        base.Open(data);
        Transform.Active = true;
    }

    public override void Close()
    {
        base.Close();
        Transform.Active = false;
    }
}
