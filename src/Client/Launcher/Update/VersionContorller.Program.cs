using System.Collections;
using Valley.Engine;
using Valley.Foundation;

namespace Valley.Client;

/// <summary>A new version of the program itself, on devices that can install one.</summary>
public static partial class VersionContorller
{
    private const string Package = "Morvelwind.apk";
    private const float SecondsToInstall = 2;

    public static bool ChenckAPKVersionUpdate(AssetConfig server) =>
        VqTools.Plugin is not null && server.APKVersion != "" && server.APKVersion != Application.Version;

    /// <summary>The player may put the installer off: he is asked again each time he comes back to the game.</summary>
    private static IEnumerator FetchProgram(Action<float, float> onProcess)
    {
        onProcess(0, 1);
        WebRequest request = WebRequest.Get($"{_server}/{Package}").Send();
        while (!request.IsDone)
        {
            onProcess(request.Progress, 1);
            yield return null;
        }
        onProcess(1, 1);
        if (request.Error is { } fault)
        {
            BDebug.LogError($"下载失败: + {fault}不存在文件::{Package}", LogType.UI);
            yield break;
        }
        string path = $"{_local}/{Package}";
        FileHelper.WriteAllBytes(path, request.Bytes);
        BDebug.Log($"下载成功：{Package},---------------大版本更新-----------------", "red", LogType.UI);
        _isReplaced = true;
        IEnumeratorTool.WaitingForExec(SecondsToInstall, () => VqTools.StartAPK(path));
        VqTools.AndroidActivityLifeObserver(() => VqTools.StartAPK(path), null);
    }
}
