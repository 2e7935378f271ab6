/*
 * Reads and writes a small object graph with System.Text.Json, each public method returning one
 * string that shows what came through. Both share one options object that includes public fields;
 * without it Places, Marks and the X and Y of Point would be skipped silently.
 */
using System.Text.Json;

namespace Sample.Cases;

public static class Json
{
    private static readonly JsonSerializerOptions _options = new() { IncludeFields = true };

    public sealed record Item(string Name, int Count);

    public sealed class Bag
    {
        public List<Item> Items { get; set; } = [];
        public Dictionary<string, Point> Places = [];
        public Mood Mood { get; set; }
        public int[]? Marks;
        public Item? Best { get; set; }
    }

    public static object Reading()
    {
        // Mood is read from its number because no string converter is set, and "Other" matches no
        // member, so it is ignored.
        Bag bag = JsonSerializer.Deserialize<Bag>("""{"Items":[{"Name":"a","Count":2},{"Name":"b","Count":3}],"Places":{"x":{"X":1,"Y":5}},"Mood":5,"Marks":[4,5],"Best":null,"Other":1}""", _options)!;
        List<int> plain = JsonSerializer.Deserialize<List<int>>("[1,2]", _options)!;
        return $"{string.Join(',', bag.Items)} {bag.Places["x"]} {bag.Mood} {bag.Marks![1]} {bag.Best is null} {plain.Count}";
    }

    public static object Writing()
    {
        Bag bag = new() { Items = [new("a", 1)], Mood = Mood.Sad, Marks = [1], Places = { ["p"] = new Point(1, 2) } };
        Bag again = JsonSerializer.Deserialize<Bag>(JsonSerializer.Serialize(bag, _options), _options)!;
        return $"{again.Items[0]} {again.Places["p"]} {again.Mood} {again.Marks![0]} {JsonSerializer.Serialize(new Item("ü", 3))}";
    }
}
