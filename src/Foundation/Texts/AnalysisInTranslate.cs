using System.Globalization;
using System.Text;

namespace Valley.Foundation;

/// <summary>
/// Turns the ids that the code holds into texts of the chosen language and into resource paths. What loads a
/// picture or writes into a label is added by the client.
/// </summary>
public static partial class AnalysisInTranslate
{
    private const char NoBreakSpace = '\u00a0';

    /// <summary>Texts whose inline numbers have been filled in, by the text of the table.</summary>
    public static readonly Dictionary<string, string> Analysis = [];

    public static ELanguage Type { get; private set; } = ELanguage.English;

    /// <summary>The caller also empties <see cref="Analysis"/> and tells whoever shows texts.</summary>
    public static void ChangeLanguage(ELanguage language) => Type = language;

    /// <summary>The text of this id, or the id itself when there is none.</summary>
    public static string GetTableInTranslate(int id)
    {
        if (RowOf<Translate>(id) is not { } row) return Digits(id);
        switch (Type)
        {
            case ELanguage.English: return LanguageChange(row.English);
            case ELanguage.Chinese: return LanguageChange(row.Chinese).Replace(' ', NoBreakSpace);
            default:
                ReportLanguage();
                return Digits(id);
        }
    }

    /// <summary>The text of this id with these numbers in its "^^" places.</summary>
    public static string GetTableInTranslate2(int id, IReadOnlyList<string>? numbers)
    {
        if (RowOf<Translate>(id) is not { } row) return Digits(id);
        switch (Type)
        {
            case ELanguage.English: return InsertNumbers(row.English, numbers);
            case ELanguage.Chinese: return InsertNumbers(row.Chinese, numbers);
            default:
                ReportLanguage();
                return InsertNumbers(Digits(id), numbers);
        }
    }

    private static string InsertNumbers(string value, IReadOnlyList<string>? numbers)
    {
        if (numbers is not { Count: > 0 } || !value.Contains("^^"))
        {
            Complain("数据异常" + value);
            return value;
        }
        int next = 0;
        StringBuilder text = new();
        foreach (string piece in $"  {value}  ".Split('^'))
        {
            text.Append(piece.Length > 0 ? piece : numbers[Math.Min(next++, numbers.Count - 1)]);
        }
        return text.ToString().Trim();
    }

    private static T? RowOf<T>(int id) where T : class, new() => SqliteHelper.DB.FindRow<T>(id);

    private static void ReportLanguage() => Complain("没有找到这个语言类型:" + Type);

    private static void Complain(string text) => BDebug.Log(text, "red", LogType.UI);

    private static string Digits(int id) => id.ToString(CultureInfo.InvariantCulture);
}
