using System.Collections;
using System.Reflection;
using Valley.Foundation;

namespace Valley.Client;

/// <summary>
/// "hotfix.dll": a module whose classes replace those of the program with the same tags. It runs only when it is the one
/// that the file server has published or that came with the program.
/// </summary>
public static class CodeModule
{
    private const string Name = "Hotfix/hotfix.dll", Symbols = ".pdb";

    /// <summary>Some modules come with a head of this length that says nothing to us.</summary>
    internal const int HeadLength = 32;

    private static string Platform => QNUtils.GetPlatformPath();

    /// <summary>The module that came with the program. Who writes one names his own.</summary>
    public static string? Packaged { get; set; }

    private static string PackagedFile => Packaged ?? $"{Folders.Packaged}/{Platform}/{Name}";

    /// <summary>Whether this machine has been given one: the server's may not have come yet, or be for a newer program.</summary>
    public static bool HasCome => AssetConfig.At(LocalCopies.List) is { CodeDigest: not "" } || File.Exists(PackagedFile);

    /// <summary>Calls the static "Start" of the entry class in the module. Without a sound module the start ends in a sentence.</summary>
    /// <param name="loaded">Gets the module if it was loaded natively.</param>
    public static IEnumerator Run(HotfixCodeRunMode mode, string entry, Action<Assembly> loaded)
    {
        string path = $"{Folders.Persistent}/{Platform}/{Name}";
        if (!IsPublished(BytesOf(path)))
        {
            LocalCopies.Discard(path);
            // Where nothing can be written, the packaged one runs where it lies.
            if (File.Exists(PackagedFile) && !FileHelper.Try(() => CopyTo(path))) path = PackagedFile;
        }
        yield return null;
        BDebug.Log($"Dll路径:{path}", "red", LogType.UI);
        byte[] bytes = BytesOf(path);
        // Whatever the module does wrong, the player gets a sentence.
        bool runs = false;
        if (IsPublished(bytes)) Foreign.Run(() => runs = mode == HotfixCodeRunMode.ByInterpreter ? Interpret(path, entry) : RunNatively(bytes, path, entry, loaded));
        if (!runs) QNLauncher.OnLaunchFailed?.Invoke(path);
    }

    private static bool Interpret(string path, string entry)
    {
        HotfixHelper.LoadHotfix(path, true);
        HotfixHelper.AppDomain!.Invoke(entry, "Start", true, false);
        return true;
    }

    private static bool RunNatively(byte[] bytes, string path, string entry, Action<Assembly> loaded)
    {
        if (LoadFrom(bytes, path) is not { } module || EntryOf(module, entry) is not { } start) return false;
        OwnCode.Add(module);
        loaded(module);
        BDebug.Log("代码加载成功,开始执行Start", LogType.UI);
        start.Invoke(null, [false, true]);
        return true;
    }

    /// <summary>What lies there may be missing, or left over from an older program.</summary>
    private static void CopyTo(string path)
    {
        string symbols = Path.ChangeExtension(PackagedFile, Symbols);
        FileHelper.WriteAllBytes(path, File.ReadAllBytes(PackagedFile));
        if (File.Exists(symbols)) FileHelper.WriteAllBytes(path + Symbols, File.ReadAllBytes(symbols));
        BDebug.Log($"拷贝dll成功:{path}", LogType.UI);
    }

    private static byte[] BytesOf(string path) => File.Exists(path) && VqTools.GetFileDataBytes(path) is { } bytes ? bytes : [];

    private static bool IsPublished(byte[] bytes) => bytes.Length > 0
        && ((AssetConfig.At(LocalCopies.List) is { } list && AssetConfig.IsDigest(list.CodeDigest, bytes)) || bytes.AsSpan().SequenceEqual(BytesOf(PackagedFile)));

    private static Assembly? LoadFrom(byte[] bytes, string path)
    {
        string symbols = path + Symbols;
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
