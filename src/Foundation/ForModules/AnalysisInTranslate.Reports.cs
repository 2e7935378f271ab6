namespace Valley.Foundation;

/// <summary>Lists of the ids that are asked for in vain, each once, for those who fill the tables.</summary>
public static partial class AnalysisInTranslate
{
    private const string ReportFolder = "/ResourceArt/Table策划专用/";

    public static void WriteErr_InTranslate(int id) => Report("TranslateErrId.txt", $"没有在翻译表(Translate.xlsx)中找到id的值,id:{Digits(id)}");

    public static void WriteErr_InResource(int id) => Report("ResourceErrId.txt", $"翻译表(ResourceTration.xlsx)数据不完整,id是:{Digits(id)}");

    private static void Report(string list, string words)
    {
        string path = Folders.Data + ReportFolder + list;
        FileHelper.CheckDirectory(path);
        if (File.Exists(path) && File.ReadLines(path).Any(line => line.EndsWith(words, StringComparison.Ordinal))) return;
        File.AppendAllText(path, $"{DateTime.Now}   {words}\r\n");
    }
}
