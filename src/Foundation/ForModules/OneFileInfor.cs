/*
 * Describes the entries of an archive's index, for packing and for unpacking. List gathers the
 * files of a folder and works out where the content of each will start; Write then puts one entry
 * into the index, and ReadIndex reads all entries back in the same layout. The index begins with
 * the count of entries, which the caller of Write must write first. File contents must follow in
 * the order of the list, without gaps, or the start positions no longer hold.
 */
using System.Text;

namespace Valley.Foundation;

/// <summary>One file of an archive, as its index tells it: four whole numbers, then the path.</summary>
internal sealed record OneFileInfor(int id, int startPos, int size, string path)
{
    /// <summary>
    /// Four ints of 4 bytes each: id, start, size and path length.
    /// </summary>
    private const int NumbersLength = 16;

    /// <summary>Where it is packed from.</summary>
    public string FullName { get; private init; } = "";

    /// <summary>
    /// Counts bytes, not characters: a path with "é" takes one byte more than its length.
    /// </summary>
    private int pathLength => Encoding.UTF8.GetByteCount(path);

    /// <summary>All files below a folder but ".meta" files; their paths begin with the folder's own name.</summary>
    /// <param name="archive">What is written now. An earlier one may lie in the folder itself.</param>
    public static List<OneFileInfor> List(string folder, string archive)
    {
        // For "a/b/Res" the parent is "a/b/", so a file in it gets a path such as "Res/x.txt".
        string parent = folder[..(folder.LastIndexOf('/') + 1)], leftOut = Path.GetFullPath(archive);
        List<OneFileInfor> files = [];
        foreach (FileInfo file in new DirectoryInfo(folder).EnumerateFiles("*", SearchOption.AllDirectories))
        {
            if (file.Extension == ".meta" || file.FullName == leftOut) continue;
            string path = parent.Length == 0 ? file.FullName : Path.GetRelativePath(parent, file.FullName);
            files.Add(new OneFileInfor(files.Count, 0, checked((int)file.Length), path.Replace('\\', '/')) { FullName = file.FullName });
            Log.Info($"{files.Count - 1} : {files[^1].path} 文件大小: {file.Length}");
        }
        // Contents start behind the whole index. A single file with the path "a/b.txt" starts at 4
        // + 16 + 7 = 27.
        int next = sizeof(int) + files.Sum(file => NumbersLength + file.pathLength);
        for (int i = 0; i < files.Count; i++)
        {
            files[i] = files[i] with { startPos = next };
            // The positions are ints, so an archive that outgrows them throws here, before
            // anything is written.
            next = checked(next + files[i].size);
        }
        return files;
    }

    /// <summary>
    /// Expects the stream at the start of the archive and leaves it open, since the contents are
    /// still to be read from it.
    /// </summary>
    public static List<OneFileInfor> ReadIndex(Stream archive)
    {
        using BinaryReader reader = new(archive, Encoding.UTF8, leaveOpen: true);
        int count = reader.ReadInt32();
        Log.Info($"filecount={count}");
        List<OneFileInfor> files = [];
        while (files.Count < count)
        {
            int id = reader.ReadInt32(), start = reader.ReadInt32(), size = reader.ReadInt32(), length = reader.ReadInt32();
            // The sum is made as a long because two large ints would overflow and slip past the
            // check. The path length is held against the bytes left before that many are read.
            if (start < 0 || size < 0 || (long)start + size > archive.Length || length < 0 || length > archive.Length - archive.Position)
                throw new InvalidDataException($"Entry {files.Count} of the archive does not fit into it");
            string path = Encoding.UTF8.GetString(reader.ReadBytes(length));
            Log.Info($"id={id} startPos={start} size={size} pathLength={length} path={path}");
            files.Add(new OneFileInfor(id, start, size, path));
        }
        return files;
    }

    public void Write(BinaryWriter index)
    {
        index.Write(id);
        index.Write(startPos);
        index.Write(size);
        index.Write(pathLength);
        // A byte array is written without a length of its own, which is why pathLength goes before
        // it.
        index.Write(Encoding.UTF8.GetBytes(path));
    }
}
