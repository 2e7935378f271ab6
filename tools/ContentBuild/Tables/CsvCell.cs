namespace Valley.ContentBuild;

/// <summary>One cell and where it begins.</summary>
public readonly record struct CsvCell(string Text, int Line, int Column);
