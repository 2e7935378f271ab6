using System.Globalization;
using Valley.Foundation;

namespace Valley.Interface.Util;

/// <summary>Writes lines that begin with their level and the name of the writer.</summary>
public sealed class Logger(string name)
{
    public string Name { get; set; } = name;

    public void Debug(string msg, params object?[] args) => Log.Info($"[  Debug] {Name}: {Fill(msg, args)}");

    public void Info(string msg, params object?[] args) => Log.Info($"[   Info] {Name}: {Fill(msg, args)}");

    public void Warn(string msg, params object?[] args) => Log.Warning($"[Warning] {Name}: {Fill(msg, args)}");

    public void Error(string msg, params object?[] args) => Log.Error($"[  Error] {Name}: {Fill(msg, args)}");

    /// <summary>Without values the braces of a text are its own.</summary>
    internal static string Fill(string text, object?[] args) =>
        args.Length == 0 ? text : string.Format(CultureInfo.InvariantCulture, text, args);
}
