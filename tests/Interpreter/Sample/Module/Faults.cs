/*
 * Offers failures for a caller to provoke: an exception at a chosen depth, recursion without an
 * end, a null reference and a call into Arena.
 */
using Valley.Tests.Interpreter.Host;

namespace Sample;

/// <summary>What goes wrong, for the tests of what is then told.</summary>
public static class Faults
{
    /// <summary>
    /// Deep(3) throws with four Deep frames on the stack; zero or less throws in the first.
    /// </summary>
    public static void Deep(int n)
    {
        if (n > 0) Deep(n - 1);
        else throw new InvalidOperationException("deep down");
    }

    /// <summary>
    /// The addition after the call keeps each frame in use.
    /// </summary>
    public static int Endless(int n) => Endless(n + 1) + 1;

    /// <summary>
    /// The handler takes only InvalidCastException, so running out of stack does not lead to the
    /// return of 0.
    /// </summary>
    public static int EndlessInTry(int n)
    {
        try
        {
            return EndlessInTry(n + 1) + 1;
        }
        catch (InvalidCastException)
        {
            return 0;
        }
    }

    public static int EndlessBeforeFinally(int n)
    {
        try
        {
            return EndlessBeforeFinally(n + 1) + 1;
        }
        finally
        {
            n--;
        }
    }

    public static int Nothing(string? text) => text!.Length;

    public static void Refused() => Arena.Measure((long a, byte b) => a + b);
}
