using System.Globalization;
using System.Text;

namespace Valley.Foundation;

public sealed class JsonItem_Array : List<IJsonItem>, IJsonItem
{
    public jsontype type => jsontype.Array;

    public IJsonItem GetArrayItem(int index) => this[index];

    public void AddArrayValue(IJsonItem item) => Add(item);

    public void SetArrayValue(int index, IJsonItem item) => this[index] = item;

    public IList<IJsonItem> AsList() => this;

    public int GetListCount() => Count;

    public override string ToString() => JsonWriter.Compact(this);

    public void ConvertToString(StringBuilder sb) => JsonWriter.Plain.Write(sb, this);

    public void ConvertToStringPhp(StringBuilder sb) => JsonWriter.Php.Write(sb, this);

    public void ConvertToStringWithFormat(StringBuilder sb, int spacesub) => JsonWriter.Plain.Write(sb, this, spacesub);

    public void ConvertToStringPhpWithFormat(StringBuilder sb, int spacesub) => JsonWriter.Php.Write(sb, this, spacesub);

    public IJsonItem? Get(string path)
    {
        int open = path.IndexOf('['), close = path.IndexOf(']', open + 1);
        if (open < 0 || close < 0) return null;
        int index = int.Parse(path.AsSpan((path.LastIndexOf('[', close) + 1)..close), CultureInfo.InvariantCulture);
        return index >= 0 && index < Count ? this[index].Get(path[(close + 1)..]) : null;
    }

    public void Scan(ScanObj scan)
    {
        scan.seed++;
        while (!scan.IsAtEnd)
        {
            if (scan.Current == ']')
            {
                scan.seed++;
                return;
            }
            if (scan.Current == ',' || MyJson.ScanFirst(scan.Current) is not { } element)
            {
                scan.seed++;
                continue;
            }
            element.Scan(scan);
            Add(element);
        }
    }
}
