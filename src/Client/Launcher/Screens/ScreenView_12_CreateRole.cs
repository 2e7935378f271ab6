/*
 * Loads and shows the window for creating a role when the screen begins, and unloads it when the
 * screen ends, so that the window is held no longer than its screen.
 */
using Valley.Foundation;

namespace Valley.Client;

/// <summary>Its window comes with a code module.</summary>
[ScreenView((int)ScreenViewTag.CreateRole)]
public sealed class ScreenView_12_CreateRole : AScreenView
{
    private const int RoleWindow = (int)Windows.RoleCreate;

    public override void BeginInit()
    {
        base.BeginInit();
        BDebug.Log("进入 角色创建", LogType.UI);
        UIManager.Inst.LoadWindows(RoleWindow);
        UIManager.Inst.ShowWindow(RoleWindow);
    }

    public override void BeginExit()
    {
        base.BeginExit();
        UIManager.Inst.UnLoadWindows(RoleWindow);
    }
}
