/*
 * Carries one tab's text and two ids as plain writable fields.
 */
namespace Valley.Interface;

/// <summary>Describes one tab.</summary>
public sealed class TabNameInfo
{
    public int nameID;
    public int imgID;
    public string name = "";
}
