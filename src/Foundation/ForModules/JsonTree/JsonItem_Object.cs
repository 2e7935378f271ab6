using System.Text;

namespace Valley.Foundation;

/// <summary>Entries in the order in which they were added.</summary>
public sealed class JsonItem_Object : OrderedDictionary<string, IJsonItem>, IJsonItem
{
    public jsontype type => jsontype.Object;

    public IJsonItem GetDictItem(string key) => this[key];

    public void SetDictValue(string key, IJsonItem item) => this[key] = item;

    public IDictionary<string, IJsonItem> asDict() => this;

    public bool HaveDictItem(string key) => ContainsKey(key);

    public override string ToString() => JsonWriter.Compact(this);

    public void ConvertToString(StringBuilder sb) => JsonWriter.Plain.Write(sb, this);

    public void ConvertToStringPhp(StringBuilder sb) => JsonWriter.Php.Write(sb, this);

    public void ConvertToStringWithFormat(StringBuilder sb, int spacesub) => JsonWriter.Plain.Write(sb, this, spacesub);

    public void ConvertToStringPhpWithFormat(StringBuilder sb, int spacesub) => JsonWriter.Php.Write(sb, this, spacesub);

    public IJsonItem? Get(string path)
    {
        path = path.TrimStart('.', ' ');
        if (path.Length == 0) return null;
        int end = path[0] switch
        {
            '[' => path.IndexOf(']'),
            '"' => path.IndexOf('"', 1),
            _ => path.IndexOfAny(['[', '.']),
        };
        bool isBare = path[0] is not ('[' or '"');
        if (end < 0 && !isBare) return null;
        string key = isBare ? end < 0 ? path : path[..end] : path[1..end].TrimStart('[').Trim('"');
        string rest = isBare ? end < 0 ? "" : path[end..] : path[(end + 1)..];
        return TryGetValue(key, out IJsonItem? item) ? item.Get(rest) : null;
    }

    public void Scan(ScanObj scan)
    {
        scan.seed++;
        while (!scan.IsAtEnd && scan.Current != '}')
        {
            if (scan.Current != '"')
            {
                scan.seed++;
                continue;
            }
            int start = ++scan.seed;
            int length = scan.json.AsSpan(start).IndexOfAny('"', '}');
            scan.seed = length < 0 ? scan.json.Length : start + length;
            if (scan.IsAtEnd || scan.Current == '}') break;
            scan.seed++;
            ScanValue(scan, scan.json.Substring(start, length));
        }
        if (!scan.IsAtEnd) scan.seed++;
    }

    private void ScanValue(ScanObj scan, string key)
    {
        for (; !scan.IsAtEnd && scan.Current != '}'; scan.seed++)
        {
            if (scan.Current is ',' or ':' || MyJson.ScanFirst(scan.Current) is not { } value) continue;
            value.Scan(scan);
            Add(key, value);
            return;
        }
    }
}
