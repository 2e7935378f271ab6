using Valley.Engine;
using Valley.Foundation;

namespace Valley.Interface;

/// <summary>The grades 1 to 7 of items, skins and pets: their names, colours and frames.</summary>
public static partial class QualityTableTool
{
    private const string Missing = "读表失败";

    private static readonly Dictionary<int, Quality> _rows = [];

    private static readonly Color[] _colors =
    [
        Color.FromRgb(0xB7B7B7), Color.FromRgb(0xA3EEC3), Color.FromRgb(0x6F9BF3), Color.FromRgb(0xC37DE3),
        Color.FromRgb(0xF68B44), Color.FromRgb(0xE41717), Color.FromRgb(0xFF60AF),
    ];

    /// <summary>A grade beyond the last has the colour of the nearest one.</summary>
    public static Color GetColor(int grade) => _colors[Math.Clamp(grade, 1, _colors.Length) - 1];

    public static string GetName(int grade) => TextOf(RowOf(grade)?.QualityName);

    /// <summary>The id of the name's text, or -1.</summary>
    public static int GetNameID(int grade) => RowOf(grade)?.QualityName ?? -1;

    public static void SetQualityBg(Image image, int grade) =>
        image.Sprite = BResources.Load<Sprite>($"Img/Dynamic_Common/change_itemcase_0{grade}");

    private static string TextOf(int? id)
    {
        if (id is { } known) return AnalysisInTranslate.GetTableInTranslate(known);
        BDebug.Log(Missing, LogType.UI);
        return Missing;
    }

    private static Quality? RowOf(int grade)
    {
        if (_rows.TryGetValue(grade, out Quality? known)) return known;
        Quality? row = SqliteHelper.DB.FindRow<Quality>(grade);
        if (row is not null) _rows.Add(grade, row);
        return row;
    }
}
