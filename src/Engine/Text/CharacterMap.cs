/*
 * Unpacks a font's big-endian character table once, in the constructor, so that Find only looks
 * up. The constructor picks one subtable and hands it to ReadGroups or ReadSegments, by its
 * format. Characters up to 65,535 go into an array, higher ones stay as ranges. Reading past the
 * table's end throws, which FontFile.Open turns into null.
 */
using System.Buffers.Binary;

namespace Valley.Engine;

/// <summary>The table of a font that gives each character the number of its glyph.</summary>
internal sealed class CharacterMap
{
    private const int Windows = 3, Unicode = 0;

    /// <summary>The first 65,536 characters at once; nearly all that is written is among them.</summary>
    private readonly ushort[] _glyphs = new ushort[ushort.MaxValue + 1];
    private readonly List<(int First, int Last, int Glyph)> _further = [];

    public CharacterMap(ReadOnlySpan<byte> table)
    {
        int count = UShort(table, 2);
        int best = -1, format = 0;
        for (int i = 0; i < count; i++)
        {
            int platform = UShort(table, 4 + i * 8), offset = (int)UInt(table, 8 + i * 8);
            int kind = UShort(table, offset);
            // Format 12 beats 4, as only its groups reach past 65,535; among equals the first is
            // kept.
            if (platform is not (Windows or Unicode) || kind is not (4 or 12) || kind <= format) continue;
            (best, format) = (offset, kind);
        }
        if (best < 0) throw new FormatException("The font has no table of characters that is understood");
        if (format == 12) ReadGroups(table[best..]);
        else ReadSegments(table[best..]);
    }

    /// <summary>0 for a character that the font lacks.</summary>
    public int Find(int character)
    {
        if (character <= ushort.MaxValue) return _glyphs[character];
        foreach ((int first, int last, int glyph) in _further)
            if (character >= first && character <= last) return glyph + character - first;
        return 0;
    }

    private void ReadGroups(ReadOnlySpan<byte> table)
    {
        int count = (int)UInt(table, 12);
        for (int i = 0; i < count; i++)
        {
            int at = 16 + i * 12;
            int first = (int)UInt(table, at), last = (int)UInt(table, at + 4), glyph = (int)UInt(table, at + 8);
            for (int character = first; character <= Math.Min(last, ushort.MaxValue); character++)
                _glyphs[character] = (ushort)(glyph + character - first);
            // Kept whole even when it starts below the limit, since Find counts from its first
            // character: for 65,530 to 65,540 from glyph 10, character 65,540 gives 20.
            if (last > ushort.MaxValue) _further.Add((first, last, glyph));
        }
    }

    private void ReadSegments(ReadOnlySpan<byte> table)
    {
        // The length in bytes of each of four arrays in a row: ends, starts, shifts, ranges. Two
        // extra bytes follow the ends.
        int doubled = UShort(table, 6);
        for (int at = 14; at < 14 + doubled; at += 2)
        {
            int last = UShort(table, at), first = UShort(table, at + doubled + 2);
            int shift = UShort(table, at + 2 * doubled + 2), rangeAt = at + 3 * doubled + 2;
            int range = UShort(table, rangeAt);
            for (int character = first; character <= last && character < ushort.MaxValue; character++)
            {
                // A range other than 0 counts bytes from its own position to the segment's glyph
                // numbers.
                int glyph = range == 0 ? character : UShort(table, rangeAt + range + 2 * (character - first));
                // A listed 0 stays missing, unshifted. The cast wraps at 65,536: character 65 with
                // shift 65,500 gives glyph 29.
                if (glyph != 0) _glyphs[character] = (ushort)(glyph + shift);
            }
        }
    }

    private static int UShort(ReadOnlySpan<byte> table, int at) => BinaryPrimitives.ReadUInt16BigEndian(table[at..]);
    private static uint UInt(ReadOnlySpan<byte> table, int at) => BinaryPrimitives.ReadUInt32BigEndian(table[at..]);
}
