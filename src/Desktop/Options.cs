using System.Globalization;
using Valley.Foundation;

namespace Valley.Desktop;

/// <summary>What the command line asks for.</summary>
internal sealed record Options
{
    /// <summary>One template or model alone.</summary>
    public string? Preview { get; private init; }

    /// <summary>Goes straight into a battle of this kind.</summary>
    public string? Battle { get; private init; }

    /// <summary>What the developers' field is told: see <see cref="SandboxOptions"/>.</summary>
    public string? Sandbox { get; private init; }

    /// <summary>Plays without asking for a server.</summary>
    public bool IsOffline { get; private init; }

    /// <summary>Control and D open the developers' panel.</summary>
    public bool IsForDevelopers { get; private init; }

    /// <summary>A code module to run in the interpreter, as on platforms that forbid to load it.</summary>
    public string? Module { get; private init; }

    /// <summary>The address of one's own account service; it names the gateway.</summary>
    public string? Server { get; private init; }

    /// <summary>A figure to measure, a group of them, or all.</summary>
    public string? Bench { get; private init; }

    /// <summary>How often every two heroes meet while the balance is measured, or how many battles show the fight.</summary>
    public int? Battles { get; private init; }

    /// <summary>A recorded battle to play again, without a window.</summary>
    public string? Replay { get; private init; }

    /// <summary>Where the packed content lies, when it does not lie beside the program.</summary>
    public string? Content { get; private init; }

    /// <summary>"all" shows every line of the log, not only warnings and errors.</summary>
    public string? Log { get; private init; }

    /// <summary>"full" or "low"; without it the graphics card decides.</summary>
    public string? Quality { get; private init; }

    /// <summary>"en" or "zh"; without it the player's choice holds, or else the system's language.</summary>
    public ELanguage? Language { get; private init; }

    /// <summary>Where to write a picture, after which the program ends.</summary>
    public string? Picture { get; private init; }

    /// <summary>How many frames run before the picture is taken.</summary>
    public int Frames { get; private init; } = 60;

    public (int Width, int Height)? Size { get; private init; }

    /// <summary>Pictures and figures are always of the same size. None: as the player left the window.</summary>
    public (int Width, int Height)? WindowSize => Size ?? ((Picture ?? Bench) is null ? null : (1280, 720));

    /// <summary>The whole game is played, and nobody named a server.</summary>
    public bool NeedsOwnServer => (Preview ?? Battle ?? Bench ?? Server) is null && !IsOffline;

    /// <summary>Throws a <see cref="FormatException"/> with a sentence for the user.</summary>
    public static Options Parse(ReadOnlySpan<string> arguments)
    {
        Options options = new();
        for (int i = 0; i < arguments.Length; i++)
        {
            string name = arguments[i];
            bool hasValue = i + 1 < arguments.Length && !arguments[i + 1].StartsWith("--", StringComparison.Ordinal);
            if (hasValue) options = options.With(name, arguments[++i]);
            else if (name == "--battle") options = options.With(name, "3v3");
            else if (name == "--sandbox") options = options.With(name, "");
            else if (name == "--offline") options = options with { IsOffline = true };
            else if (name == "--developer") options = options with { IsForDevelopers = true };
            else throw new FormatException($"{name} needs a value.");
        }
        return options;
    }

    private Options With(string name, string value) => name switch
    {
        "--preview" => this with { Preview = value },
        "--battle" => this with { Battle = value },
        "--sandbox" => this with { Battle = "sandbox", Sandbox = value },
        "--bench" => this with { Bench = value },
        "--battles" => this with { Battles = Number(name, value) },
        "--replay" => this with { Replay = value },
        "--content" => this with { Content = value },
        "--server" when Uri.TryCreate(value, UriKind.Absolute, out _) => this with { Server = value.TrimEnd('/') },
        "--module" when File.Exists(value) => this with { Module = value },
        "--log" when value == "all" => this with { Log = value },
        "--quality" when value is "full" or "low" => this with { Quality = value },
        "--language" when value is "en" or "zh" => this with { Language = value == "en" ? ELanguage.English : ELanguage.Chinese },
        "--png" => this with { Picture = value },
        "--frames" => this with { Frames = Number(name, value) },
        "--size" when value.Split('x') is [var width, var height] =>
            this with { Size = (Number(name, width), Number(name, height)) },
        _ when WantedBy(name) is { } wanted => throw new FormatException($"{name} takes {wanted}, not \"{value}\"."),
        _ => throw new FormatException($"There is no option {name}."),
    };

    private static string? WantedBy(string name) => name switch
    {
        "--offline" or "--developer" => "no value",
        "--server" => "an address such as http://127.0.0.1:5011",
        "--module" => "a file that exists",
        "--log" => "all",
        "--quality" => "full or low",
        "--language" => "en or zh",
        "--size" => "a width and a height such as 1280x720",
        _ => null,
    };

    private static int Number(string name, string value) =>
        int.TryParse(value, NumberStyles.None, CultureInfo.InvariantCulture, out int number) && number > 0
            ? number
            : throw new FormatException($"{name} needs a whole number above 0, not \"{value}\".");
}
