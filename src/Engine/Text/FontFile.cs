using System.Buffers.Binary;
using System.IO.MemoryMappedFiles;

namespace Valley.Engine;

/// <summary>
/// A TrueType or OpenType file, or the first font of a collection: which characters it has and how wide they are.
/// Only the small tables are read; the outlines wait until something is drawn.
/// </summary>
public sealed class FontFile
{
    private const uint Collection = 0x74746366;

    private readonly string _path;
    private readonly Dictionary<uint, (uint Offset, int Length)> _tables = [];
    private readonly uint _start;
    private readonly CharacterMap _characters;
    private readonly byte[] _advances;
    private readonly int _advanceCount;
    private readonly float _unitsPerEm;
    private readonly int _ascent, _descent;
    private MemoryMappedViewAccessor? _data;

    private FontFile(string path, Stream file, float lift)
    {
        _path = path;
        Lift = lift;
        byte[] head = Read(file, 0, 16);
        if (BinaryPrimitives.ReadUInt32BigEndian(head) == Collection) _start = BinaryPrimitives.ReadUInt32BigEndian(head.AsSpan(12));
        int count = BinaryPrimitives.ReadUInt16BigEndian(Read(file, _start + 4, 2));
        byte[] directory = Read(file, _start + 12, count * 16);
        for (int i = 0; i < count; i++)
        {
            ReadOnlySpan<byte> entry = directory.AsSpan(i * 16, 16);
            _tables[BinaryPrimitives.ReadUInt32BigEndian(entry)] =
                (BinaryPrimitives.ReadUInt32BigEndian(entry[8..]), (int)BinaryPrimitives.ReadUInt32BigEndian(entry[12..]));
        }
        _unitsPerEm = BinaryPrimitives.ReadUInt16BigEndian(Table(file, "head").AsSpan(18));
        byte[] lines = Table(file, "hhea");
        _ascent = BinaryPrimitives.ReadInt16BigEndian(lines.AsSpan(4));
        _descent = -BinaryPrimitives.ReadInt16BigEndian(lines.AsSpan(6));
        _advanceCount = BinaryPrimitives.ReadUInt16BigEndian(lines.AsSpan(34));
        _advances = Table(file, "hmtx");
        _characters = new CharacterMap(Table(file, "cmap"));
    }

    /// <summary>How far the letters reach above the base line, as a share of their size.</summary>
    public float Ascent => _ascent / _unitsPerEm;

    /// <summary>How far they reach below it.</summary>
    public float Descent => _descent / _unitsPerEm;

    /// <summary>How much higher its letters are drawn than it says itself, as a share of their size.</summary>
    public float Lift { get; }

    /// <summary>How many whole pixels lie above the base line in a line of this height.</summary>
    public int BaseLineAt(int height) => (int)(_ascent * ((float)height / (_ascent + _descent)));

    /// <summary>
    /// The file, its table directory at the start: in a collection it lies further behind. Fonts with Chinese letters are
    /// large, and little of them is drawn: the system reads only the pages that are looked at.
    /// </summary>
    public MemoryMappedViewAccessor Data
    {
        get
        {
            if (_data is not null) return _data;
            using MemoryMappedFile file = MemoryMappedFile.CreateFromFile(_path, FileMode.Open, null, 0, MemoryMappedFileAccess.Read);
            MemoryMappedViewAccessor data = file.CreateViewAccessor(0, 0, MemoryMappedFileAccess.CopyOnWrite);
            byte[] directory = new byte[12 + 16 * _tables.Count];
            data.ReadArray(_start, directory, 0, directory.Length);
            data.WriteArray(0, directory, 0, directory.Length);
            return _data = data;
        }
    }

    /// <summary>Nothing if the file is missing or no font.</summary>
    public static FontFile? Open(string path, float lift = 0)
    {
        if (!File.Exists(path)) return null;
        try
        {
            using FileStream file = File.OpenRead(path);
            return new FontFile(path, file, lift);
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException or FormatException
            or KeyNotFoundException or ArgumentOutOfRangeException or IndexOutOfRangeException)
        {
            return null;
        }
    }

    public bool Has(int character) => _characters.Find(character) != 0;

    /// <summary>How far the pen moves, as a share of the letters' size.</summary>
    public float AdvanceOf(int character)
    {
        int glyph = Math.Min(_characters.Find(character), _advanceCount - 1);
        return BinaryPrimitives.ReadUInt16BigEndian(_advances.AsSpan(glyph * 4)) / _unitsPerEm;
    }

    public override string ToString() => _path;

    private byte[] Table(Stream file, string name)
    {
        uint tag = (uint)(name[0] << 24 | name[1] << 16 | name[2] << 8 | name[3]);
        (uint offset, int length) = _tables[tag];
        return Read(file, offset, length);
    }

    private static byte[] Read(Stream file, uint offset, int length)
    {
        if (length < 0 || offset + length > file.Length) throw new FormatException("A table lies outside the file");
        byte[] bytes = new byte[length];
        file.Position = offset;
        file.ReadExactly(bytes);
        return bytes;
    }
}
