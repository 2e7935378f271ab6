using System.Globalization;
using Valley.Foundation;

namespace Valley.Servers;

/// <summary>What the command line asks for.</summary>
internal sealed record ServerOptions
{
    /// <summary>The ports that a client knows by itself, and that of the gateway: whoever has lost this server looks for the next one there.</summary>
    private static readonly ServerSettings _usual = new()
    {
        Content = "content", Accounts = Path.Combine(Folders.Persistent, "server"), FilePort = 5001, AccountPort = 5011, NoticePort = 5012, LogPort = 5006, GatewayPort = 5021, EmptySeats = EmptySeats.Scripted,
    };

    public ServerSettings Settings { get; private init; } = _usual;

    /// <summary>The server ends with this process.</summary>
    public int? Partner { get; private init; }

    public static ServerOptions Parse(ReadOnlySpan<string> arguments)
    {
        ServerOptions options = new();
        for (int i = 0; i < arguments.Length; i += 2)
        {
            if (i + 1 == arguments.Length) throw new FormatException($"{arguments[i]} needs a value.");
            options = options.With(arguments[i], arguments[i + 1]);
        }
        return options;
    }

    private ServerOptions With(string name, string value) => name switch
    {
        "--content" => this with { Settings = Settings with { Content = value } },
        "--accounts" => this with { Settings = Settings with { Accounts = value } },
        "--notice" => this with { Settings = Settings with { Notice = value } },
        // A second server beside the usual one: all its other ports are free ones.
        "--port" => this with { Settings = Settings with { AccountPort = Number(value), FilePort = 0, NoticePort = 0, LogPort = 0, GatewayPort = 0 } },
        "--line" when value is "good" or "rough" => this with { Settings = Settings with { Line = value == "rough" ? Line.Rough : Line.Good } },
        "--ends-with" => this with { Partner = Number(value) },
        "--seats" when Enum.TryParse(value, ignoreCase: true, out EmptySeats seats) => this with { Settings = Settings with { EmptySeats = seats } },
        "--line" => throw new FormatException($"{name} takes good or rough, not \"{value}\"."),
        "--seats" => throw new FormatException($"{name} takes {string.Join(" or ", Enum.GetNames<EmptySeats>())}, not \"{value}\"."),
        _ => throw new FormatException($"There is no option {name}."),
    };

    private static int Number(string text) => int.TryParse(text, NumberStyles.None, CultureInfo.InvariantCulture, out int number)
        ? number
        : throw new FormatException($"{text} is no number.");
}
