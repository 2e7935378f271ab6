using System.Text;

namespace Valley.Foundation;

/// <summary>A text. A backslash takes the next character as it is: no escape is translated.</summary>
public sealed class JsonItem_ValueString(string? value = null) : IJsonItem
{
    public string? value { get; set; } = value;

    public jsontype type => jsontype.Value_String;

    public void SetValue(string value) => this.value = value;

    public string? AsString() => value;

    public IJsonItem? Get(string path) => path.Length == 0 ? this : null;

    public override string ToString() => value ?? "";

    public void ConvertToString(StringBuilder sb) =>
        sb.Append('"').Append(value?.Replace("\\", "\\\\").Replace("\"", "\\\"")).Append('"');

    public void Scan(ScanObj scan)
    {
        StringBuilder text = new();
        for (scan.seed++; !scan.IsAtEnd && scan.Current != '"'; scan.seed++)
        {
            if (scan.Current == '\\') scan.seed++;
            if (!scan.IsAtEnd) text.Append(scan.Current);
        }
        scan.seed = Math.Min(scan.seed + 1, scan.json.Length);
        value = text.ToString();
    }
}
