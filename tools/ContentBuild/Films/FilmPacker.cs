/*
 * Makes one job for each folder that holds files, with the folder as its input, so that a change
 * inside it runs that job again. The job decodes every file but the sound, encodes it anew as a
 * JPEG and hands the frames, with the sound's bytes if there are any, to Film.Write. One fault is
 * enough to keep the film from being packed.
 */
using SkiaSharp;
using Valley.Engine;

namespace Valley.ContentBuild;

/// <summary>
/// Makes a film of each folder below "content/films": its pictures in the order of their names, and "sound.ogg" if there is one.
/// </summary>
public sealed class FilmPacker : IContentPacker
{
    private const string Folder = "content/films", Sound = "sound.ogg";
    private const int Rate = 24, Quality = 85;

    /// <summary>
    /// A file that lies directly in "content/films" makes no job, because its directory equals
    /// Folder.
    /// </summary>
    public IEnumerable<PackJob> FindJobs(ContentSource content) =>
        content.Files(Folder).Select(file => Path.GetDirectoryName(file)!.Replace('\\', '/')).Where(folder => folder != Folder).Distinct()
            .Select(folder => new PackJob(folder, [folder], output => Pack(content, folder, output)));

    private static void Pack(ContentSource content, string folder, PackOutput output)
    {
        List<byte[]> pictures = [];
        string sound = $"{folder}/{Sound}";
        foreach (string file in content.Files(folder).Where(file => file != sound))
        {
            using SKCodec? codec = SKCodec.Create(new MemoryStream(content.ReadBytes(file)));
            using SKBitmap? picture = codec is null ? null : SKBitmap.Decode(codec);
            if (picture is null) output.Fault(new Fault(file, 1, 1, "this is no picture"));
            else pictures.Add(picture.Encode(SKEncodedImageFormat.Jpeg, Quality).ToArray());
        }
        // A folder with nothing but a sound ends here. If a file was no picture, that fault
        // already tells enough.
        if (pictures.Count == 0 && !output.HasFaults) output.Fault(new Fault(folder, 1, 1, "a film needs pictures"));
        if (!output.HasFaults)
            output.Asset($"Film/{Path.GetFileName(folder)}{Film.Extension}", Film.Write(Rate, pictures, content.Exists(sound) ? content.ReadBytes(sound) : []));
    }
}
