using Valley.Foundation;

namespace Valley.Client;

public sealed partial class ScreenView_Logo
{
    private const int Opened = -1;

    /// <summary>For connections that are opened before the game is there.</summary>
    public void OnConnectEndNew(int state)
    {
        BDebug.Log($"hotfix-连接网络:{state}", LogType.UI);
        if (state == Opened) IEnumeratorTool.StartRoutine(StartUp());
    }
}
