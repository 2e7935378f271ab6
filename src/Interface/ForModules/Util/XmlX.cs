/*
 * Reads attributes and inner texts of XML nodes as strings, numbers and integer arrays. The
 * attribute readers go through GetStrAttr, which checks the node and the name and settles the
 * default for an absent value. Numbers are parsed under the invariant culture, so the device's
 * language doesn't change the result. A text that is no number is reported together with the path
 * that GetPath builds.
 */
using System.Globalization;
using System.Xml;

namespace Valley.Interface.Util;

/// <summary>Reads numbers and texts from XML. What is missing or wrong is reported and gives the default.</summary>
public static class XmlX
{
    private static readonly Logger _log = new("XmlX");

    /// <summary>
    /// Climbs to the root by recursion and joins the names on the way back: an element b within the
    /// root a of a document gives "#document/a/b".
    /// </summary>
    public static string GetPath(XmlNode? item) => item?.ParentNode is { } parent ? $"{GetPath(parent)}/{item.Name}" : item?.Name ?? "";

    public static string? GetStrAttr(XmlNode? item, string attrName, string? defaultValue)
    {
        if (!Assert.AssertNotNull(item) || !Assert.AssertString(attrName)) return defaultValue;
        string? text = Assert.AssertIs<XmlElement>(item)?.GetAttribute(attrName);
        // GetAttribute gives an empty text for an absent attribute, so absent and empty both end
        // in the default, without a report.
        return string.IsNullOrEmpty(text) ? defaultValue : text;
    }

    public static int GetIntAttr(XmlNode? item, string attrName, int defaultValue)
    {
        // Asking with null as the default tells "nothing to parse" apart from a text, so the parse
        // error below is reported only for a text that is there.
        if (GetStrAttr(item, attrName, null) is not { } text) return defaultValue;
        if (TryParse(text, out int value)) return value;
        Assert.Fail("Not an integer: {0}.{1} = {2}", GetPath(item), attrName, text);
        return defaultValue;
    }

    public static float GetFloatAttr(XmlNode? item, string attrName, float defaultValue)
    {
        if (GetStrAttr(item, attrName, null) is not { } text) return defaultValue;
        if (float.TryParse(text, CultureInfo.InvariantCulture, out float value)) return value;
        Assert.Fail("Not a float: {0}.{1} = {2}", GetPath(item), attrName, text);
        return defaultValue;
    }

    /// <summary>Numbers between commas; those that are none are left out.</summary>
    public static int[] GetIntArrayAttr(XmlNode? item, string attrName, int[] defaultValue)
    {
        // The default stands in only when there is no text. "1,x,3" gives [1, 3], and "x" alone an
        // empty array, not the default.
        if (GetStrAttr(item, attrName, null) is not { } text) return defaultValue;
        List<int> values = [];
        foreach (string piece in text.Split(','))
        {
            if (TryParse(piece, out int value)) values.Add(value);
            else Assert.Fail("Not an int: {0}.{1} = {2}", GetPath(item), attrName, piece);
        }
        return [.. values];
    }

    public static int GetIntInnerValue(XmlNode? item, int defaultValue)
    {
        if (!Assert.AssertNotNull(item)) return defaultValue;
        // An empty inner text is no integer and is reported, unlike an empty attribute.
        if (TryParse(item!.InnerText, out int value)) return value;
        Assert.Fail("Not an Int: {0}.InnerText = {1}", GetPath(item), item.InnerText);
        return defaultValue;
    }

    /// <summary>The numbers in all items that the path leads to.</summary>
    /// <param name="verifier">Says what is wrong with a number, or nothing.</param>
    /// <param name="continueOnError">Whether reports do without the calls that led there.</param>
    public static int[] GetIntArrayInnerValue(XmlNode? item, string xpath, Func<int, string?>? verifier, int[] defaultValue, bool continueOnError)
    {
        if (!Assert.AssertNotNull(item)) return defaultValue;
        // Both reporters take a format and its arguments, so the choice is made once and the loop
        // needn't know of it.
        Action<string, object?[]> report = continueOnError ? _log.Error : Assert.Fail;
        List<int> values = [];
        foreach (XmlNode child in item!.SelectNodes(xpath)!)
        {
            // The verifier sees only numbers that could be parsed. A text from it rejects the
            // number; null, or no verifier, lets it in.
            if (!TryParse(child.InnerText, out int value))
                report("Not an int: {0}.InnerText = {1}", [GetPath(child), child.InnerText]);
            else if (verifier?.Invoke(value) is { } wrong)
                report("{0}: {1}.InnerText = {2}", [wrong, GetPath(child), value]);
            else
                values.Add(value);
        }
        return [.. values];
    }

    /// <summary>
    /// Accepts a sign and white space around the digits, such as " -7", but no decimal point or
    /// thousands separator.
    /// </summary>
    private static bool TryParse(string text, out int value) => int.TryParse(text, CultureInfo.InvariantCulture, out value);
}
