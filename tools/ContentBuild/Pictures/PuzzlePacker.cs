using System.Numerics;
using SkiaSharp;
using Valley.Art;
using Valley.Engine;

namespace Valley.ContentBuild;

/// <summary>The picture of the seven days, cut into its pieces as they lie on the page: four above, three below.</summary>
public sealed class PuzzlePacker : IContentPacker
{
    private const string Piece = "Img/Dynamic_Stage/seven_days_";

    /// <summary>Pixels of the whole picture, and the gap between two pieces.</summary>
    private const int Width = 2106, Height = 992, Gap = 16;

    private static readonly int[] _rows = [4, 3];

    public IEnumerable<PackJob> FindJobs(ContentSource content) =>
        [new PackJob("pictures/seven-days", [], Pack)];

    private static void Pack(PackOutput output)
    {
        Portrait seen = new Portrait(GroupPicture.Cast())
        {
            Land = GroupPicture.Land(), LookAt = new Vector3(0, GroupPicture.Middle, 0), Distance = GroupPicture.Distance, Lift = GroupPicture.Lift,
        }.Showing(GroupPicture.Wide * Height / Width);
        using SKBitmap whole = SKBitmap.Decode(new PictureGround(Width, Height, Color.FromRgb(0x7FC4F4)).Paint(seen));
        int number = 0;
        for (int row = 0; row < _rows.Length; row++)
            for (int i = 0; i < _rows[row]; i++)
            {
                int wide = (Width - (_rows[row] - 1) * Gap) / _rows[row], high = (Height - (_rows.Length - 1) * Gap) / _rows.Length;
                using SKBitmap piece = new();
                whole.ExtractSubset(piece, SKRectI.Create(i * (wide + Gap), row * (high + Gap), wide, high));
                output.Asset($"{Piece}{++number}.png", piece.Encode(SKEncodedImageFormat.Png, 100).ToArray(), AssetTypeEnum.Texture);
            }
    }
}
