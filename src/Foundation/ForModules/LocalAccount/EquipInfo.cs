/*
 * Pairs an equipment's id with its level, where id alone decides equality, order, hash code and
 * text. Records with id 7 at levels 1 and 5 therefore count as one in a hash set, and an id must
 * not change while its record is a key there.
 */
using System.Globalization;

namespace Valley.Foundation;

/// <summary>Two records of the same equipment are equal, whatever their level.</summary>
public sealed class EquipInfo : BaseDB, IComparable<EquipInfo>, IComparable, IEquatable<EquipInfo>, IFormattable
{
    public int id { get; set; }

    public int level { get; set; }

    public int CompareTo(EquipInfo? other) => other is null ? 1 : id.CompareTo(other.id);

    /// <param name="obj">An equipment's id.</param>
    public int CompareTo(object? obj) => id.CompareTo(obj);

    public bool Equals(EquipInfo? other) => other?.id == id;

    public override bool Equals(object? obj) => Equals(obj as EquipInfo);

    public override int GetHashCode() => id;

    public string ToString(string? format, IFormatProvider? formatProvider) => id.ToString(format, formatProvider);

    public override string ToString() => id.ToString(CultureInfo.InvariantCulture);
}
