/*
 * Fills values of the settings into a table text. LanguageChange keeps the results in Analysis,
 * FillSegments finds the parts between marks, and Partition looks each of them up. A result stays
 * until Analysis is emptied, even if a setting changes.
 */
using System.Globalization;
using System.Text;

namespace Valley.Foundation;

/// <summary>The small syntax inside texts: ^common_12^ stands for the value of row 12 of the common settings.</summary>
public static partial class AnalysisInTranslate
{
    private const char Mark = '^';

    private static string LanguageChange(string? value)
    {
        if (string.IsNullOrEmpty(value)) return "";
        // Comes before the lookup because Analysis is keyed by the text with real line breaks.
        value = value.Replace("\\n", "\n");
        if (Analysis.TryGetValue(value, out string? known)) return known;
        // Two marks in a row are places for the caller's numbers.
        bool isPlain = !value.Contains(Mark) || value.Contains("^^");
        return Analysis[value] = isPlain ? value : FillSegments(value);
    }

    private static string FillSegments(string value)
    {
        // Odd pieces lie between marks: a^common_12^b gives a, common_12 and b. A last odd piece
        // has no closing mark and is dropped.
        string[] pieces = value.Split(Mark);
        StringBuilder text = new();
        for (int i = 0; i < pieces.Length; i++)
        {
            bool isInside = i % 2 == 1;
            bool isClosed = i < pieces.Length - 1;
            if (!isInside) text.Append(pieces[i]);
            else if (isClosed) text.Append(Partition(pieces[i]));
        }
        return text.ToString();
    }

    private static string Partition(string segment)
    {
        BDebug.Log(segment, LogType.UI);
        string[] parts = segment.Split('_');
        if (parts.Length != 2 || !int.TryParse(parts[1], CultureInfo.InvariantCulture, out int id))
        {
            Complain("分割异常");
            return "异常";
        }
        // A found value keeps at most two decimals; another table name or a missing row leaves a
        // visible placeholder with the id.
        if (parts[0] != "common") Complain("读表异常" + segment);
        else if (RowOf<Common>(id) is { } row) return row.Value.ToString("0.##", CultureInfo.InvariantCulture);
        else Complain("读表异常:" + segment);
        return $"<*{parts[1]}>";
    }
}
