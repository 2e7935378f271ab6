using Valley.Foundation;

namespace Valley.Client;

/// <summary>
/// Lets the makers see what happened on a player's device: what the program has logged is kept at its end and sent when
/// he comes back.
/// </summary>
public sealed class PlayerLogMgr : LobbyManager
{
    public PlayerLogMgr() => DebugConsole.OnClose = WritePlayerGameLog;

    private static string UserID => Hub.mUserInfo.Uid.ToString();

    private static string PathOfPlayer => IPath.Combine(Folders.Persistent, $"Logs/{UserID}{VqTools.GetDeviceID()}.txt");

    public static void WritePlayerGameLog(string lines) => VqTools.SaveFile(PathOfPlayer, lines);

    public override void AskAfterLogin()
    {
        if ((DebugConsole.LeftBehind ?? VqTools.GetFileDataString(PathOfPlayer)) is not { } lines) return;
        BDebug.Log("发送到日志服务器----------------------------------", LogType.UI);
        M_HttpNetwork.C2SSendHTTPLogRecord(UserID, lines, reply => BDebug.Log($"日志服务器回应::{reply}", LogType.Msg));
    }
}
