/*
 * Declares types with attributes and reads them back by reflection. Look starts from MarkedChild,
 * collects its own and inherited attributes, creates an instance, sets Text, calls Tell and lists
 * the fields of Level.
 */
using System.Reflection;
using Valley.Tests.Interpreter.Host;

namespace Sample;

[Place(7, "inn", Names = ["a", "b"], Kind = typeof(Marked), Day = DayOfWeek.Friday)]
public class Marked
{
    public int Number = 5;

    public string Text { get; set; } = "t";

    public Marked()
    {
    }

    public Marked(int number) => Number = number;

    public virtual string Tell(string more) => Text + more + Number;
}

[Own(Level = 3)]
public sealed class MarkedChild : Marked
{
    public static int Uses;

    public override string Tell(string more) => "child " + base.Tell(more);
}

public enum Level
{
    [Own(Level = 1)] Low,
    High,
}

public sealed class OwnAttribute : Attribute
{
    public int Level { get; set; }
}

/// <summary>Looks at the module's types from within.</summary>
public static class Mirror
{
    public static string Look()
    {
        Type type = typeof(MarkedChild);
        // Place is declared on Marked only, so the search must include base types; with false the
        // array would be empty and [0] would throw.
        PlaceAttribute place = (PlaceAttribute)type.GetCustomAttributes(typeof(PlaceAttribute), true)[0];
        OwnAttribute own = type.GetCustomAttribute<OwnAttribute>()!;
        // Uses the parameterless constructor, so Number stays 5.
        Marked made = (Marked)Activator.CreateInstance(type)!;
        type.GetProperty("Text")!.SetValue(made, "set");
        // Invoke dispatches virtually; Text was set just before, so told is "child set-5".
        object? told = type.GetMethod("Tell")!.Invoke(made, ["-"]);
        // The Static flag leaves out the enum's instance field that holds its value. High has no
        // attribute, so only its name is added.
        IEnumerable<string> levels = typeof(Level).GetFields(BindingFlags.Static | BindingFlags.Public).Select(field => field.Name + field.GetCustomAttribute<OwnAttribute>()?.Level);
        return string.Concat(levels) + $"{type.Name} {type.BaseType!.Name} {place.Number} {own.Level} {told} {made.GetType() == type} {typeof(Marked).IsAssignableFrom(type)} {type.GetField("Uses")!.GetValue(null)}";
    }
}
