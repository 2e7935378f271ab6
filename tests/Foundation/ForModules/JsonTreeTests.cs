using System.Text;
using Valley.Foundation;

namespace Valley.Tests.Foundation;

public sealed class JsonTreeTests
{
    private const string Loose = """  { "a":1, "b": [TRUE, Null ,"say \"hi\""], "c": {"d": 2.5} } and more""";

    [Fact]
    public void A_loose_text_is_read_and_comes_out_tidy() =>
        Assert.Equal("""{"a":1,"b":[true,null,"say \"hi\""],"c":{"d":2.5}}""", MyJson.Parse(Loose)!.ToString());

    [Theory]
    [InlineData("a", "1")]
    [InlineData("[\"a\"]", "1")]
    [InlineData("b[1]", "null")]
    [InlineData(".c.d", "2.5")]
    [InlineData("b[3]", null)]
    [InlineData("c.x", null)]
    [InlineData("\"a", null)]
    public void Nested_items_are_found_by_their_path(string path, string? expected) =>
        Assert.Equal(expected, MyJson.Parse(Loose)!.Get(path)?.ToString());

    [Theory]
    [InlineData("[1,2", "[1,2]")]
    [InlineData("{\"a\":[\"b", "{\"a\":[\"b\"]}")]
    [InlineData("  ", null)]
    public void A_text_that_was_cut_off_keeps_what_there_is(string text, string? expected) => Assert.Equal(expected, MyJson.Parse(text)?.ToString());

    [Fact]
    public void Trees_are_written_indented_and_as_lists()
    {
        IJsonItem tree = MyJson.Parse("""{"a":[1,2]}""")!;
        StringBuilder indented = new(), php = new();
        tree.ConvertToStringWithFormat(indented, 4);
        tree.ConvertToStringPhp(php);
        Assert.Equal("{\n    \"a\":[\n        1,\n        2\n        ]\n    }", indented.ToString());
        Assert.Equal("Array(\"a\"=>Array(1,2))", php.ToString());
    }
}
