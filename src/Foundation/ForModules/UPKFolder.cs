using System.Text;

namespace Valley.Foundation;

/// <param name="fileSize">Bytes of all files.</param>
/// <param name="processSize">Bytes written so far.</param>
public delegate void ProgressDelegate(long fileSize, long processSize);

/// <summary>
/// Packs a folder with all that lies in it into one file, and unpacks such a file. Each call works on a thread of its
/// own, where progress is told too.
/// </summary>
public static class UPKFolder
{
    private const int PieceSize = 1024;

    /// <param name="outpath">The file to write.</param>
    public static void PackFolderAsync(string inpath, string outpath, ProgressDelegate? progress) =>
        Start(() => Pack(inpath.TrimEnd('/'), outpath, progress));

    /// <param name="outpath">The folder to fill, with a slash at its end.</param>
    public static void UnPackFolderAsync(string inpath, string outpath, ProgressDelegate? progress) =>
        Start(() => Unpack(inpath, outpath, progress));

    private static void Start(Action work) => new Thread(() =>
    {
        try
        {
            work();
        }
        catch (Exception fault)
        {
            // Nobody else could take it: it would end the program.
            Log.Error("The archive could not be finished", fault);
        }
    }) { IsBackground = true }.Start();

    private static void Pack(string folder, string archive, ProgressDelegate? progress)
    {
        Log.Info("遍历文件夹 " + folder);
        List<OneFileInfor> files = OneFileInfor.List(folder, archive);
        long total = files.Sum(file => (long)file.size);
        Log.Info($"文件数量 : {files.Count}");
        Log.Info($"文件总大小 : {total}");
        FileHelper.CheckDirectory(archive);
        using FileStream output = File.Create(archive);
        using (BinaryWriter index = new(output, Encoding.UTF8, leaveOpen: true))
        {
            index.Write(files.Count);
            foreach (OneFileInfor file in files) file.Write(index);
        }
        long done = 0;
        foreach (OneFileInfor file in files)
        {
            using FileStream input = File.OpenRead(file.FullName);
            Copy(input, output, file.size, total, ref done, progress);
        }
        output.Close();
        progress?.Invoke(total, total);
        Log.Info("打包完成");
    }

    private static void Unpack(string archive, string folder, ProgressDelegate? progress)
    {
        using FileStream input = File.OpenRead(archive);
        List<OneFileInfor> files = OneFileInfor.ReadIndex(input);
        long total = files.Sum(file => (long)file.size), done = 0;
        foreach (OneFileInfor file in files)
        {
            string target = TargetOf(folder, file.path);
            FileHelper.CheckDirectory(target);
            input.Position = file.startPos;
            using FileStream output = File.Create(target);
            Copy(input, output, file.size, total, ref done, progress);
        }
        progress?.Invoke(total, total);
        Log.Info("解包完成");
    }

    /// <summary>An archive may come from elsewhere: it writes below its folder and nowhere else.</summary>
    private static string TargetOf(string folder, string path)
    {
        string root = Path.GetFullPath(folder), target = Path.GetFullPath(folder + path);
        string inside = root.EndsWith(Path.DirectorySeparatorChar) ? root : root + Path.DirectorySeparatorChar;
        return target.StartsWith(inside, StringComparison.Ordinal) ? target : throw new InvalidDataException($"\"{path}\" leaves the folder");
    }

    /// <summary>The end is told when all files are closed.</summary>
    private static void Copy(FileStream input, FileStream output, int size, long total, ref long done, ProgressDelegate? progress)
    {
        byte[] piece = new byte[PieceSize];
        for (int left = size; left > 0;)
        {
            int count = Math.Min(left, PieceSize);
            input.ReadExactly(piece, 0, count);
            output.Write(piece, 0, count);
            left -= count;
            done += count;
            if (done < total) progress?.Invoke(total, done);
        }
    }
}
