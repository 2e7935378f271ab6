using System.Collections;
using System.Reflection;
using System.Security.Cryptography;
using Valley.Foundation;

namespace Valley.Client;

/// <summary>
/// "hotfix.dll": a module whose classes replace those of the program with the same tags. It runs only when it is the one
/// that the file server has published or that came with the program.
/// </summary>
public static class CodeModule
{
    private const string Name = "Hotfix/hotfix.dll", Check = "HotfixCheck";

    /// <summary>Some modules come with a head of this length that says nothing to us.</summary>
    private const int HeadLength = 32;

    private static string Platform => QNUtils.GetPlatformPath();

    /// <summary>Calls the static "Start" of the entry class in the module. Without a sound module the start ends in a sentence.</summary>
    public static IEnumerator Run(HotfixCodeRunMode mode, string entry, Action<Assembly> loaded)
    {
        string path = $"{Folders.Persistent}/{Platform}/{Name}", packaged = $"{Folders.Packaged}/{Platform}/{Name}";
        if (!File.Exists(path) && File.Exists(packaged))
        {
            FileHelper.WriteAllBytes(path, File.ReadAllBytes(packaged));
            BDebug.Log($"拷贝dll成功:{path}", LogType.UI);
        }
        yield return null;
        BDebug.Log($"Dll路径:{path}", "red", LogType.UI);
        byte[] bytes = File.Exists(path) ? File.ReadAllBytes(path) : [];
        if (!IsPublished(bytes, packaged) || LoadFrom(bytes, path) is not { } module || EntryOf(module, entry) is not { } start)
        {
            QNLauncher.OnLaunchFailed?.Invoke(path);
            yield break;
        }
        OwnCode.Add(module);
        loaded(module);
        bool isInterpreted = mode == HotfixCodeRunMode.ByInterpreter;
        if (isInterpreted) module.GetTypes().FirstOrDefault(type => type.Name == Check)?.GetMethod("Log")?.Invoke(null, null);
        BDebug.Log("代码加载成功,开始执行Start", LogType.UI);
        start.Invoke(null, [isInterpreted, !isInterpreted]);
    }

    private static bool IsPublished(byte[] bytes, string packaged)
    {
        if (bytes.Length == 0) return false;
        string list = $"{Folders.Persistent}/{Platform}/{Platform}_VersionConfig.json";
        string? digest = File.Exists(list) ? AssetConfig.Read(File.ReadAllText(list))?.CodeDigest : null;
        return Convert.ToHexStringLower(SHA256.HashData(bytes)).Equals(digest, StringComparison.OrdinalIgnoreCase)
            || (File.Exists(packaged) && bytes.AsSpan().SequenceEqual(File.ReadAllBytes(packaged)));
    }

    private static Assembly? LoadFrom(byte[] bytes, string path)
    {
        string symbols = path + ".pdb";
        byte[]? known = File.Exists(symbols) ? File.ReadAllBytes(symbols) : null;
        return TryLoad(bytes, known) ?? (bytes.Length > HeadLength ? TryLoad(bytes[HeadLength..], known) : null);
    }

    private static Assembly? TryLoad(byte[] bytes, byte[]? symbols)
    {
        try
        {
            return Assembly.Load(bytes, symbols);
        }
        catch (BadImageFormatException)
        {
            return null;
        }
    }

    private static MethodInfo? EntryOf(Assembly module, string entry) =>
        module.GetTypes().FirstOrDefault(type => type.Name == entry)?.GetMethod("Start", [typeof(bool), typeof(bool)]);
}
