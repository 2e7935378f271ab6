namespace Valley.ContentBuild;

/// <summary>Something that a person has to mend, and where. Lines and columns count from 1.</summary>
public readonly record struct Fault(string Path, int Line, int Column, string Text) : IComparable<Fault>
{
    public int CompareTo(Fault other)
    {
        int byPath = string.CompareOrdinal(Path, other.Path);
        return byPath != 0 ? byPath : (Line, Column).CompareTo((other.Line, other.Column));
    }

    /// <summary>The form that editors turn into a link.</summary>
    public override string ToString() => As("error");

    public string As(string kind) => $"{Path}({Line},{Column}): {kind} {Text}";
}
