using Valley.Engine;

namespace Valley.Client;

/// <summary>A page of the pop-up that shows what the player got.</summary>
public abstract class ObtainPage(Node transform, UIWidget_ObtainItem parent) : SubWindow(transform)
{
    protected const int YouGot = 92400101;

    protected UIWidget_ObtainItem praent { get; } = parent;

    public override void Open(WindowData? data)
    {
        base.Open(data);
        OpenUI();
    }

    protected abstract void OpenUI();

    protected static void PlaySound(int row) => InterfaceSound.Play(row);
}
