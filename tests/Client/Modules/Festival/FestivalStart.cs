/*
 * Entry point through which the game runs the module: Start launches a routine, and Tick counts
 * frames.
 */
using System.Collections;
using Valley.Client;
using Valley.Foundation;

namespace Festival;

[GameStartAtrribute(1)]
public sealed class FestivalStart : IGameStart
{
    /// <summary>Frames that the festival has seen.</summary>
    public static int Frames { get; private set; }

    public static string Countdown { get; private set; } = "";

    public void Start() => IEnumeratorTool.StartRoutine(Count());

    public void Tick() => Frames++;

    public void LateTick() { }

    private static IEnumerator Count()
    {
        for (int left = 3; left > 0; left--)
        {
            Countdown += $"{left} ";
            // Gives control back after each number, so the text grows step by step to "3 2 1 go".
            yield return null;
        }
        Countdown += "go";
    }
}
