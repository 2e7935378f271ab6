using System.Globalization;

namespace Valley.Foundation;

/// <summary>
/// The game's own log lines, each of one category. Nothing is written, and no text is built, until
/// <see cref="isLog"/> is on and the mask holds the category. Code that runs in every frame asks
/// <see cref="IsOn"/> before it puts a text together.
/// </summary>
public static class BDebug
{
    public static bool isLog;
    public static LogType EnumLogType;

    private static string _color = "000000";

    public static bool IsOn(LogType type) => isLog && (EnumLogType & type) == type;

    public static void Log(object? s, LogType type)
    {
        if (!IsOn(type)) return;
        _color = ColorOf(type) ?? _color;
        string name = Enum.IsDefined(type) ? type.ToString() : "";
        Foundation.Log.Info($"<color=#7AFA4F><b>[{name}]:</b></color> <color=#{_color}>{Text(s)}</color>");
    }

    /// <param name="color">A colour's name, or "#" and six hexadecimal digits.</param>
    public static void Log(object? s, string color, LogType type)
    {
        if (IsOn(type)) Foundation.Log.Info($"<color={color}>{Text(s)}</color>");
    }

    public static void LogFormat(string format, LogType type, params object?[] args)
    {
        if (IsOn(type)) Foundation.Log.Info(Filled(format, args));
    }

    /// <summary>Goes by the switch and the mask like all others. A fault that has to be told in any case goes to <see cref="Foundation.Log"/>.</summary>
    public static void LogError(object? s, LogType type)
    {
        if (IsOn(type)) Foundation.Log.Error(Text(s));
    }

    /// <summary>None for several categories at once: such a line keeps the colour of the latest single one.</summary>
    private static string? ColorOf(LogType type) => type switch
    {
        LogType.UI => "FFFFFF",
        LogType.Battle => "0000FF",
        LogType.Msg => "FFEB04",
        LogType.DB => "FF4770",
        _ => null,
    };

    /// <summary>A line of the log ends nobody's work: what has a brace too many is written as it stands.</summary>
    private static string Filled(string format, object?[] args)
    {
        try
        {
            return string.Format(CultureInfo.InvariantCulture, format, args);
        }
        catch (FormatException)
        {
            return string.Join(' ', [format, .. args.Select(Text)]);
        }
    }

    private static string Text(object? s) => Convert.ToString(s, CultureInfo.InvariantCulture) ?? "";
}
