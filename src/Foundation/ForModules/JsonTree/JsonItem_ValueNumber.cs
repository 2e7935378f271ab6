using System.Globalization;
using System.Text;

namespace Valley.Foundation;

/// <summary>A number, a truth value or null.</summary>
public sealed class JsonItem_ValueNumber : IJsonItem
{
    private const string WrongSort = "Value type 不同";

    public JsonItem_ValueNumber() { }

    public JsonItem_ValueNumber(double value) => this.value = value;

    public JsonItem_ValueNumber(bool value) => SetBool(value);

    public double value { get; set; }

    public bool isBool { get; private set; }

    public bool isNull { get; private set; }

    public jsontype type => jsontype.Value_Number;

    public static explicit operator double(JsonItem_ValueNumber item) => item.value;

    public static explicit operator float(JsonItem_ValueNumber item) => (float)item.value;

    public static explicit operator int(JsonItem_ValueNumber item) => (int)item.value;

    public static explicit operator uint(JsonItem_ValueNumber item) => unchecked((uint)(long)item.value);

    public static explicit operator bool(JsonItem_ValueNumber item) => (long)item.value != 0;

    public void SetNull() => (isBool, isNull) = (false, true);

    public void SetBool(bool v) => (value, isBool) = (v ? 1 : 0, true);

    public void SetValue(double value) => (this.value, isBool, isNull) = (value, false, false);

    public void SetValue(bool value)
    {
        SetBool(value);
        isNull = false;
    }

    public double AsDouble() => isBool || isNull ? throw new InvalidOperationException(WrongSort) : value;

    public int AsInt() => (int)AsDouble();

    public bool AsBool() => isBool ? (bool)this : throw new InvalidOperationException(WrongSort);

    public bool IsNull() => isNull;

    public string AsString() => value.ToString(CultureInfo.InvariantCulture);

    public IJsonItem? Get(string path) => path.Length == 0 ? this : null;

    public void ConvertToString(StringBuilder sb) => sb.Append(ToString());

    public override string ToString() => isBool ? (bool)this ? "true" : "false" : isNull ? "null" : AsString();

    public void Scan(ScanObj scan)
    {
        int end = scan.json.AsSpan(scan.seed).IndexOfAny(" ,]}");
        string text = (end < 0 ? scan.json[scan.seed..] : scan.json.Substring(scan.seed, end)).Replace("\n", "").ToLowerInvariant();
        scan.seed = end < 0 ? scan.json.Length : scan.seed + end;
        switch (text)
        {
            case "true": SetBool(true); break;
            case "false": SetBool(false); break;
            case "null": SetNull(); break;
            default: value = double.Parse(text, CultureInfo.InvariantCulture); break;
        }
    }
}
