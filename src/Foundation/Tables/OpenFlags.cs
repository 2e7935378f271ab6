namespace Valley.Foundation;

/// <summary>How a database file is opened; the values are the database library's own.</summary>
[Flags]
public enum OpenFlags
{
    ReadOnly = 1,
    ReadWrite = 2,
    Create = 4,

    /// <summary>Nobody else may open the file meanwhile.</summary>
    Exclusive = 16,
}
