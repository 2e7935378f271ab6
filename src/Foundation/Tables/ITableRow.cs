namespace Valley.Foundation;

/// <summary>A row of a configuration table. The table has the type's name in lower case and one column for each property.</summary>
public interface ITableRow;
