using System.Text;

namespace Valley.Foundation;

/// <summary>The two ways to write arrays and objects, each on one line or indented.</summary>
internal sealed record JsonWriter(string ArrayOpens, string ArrayCloses, string ObjectOpens, string ObjectCloses, string BehindKey)
{
    private const int Step = 4;

    public static JsonWriter Plain { get; } = new("[", "]", "{", "}", "\":");

    public static JsonWriter Php { get; } = new("Array(", ")", "Array(", ")", "\"=>");

    public static string Compact(IJsonItem item)
    {
        StringBuilder text = new();
        item.ConvertToString(text);
        return text.ToString();
    }

    public void Write(StringBuilder sb, JsonItem_Array array, int? spaces = null) =>
        WriteAll(sb, ArrayOpens, ArrayCloses, array, spaces, item => WriteItem(sb, item, spaces));

    public void Write(StringBuilder sb, JsonItem_Object entries, int? spaces = null) =>
        WriteAll(sb, ObjectOpens, ObjectCloses, entries, spaces, entry =>
        {
            sb.Append('"').Append(entry.Key).Append(BehindKey);
            WriteItem(sb, entry.Value, spaces);
        });

    private static void WriteAll<T>(StringBuilder sb, string opens, string closes, IReadOnlyCollection<T> parts, int? spaces, Action<T> write)
    {
        sb.Append(opens);
        if (spaces is not null) sb.Append('\n');
        int left = parts.Count;
        foreach (T part in parts)
        {
            sb.Append(' ', spaces ?? 0);
            write(part);
            if (--left > 0) sb.Append(',');
            if (spaces is not null) sb.Append('\n');
        }
        sb.Append(' ', spaces ?? 0).Append(closes);
    }

    private void WriteItem(StringBuilder sb, IJsonItem item, int? spaces)
    {
        if (spaces is { } indented && this == Php) item.ConvertToStringPhpWithFormat(sb, indented + Step);
        else if (spaces is { } plain) item.ConvertToStringWithFormat(sb, plain + Step);
        else if (this == Php) item.ConvertToStringPhp(sb);
        else item.ConvertToString(sb);
    }
}
