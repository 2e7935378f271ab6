using System.Globalization;
using System.Text.RegularExpressions;

namespace Valley.Foundation;

/// <summary>An identity-card number: six digits of the region, the date of birth, three digits and a check sign.</summary>
public static partial class IdentityNumber
{
    private const int DateStart = 6, DateLength = 8;

    /// <returns>False when it can't be a number of somebody who is alive on this day.</returns>
    public static bool TryGetAge(string number, DateOnly day, out int age)
    {
        age = -1;
        if (Pattern().IsMatch(number)
            && DateOnly.TryParseExact(number.AsSpan(DateStart, DateLength), "yyyyMMdd", CultureInfo.InvariantCulture, DateTimeStyles.None, out DateOnly born))
            age = day.Year - born.Year - ((day.Month, day.Day).CompareTo((born.Month, born.Day)) < 0 ? 1 : 0);
        return age >= 0;
    }

    [GeneratedRegex(@"^[1-9][0-9]{16}[0-9Xx]\z")]
    private static partial Regex Pattern();
}
