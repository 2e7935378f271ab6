using Valley.Tests.Interpreter.Host;

namespace Sample.Cases;

/// <summary>Classes of the compiled program, used and derived from.</summary>
public static class Outside
{
    private sealed class Wolf(string name) : Creature(name)
    {
        public override int Strength(int weapon) => weapon * 2 + Age;

        public override string Greet() => base.Greet() + " the wolf";
    }

    private sealed class Sheep : Creature
    {
        public override int Strength(int weapon) => 1;
    }

    public static object Deriving()
    {
        Creature wolf = new Wolf("Isegrim") { Age = 3 }, sheep = new Sheep();
        wolf.Age += 2;
        return $"{wolf.Greet()} {wolf.Strength(5)} {wolf.Name} {sheep.Greet()} {Arena.Strongest(wolf, sheep, 4).Name}";
    }
}
