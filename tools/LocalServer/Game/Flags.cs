/*
 * Packs numbered flags into a list of ints, which Words sizes and Take fills.
 */
using Google.Protobuf.Collections;

namespace Valley.Servers;

/// <summary>Rewards taken, as bits in words of thirty.</summary>
internal static class Flags
{
    private const int BitsOfAWord = 30;

    public static int[] Words(int highest) => new int[highest / BitsOfAWord + 1];

    public static void Take(RepeatedField<int> words, int flag)
    {
        // Flag 65 is bit 5 of word 2, so Words(65) gives three words.
        int bit = 1 << flag % BitsOfAWord;
        while (words.Count <= flag / BitsOfAWord) words.Add(0);
        Refusal.If((words[flag / BitsOfAWord] & bit) != 0, Code.TakenAlready);
        words[flag / BitsOfAWord] |= bit;
    }
}
