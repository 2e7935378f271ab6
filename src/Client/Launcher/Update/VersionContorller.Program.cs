using System.Collections;
using Valley.Engine;
using Valley.Foundation;

namespace Valley.Client;

/// <summary>A new version of the program itself: some devices install it, elsewhere the player gets it from its page.</summary>
public static partial class VersionContorller
{
    private const string Package = "Morvelwind.apk";
    private const float SecondsToInstall = 2;

    private static bool _isReplaced;

    /// <summary>Told when there is a new program that only the player himself can get.</summary>
    public static Action? OnProgramOutdated { get; set; }

    public static bool ChenckAPKVersionUpdate(AssetConfig server) => server.APKVersion != "" && server.APKVersion != Application.Version;

    private static IEnumerator ReplaceProgram(Action<float, float> onProcess)
    {
        if (VqTools.Plugin is not null) return FetchProgram(onProcess);
        _isReplaced = true;
        OnProgramOutdated?.Invoke();
        return Array.Empty<object>().GetEnumerator();
    }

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
