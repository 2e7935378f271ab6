/*
 * Checks the rows of two tables and writes one report for each. An overload of FaultsOf turns a
 * row into a text of its faults, empty when there are none. Write keeps the rows with faults,
 * saves them under the persistent folder and tells the path in a toast. The rows are judged only
 * while Write goes through them.
 */
using Valley.Engine;
using Valley.Foundation;

namespace Valley.Client;

/// <summary>Writes down what the tables of pictures, models and texts lack, for those who fill them.</summary>
public static class TableReports
{
    /// <summary>
    /// A resource name that passes without a search for the resource.
    /// </summary>
    private const string Both = "0";
    private const int Skipped = -1, Written = 93100111;

    private static string FolderOfReports => IPath.Combine(Folders.Persistent, "Reports");

    public static void CheckResources() => Write("ResourceErr.txt",
        SqliteHelper.DB.GetTableRuntime().ToSearch<Resourcetration>("*").Select(row => (row.Id, Faults: FaultsOf(row))));

    public static void CheckTexts() => Write("TranslateErr.txt",
        SqliteHelper.DB.GetTableRuntime().ToSearch<Translate>("*").Select(row => (row.Id, Faults: FaultsOf(row))));

    private static string FaultsOf(Resourcetration row)
    {
        // Either mark takes the row out of the check, whatever else is wrong with it.
        if (row.FileType == Skipped || row.FolderType == Skipped) return "";
        Type? kind = row.FileType switch
        {
            1 => typeof(Sprite),
            2 or 5 => typeof(Template),
            4 => typeof(AudioClip),
            _ => null,
        };
        // Folder and kind must be known before a resource can be looked for, so a fault in one of
        // them is the only one told for its row. A known folder with file type 3 gives the file
        // type fault, and neither name is checked.
        if (!AnalysisInTranslate.ResourcePath.TryGetValue(row.FolderType, out string? folder)) return "<文件夹位置配置错误>  ";
        if (kind is null) return "<文件类型配置错误>  ";
        // Both languages are checked, so one row can carry two faults.
        return FaultOf("中文", kind, folder, row.SimplyChineseResource) + FaultOf("英文", kind, folder, row.EnglishResource);
    }

    private static string FaultsOf(Translate row) =>
        (string.IsNullOrEmpty(row.Chinese) ? "<中文为空> " : "") + (string.IsNullOrEmpty(row.English) ? "<英文为空> " : "");

    private static string FaultOf(string language, Type kind, string folder, string? name) => name switch
    {
        null or "" => $"<{language}路径未配置>  ",
        Both => "",
        _ => BResources.Has(kind, folder + name) ? "" : $"<{language}资源未找到 {folder}{name}>  ",
    };

    private static void Write(string name, IEnumerable<(int Id, string Faults)> rows)
    {
        string[] found = [.. rows.Where(row => row.Faults != "").Select(row => $"ID:<{row.Id}>  错误:{row.Faults}")];
        string file = IPath.Combine(FolderOfReports, name);
        // The first line tells the time. A table without faults still gets a report, with a line
        // that says so.
        FileHelper.WriteAllLines(file, [$"生成时间:{DateTime.Now:yyyy-MM-dd HH:mm:ss}", .. found.Length > 0 ? found : ["没有错误"]]);
        Popups.Toast($"{AnalysisInTranslate.GetTableInTranslate(Written)}: {file}", InterfaceSound.Notice);
    }
}
