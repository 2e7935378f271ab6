namespace Valley.Foundation;

/// <summary>
/// A tree of JSON items that needs no class for its contents. It forgives what strict readers refuse: missing commas,
/// text after the end, arrays that are cut off.
/// </summary>
public static class MyJson
{
    /// <summary>Nothing for a text without a value.</summary>
    public static IJsonItem? Parse(string json) => Scan(new ScanObj(json));

    public static IJsonItem? Scan(ScanObj scan)
    {
        for (scan.seed = 0; !scan.IsAtEnd; scan.seed++)
        {
            if (ScanFirst(scan.Current) is not { } item) continue;
            item.Scan(scan);
            return item;
        }
        return null;
    }

    /// <summary>The empty item that begins with this character; nothing for white space.</summary>
    public static IJsonItem? ScanFirst(char c) => c switch
    {
        ' ' or '\t' or '\n' or '\r' => null,
        '"' => new JsonItem_ValueString(),
        '[' => new JsonItem_Array(),
        '{' => new JsonItem_Object(),
        _ => new JsonItem_ValueNumber(),
    };
}
