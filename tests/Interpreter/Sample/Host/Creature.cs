namespace Valley.Tests.Interpreter.Host;

/// <summary>A compiled class that the module derives from.</summary>
public abstract class Creature(string name)
{
    protected Creature() : this("nameless")
    {
    }

    public int Age;

    public string Name { get; set; } = name;

    public abstract int Strength(int weapon);

    public virtual string Greet() => $"I am {Name}";
}
