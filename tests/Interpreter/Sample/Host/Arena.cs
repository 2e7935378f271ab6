/*
 * Offers the module compiled members to use from outside: fields, an event, an indexer, ref and
 * out parameters, delegates, an enumerator and a struct that changes itself.
 */
using System.Collections;

namespace Valley.Tests.Interpreter.Host;

/// <summary>What the module uses of the compiled program.</summary>
public sealed class Arena
{
    public static int Count;

    public Size Size;

    public event Action<Creature>? Entered;

    public List<Creature> Inside { get; } = [];

    public string this[string key] => key + key;

    public static Creature Strongest(Creature a, Creature b, int weapon) => a.Strength(weapon) >= b.Strength(weapon) ? a : b;

    /// <summary>
    /// Both results are worked out before either is stored, so rest sees the old number: 7 gives 3
    /// and 1.
    /// </summary>
    public static void Halve(ref int number, out int rest) => (number, rest) = (number / 2, number % 2);

    public static long Measure(Func<long, byte, long> measure) => measure(1, 2);

    public static int Run(IEnumerator routine)
    {
        int steps = 0;
        while (routine.MoveNext()) steps++;
        return steps;
    }

    /// <summary>
    /// The creature is already in Inside when Entered fires.
    /// </summary>
    public void Enter(Creature one)
    {
        Inside.Add(one);
        Entered?.Invoke(one);
    }
}

public struct Size
{
    public int Width, Height;

    public void Grow()
    {
        Width++;
        Height++;
    }
}
