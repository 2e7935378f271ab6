/*
 * Formats, joins, cuts, matches and parses text, each method using only its own locals. Most
 * results are strings; Parsing returns a boxed double. Where no culture is passed, as for the
 * prices in Interpolation, the current culture decides the decimal separator.
 */
using System.Globalization;
using System.Text;

namespace Sample.Cases;

public static class Texts
{
    public static object Interpolation()
    {
        string name = "Ada";
        int count = 3;
        double price = 12.5;
        object nothing = null!;
        // A positive width pads on the left, a negative one on the right; null prints as nothing,
        // and doubled braces print as single ones.
        return $"{name,6}|{count,-4}|{price:F2}|{nothing}|{count:D3}|{{}}|{name + '!'}|{Mood.Happy}|{Mood.Sad:D}";
    }

    public static object Joining()
    {
        char mark = '-';
        string a = "a", b = "b";
        // Evaluated from the left, so everything after a is appended as text: 1 and 2.5 are not
        // added together.
        string five = a + mark + b + 1 + 2.5 + true;
        return five + string.Concat(a, b, a, b, a, b) + string.Join(", ", 1, 2, 3) + string.Format("{0}/{1}", a, 5) + a + null + b;
    }

    public static object Building()
    {
        StringBuilder text = new();
        for (int i = 0; i < 5; i++) text.Append(i).Append(',').AppendLine(i.ToString("X2", CultureInfo.InvariantCulture));
        // The interpolated string is appended piece by piece to text itself, so Length is read
        // when "<" is already in and counts it. It also depends on the platform's line ending.
        text.Insert(0, "start").Replace(",", ";").Append($"<{text.Length}>");
        return text.ToString();
    }

    public static object Cutting()
    {
        string line = " The quick brown fox ";
        string[] words = line.Trim().Split(' ');
        // Positions refer to the untrimmed line: [1..4] is "The" and "quick" starts at 5.
        return $"{words.Length} {words[^1]} {line[1..4]} {line.IndexOf("quick", StringComparison.Ordinal)} {line.ToUpperInvariant()} {line.Contains('q')} {words[0][0]} {string.IsNullOrEmpty("")}";
    }

    public static object Choosing()
    {
        List<string> found = new();
        foreach (string word in new[] { "one", "two", "three", "four", "five", "six", "seven", "none" })
        {
            // The constant arms are tried before the length arm, so "three" gives 3, while "none"
            // matches no constant and becomes NONE.
            found.Add(word switch
            {
                "one" => "1", "two" => "2", "three" => "3", "four" => "4", "five" => "5", "six" => "6", "seven" => "7",
                { Length: > 3 } long1 => long1.ToUpperInvariant(),
                _ => "?",
            });
        }
        return string.Concat(found);
    }

    /// <summary>
    /// Evaluates to 42 + 0 + 2.5 = 44.5: a failed TryParse sets its out value to 0, which is then
    /// added.
    /// </summary>
    public static object Parsing() =>
        int.Parse("42", CultureInfo.InvariantCulture) + (int.TryParse("7x", out int wrong) ? 1 : wrong) + (double.TryParse("2.5", CultureInfo.InvariantCulture, out double real) ? real : 0);
}
