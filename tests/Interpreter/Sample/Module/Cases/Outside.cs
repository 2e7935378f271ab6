/*
 * Works with Creature, Arena and Size from the host namespace in both directions: private classes
 * override Creature members, and event handlers and an enumerator made here are handed to Arena.
 * Each public method sets up its own objects, acts on them and returns what it saw as one string.
 */
using System.Collections;
using Valley.Tests.Interpreter.Host;

namespace Sample.Cases;

/// <summary>The compiled program: derived from, implemented, called and waited for.</summary>
public static class Outside
{
    private class Wolf(string name) : Creature(name)
    {
        /// <summary>
        /// In Deriving, Age starts at 3 and is raised by 2, so Strength(5) is 5 * 2 + 5 = 15.
        /// </summary>
        public override int Strength(int weapon) => weapon * 2 + Age;

        public override string Greet() => base.Greet() + " the wolf";
    }

    private sealed class Leader() : Wolf("Akela")
    {
        /// <summary>
        /// Builds on two levels of base calls: Creature's greeting, then " the wolf" from Wolf,
        /// then "!".
        /// </summary>
        public override string Greet() => base.Greet() + "!";
    }

    private sealed class Sheep : Creature
    {
        public override int Strength(int weapon) => 1;
    }

    public static object Deriving()
    {
        Creature wolf = new Wolf("Isegrim") { Age = 3 }, sheep = new Sheep();
        wolf.Age += 2;
        return $"{wolf.Greet()} {wolf.Strength(5)} {wolf.Name} {sheep.Greet()} {Arena.Strongest(wolf, sheep, 4).Name} {new Leader().Greet()}";
    }

    public static object Keeping()
    {
        List<Creature> herd = new() { new Sheep(), new Wolf("w"), new Leader() };
        Creature[] line = [.. herd];
        Arena arena = new();
        arena.Enter(herd[1]);
        object first = arena.Inside[0];
        // The count is 2, because a Leader is also a Wolf.
        return $"{herd.Count(one => one is Wolf)} {line[2].Name} {ReferenceEquals(first, herd[1])} {first is Wolf} {arena.Inside.Contains(herd[1])} {arena.Inside[0].Greet()}";
    }

    public static object Listening()
    {
        string log = "";
        Arena arena = new();
        arena.Entered += Note;
        arena.Entered += one => log += "+" + one.Name;
        arena.Enter(new Leader());
        // Removal works because both conversions of Note give equal delegates, with the same
        // target and method. The lambda stays subscribed.
        arena.Entered -= Note;
        arena.Enter(new Wolf("w"));
        return log;

        void Note(Creature one) => log += one.Greet();
    }

    public static object Running()
    {
        string log = "";
        int steps = Arena.Run(Steps());
        return steps + log;

        // The body runs only as the enumerator is advanced, so log gains a digit per step; it must
        // therefore be read after Arena.Run returns.
        IEnumerator Steps()
        {
            for (int i = 0; i < 3; i++)
            {
                log += i;
                yield return null;
            }
        }
    }

    public static object Changing()
    {
        Arena arena = new() { Size = new Size { Width = 3 } };
        arena.Size.Width++;
        arena.Size.Grow();
        Size copy = arena.Size;
        copy.Height = 8;
        // Count is static, so assigning 2 first keeps a value left by earlier code out of the +=
        // below.
        Arena.Count = 2;
        Arena.Count += 2;
        Arena.Halve(ref copy.Height, out int rest);
        return $"{arena.Size.Width} {arena.Size.Height} {copy.Width} {copy.Height} {Arena.Count} {rest} {arena["x"]}";
    }
}
