using System.Reflection;
using Valley.Foundation;

namespace Valley.Client;

/// <summary>For those who write a module next to the game's source: a callback that the game doesn't take yet gets its line.</summary>
public static class HotfixEditorExtension
{
    private const string Marker = "//[insert]", Root = "Valley.slnx";
    private const string Registry = "src/Client/Launcher/Modules/Delegates/HotfixDelegateRegistry.cs";

    /// <summary>A game that doesn't run out of its source folder changes nothing.</summary>
    public static void InsertDelegate(string sb)
    {
        DirectoryInfo? folder = new(Folders.Data);
        while (folder is not null && !File.Exists(IPath.Combine(folder.FullName, Root))) folder = folder.Parent;
        if (folder is null) return;

        string file = IPath.Combine(folder.FullName, Registry), text = File.ReadAllText(file);
        if (text.Contains(sb)) return;
        int at = text.IndexOf(Marker, StringComparison.Ordinal);
        if (at < 0) Log.Error("请手动添加：" + sb);
        else FileHelper.WriteAllText(file, text.Insert(at, $"{sb}\n        "));
    }

    /// <summary>The line that makes the registry know a type of callbacks.</summary>
    public static string LineFor(Type callback)
    {
        MethodInfo invoke = callback.GetMethod("Invoke")!;
        bool isAction = invoke.ReturnType == typeof(void);
        string[] types = [.. invoke.GetParameters().Select(one => NameOf(one.ParameterType)), .. isAction ? [] : new[] { NameOf(invoke.ReturnType) }];
        string plain = (isAction ? "System.Action" : "System.Func") + (types.Length > 0 ? $"<{string.Join(", ", types)}>" : "");
        return NameOf(callback) == plain
            ? $"delegates.{(isAction ? "RegisterMethod" : "RegisterFunction")}({string.Join(", ", types.Select(type => $"typeof({type})"))});"
            : $"delegates.RegisterConvertor<{NameOf(callback)}>(act => (({plain})act).Invoke);";
    }

    private static string NameOf(Type type)
    {
        if (type.IsArray) return NameOf(type.GetElementType()!) + "[]";
        string name = type.FullName!.Split('`')[0].Replace('+', '.');
        return type.IsGenericType ? $"{name}<{string.Join(", ", type.GetGenericArguments().Select(NameOf))}>" : name;
    }
}
