using Valley.Engine;

namespace Valley.Client;

/// <summary>A part of a window that opens and closes on its own. The window makes it in its Init and calls its Init if it has one.</summary>
public abstract class SubWindow(Node transform) : AWindow(transform)
{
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
