/*
 * Shows the role creation window while its screen is current.
 */
using Valley.Foundation;

namespace Valley.Client;

/// <summary>Its window comes with a code module.</summary>
[ScreenView((int)ScreenViewTag.CreateRole)]
public sealed class ScreenView_12_CreateRole : IScreenView
{
    private const int RoleWindow = (int)Windows.RoleCreate;

    public int Name { get; set; }

    public bool IsLoad { get; private set; }

    public void BeginInit()
    {
        IsLoad = true;
        BDebug.Log("进入 角色创建", LogType.UI);
        // The window is loaded on each entry because BeginExit unloads it rather than just closing
        // it.
        UIManager.Inst.LoadWindows(RoleWindow);
        UIManager.Inst.ShowWindow(RoleWindow, UILayer.Bottom);
    }

    public void BeginExit()
    {
        IsLoad = false;
        UIManager.Inst.UnLoadWindows(RoleWindow);
    }
}
