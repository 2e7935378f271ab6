using System.Globalization;

namespace Valley.Foundation;

/// <summary>How long an item lasts.</summary>
/// <param name="Seconds">A moment for a date, a length for the rest.</param>
public readonly record struct Validity(ValidityKind Kind, int Seconds)
{
    private const long SecondsPerHour = 3600;

    /// <param name="cell">The column Indate: a kind and its value, as in "3#24".</param>
    public static Validity Of(string cell) => cell.Split('#') switch
    {
        ["2", string day, ..] when DateTime.TryParse(day, CultureInfo.InvariantCulture, out DateTime end) =>
            new(ValidityKind.UntilDate, int.CreateSaturating(new DateTimeOffset(end).ToUnixTimeSeconds())),
        ["3", string text, ..] when int.TryParse(text, out int hours) => new(ValidityKind.OnceObtained, int.CreateSaturating(hours * SecondsPerHour)),
        ["4", string text, ..] when int.TryParse(text, out int hours) => new(ValidityKind.OnceUsed, int.CreateSaturating(hours * SecondsPerHour)),
        _ => default,
    };

    /// <summary>When it ends: -1 for never. What begins with its use only has a length.</summary>
    public int End(int obtained) => Kind switch
    {
        ValidityKind.ForEver => -1,
        ValidityKind.OnceObtained => int.CreateSaturating((long)obtained + Seconds),
        _ => Seconds,
    };

    public bool IsOver(int obtained, int now) => Kind is ValidityKind.UntilDate or ValidityKind.OnceObtained && End(obtained) < now;
}
