using System.Text;

namespace Valley.Foundation;

/// <summary>
/// One item of a JSON tree. What a kind can't do is a mistake of the caller and raises an error.
/// </summary>
public interface IJsonItem
{
    jsontype type { get; }

    void ConvertToString(StringBuilder sb);

    /// <summary>Arrays and objects as "Array(" lists.</summary>
    void ConvertToStringPhp(StringBuilder sb) => ConvertToString(sb);

    /// <param name="spacesub">Blanks before each element; the next level gets four more.</param>
    void ConvertToStringWithFormat(StringBuilder sb, int spacesub) => ConvertToString(sb);

    void ConvertToStringPhpWithFormat(StringBuilder sb, int spacesub) => ConvertToString(sb);

    /// <summary>Reads itself from its first character on and leaves the state behind its last one.</summary>
    void Scan(ScanObj scan);

    /// <summary>A nested item by keys, quoted or not, and bracketed indexes: "heroes[2].name".</summary>
    IJsonItem? Get(string path);

    IJsonItem GetArrayItem(int index) => throw new NotImplementedException();

    IJsonItem GetDictItem(string key) => throw new NotImplementedException();

    void AddArrayValue(IJsonItem item) => throw new NotImplementedException();

    void AddArrayValue(double value) => AddArrayValue(new JsonItem_ValueNumber(value));

    void AddArrayValue(bool value) => AddArrayValue(new JsonItem_ValueNumber(value));

    void AddArrayValue(string value) => AddArrayValue(new JsonItem_ValueString(value));

    void SetArrayValue(int index, IJsonItem item) => throw new NotImplementedException();

    void SetArrayValue(int index, double value) => SetArrayValue(index, new JsonItem_ValueNumber(value));

    void SetArrayValue(int index, bool value) => SetArrayValue(index, new JsonItem_ValueNumber(value));

    void SetArrayValue(int index, string value) => SetArrayValue(index, new JsonItem_ValueString(value));

    void SetDictValue(string key, IJsonItem item) => throw new NotImplementedException();

    void SetDictValue(string key, double value) => SetDictValue(key, new JsonItem_ValueNumber(value));

    void SetDictValue(string key, bool value) => SetDictValue(key, new JsonItem_ValueNumber(value));

    void SetDictValue(string key, string value) => SetDictValue(key, new JsonItem_ValueString(value));

    void SetValue(double value) => throw new NotImplementedException();

    void SetValue(string value) => throw new NotImplementedException();

    void SetValue(bool value) => throw new NotImplementedException();

    double AsDouble() => throw new NotImplementedException();

    int AsInt() => throw new NotImplementedException();

    bool AsBool() => throw new NotImplementedException();

    bool IsNull() => false;

    string? AsString() => throw new NotImplementedException();

    IList<IJsonItem> AsList() => throw new NotImplementedException();

    IDictionary<string, IJsonItem> asDict() => throw new NotImplementedException();

    bool HaveDictItem(string key) => throw new NotImplementedException();

    int GetListCount() => throw new NotImplementedException();
}
