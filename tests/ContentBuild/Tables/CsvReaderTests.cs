/*
 * Reads one small text with CsvReader.Read and compares each cell's text, line and column, both
 * counted from 1.
 */
using Valley.ContentBuild;

namespace Valley.Tests.ContentBuild;

public class CsvReaderTests
{
    [Fact]
    public void CellsKeepBlanksQuotesAndTheirPlaces()
    {
        List<CsvCell[]> rows = CsvReader.Read("a, b ,\"c,\"\"d\"\"\r\ne\"\r\n\n1,\"\",2");
        Assert.Equal([[new("a", 1, 1), new(" b ", 1, 3), new("c,\"d\"\ne", 1, 7)], [new("1", 4, 1), new("", 4, 3), new("2", 4, 6)]], rows);
    }
}
