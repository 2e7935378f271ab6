using System.Text.RegularExpressions;

namespace Valley.Interface.Util;

/// <summary>Whether a regular expression fits somewhere in a text, written from either side.</summary>
public static class StringX
{
    public static bool IsMatch(this string code, string value) => Regex.IsMatch(value, code);

    public static bool IsMatchWith(this string value, string code) => Regex.IsMatch(value, code);
}
