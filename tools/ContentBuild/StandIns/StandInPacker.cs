/*
 * Draws a checkered picture and synthesizes a short beep, and packs both under the name that
 * StandIns holds. StandIns.Fill looks them up by that name and reuses their hash for pictures and
 * sounds that are missing.
 */
using SkiaSharp;
using Valley.Engine;

namespace Valley.ContentBuild;

/// <summary>
/// The picture and the sound that stand for what nobody has made yet. The model is "content/templates/StandIn.xml".
/// </summary>
public sealed class StandInPacker : IContentPacker
{
    private const int Size = 96;
    private const int Squares = 4;

    private static readonly SKColor _loud = new(0xFF, 0x30, 0xC0);

    public IEnumerable<PackJob> FindJobs(ContentSource content) =>
        [new PackJob("stand-ins", [], output =>
        {
            output.Asset($"{StandIns.Name}.png", Picture(), AssetTypeEnum.Texture);
            output.Asset($"{StandIns.Name}.ogg", Sound.Encode());
        })];

    /// <summary>
    /// The curve falls in a straight line from 1 to 0 at 0.12 s, just where the tone ends, so it
    /// doesn't break off with a click.
    /// </summary>
    private static SoundPiece Sound { get; } =
        new(StandIns.Name, SoundLevel.Small - 6, _ => Tone.Sine(0.12, 660).Shape(new Contour(time => 1 - time / 0.12)));

    private static byte[] Picture()
    {
        using SKBitmap bitmap = new(Size, Size, SKColorType.Rgba8888, SKAlphaType.Unpremul);
        for (int y = 0; y < Size; y++)
        {
            for (int x = 0; x < Size; x++)
            {
                // Multiplying first keeps the whole-number division useful: x = 30 gives 120 / 96
                // = 1, the second square of 24 pixels. With y = 0 the sum is 1 and the pixel
                // black; with y = 30 it is 2 and the pixel loud.
                bool isDark = (x * Squares / Size + y * Squares / Size) % 2 == 1;
                bitmap.SetPixel(x, y, isDark ? SKColors.Black : _loud);
            }
        }
        return bitmap.Encode(SKEncodedImageFormat.Png, 100).ToArray();
    }
}
