using System.Globalization;
using Valley.Engine;

namespace Valley.Interface;

/// <summary>Sits on each cell of a list and knows which row the cell shows.</summary>
public sealed class IPageListItem : Component
{
    private static readonly List<string> _names = [];

    [NotSaved]
    public int index { get; set; }

    internal static string NameOf(int row) => _names[row];

    /// <summary>Makes the names of so many rows, so that a list can scroll without making any.</summary>
    internal static void PrepareNames(int count)
    {
        while (_names.Count < count) _names.Add(_names.Count.ToString(CultureInfo.InvariantCulture));
    }

    internal static void SetIndex(Node cell, int row) => cell.GetOrAdd<IPageListItem>().index = row;
}
