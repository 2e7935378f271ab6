/*
 * Takes a number and an optional name by position, and an array, a type and an enum as named
 * properties.
 */
namespace Valley.Tests.Interpreter.Host;

[AttributeUsage(AttributeTargets.Class)]
public sealed class PlaceAttribute(int number, string? name = null) : Attribute
{
    public int Number => number;

    public string? Name => name;

    public string[] Names { get; set; } = [];

    public Type? Kind { get; set; }

    public DayOfWeek Day { get; set; }
}
