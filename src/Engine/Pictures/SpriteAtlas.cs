using System.Globalization;
using System.Text;

namespace Valley.Engine;

/// <summary>
/// Many sprites on one texture, so that they can be drawn together. In its bundle lie the page as a picture and,
/// last, a text with one line a sprite: name, x, y, width, height, borders and bleed (left, top, right, bottom each)
/// and the pixels of one unit, parted by tabs.
/// </summary>
public sealed class SpriteAtlas : EngineObject
{
    private readonly Dictionary<string, Sprite> _byName;

    public SpriteAtlas(IEnumerable<Sprite> sprites) => _byName = sprites.ToDictionary(sprite => sprite.Name);

    public IEnumerable<Sprite> Sprites => _byName.Values;

    public Sprite? GetSprite(string name) => _byName.GetValueOrDefault(name);

    internal static SpriteAtlas? Read(AssetData data)
    {
        string page = Path.ChangeExtension(data.Name, ".png");
        if (data.Bundle?.Load(page, typeof(Texture)) is not Texture texture) return null;
        return new SpriteAtlas(Encoding.UTF8.GetString(data.Bytes)
            .Split('\n', StringSplitOptions.RemoveEmptyEntries)
            .Select(line => ReadSprite(texture, line.Split('\t')))) { Name = data.Name };
    }

    private static Sprite ReadSprite(Texture texture, string[] cells)
    {
        float At(int i) => float.Parse(cells[i], CultureInfo.InvariantCulture);
        Insets InsetsAt(int i) => new(At(i), At(i + 1), At(i + 2), At(i + 3));
        return new Sprite(texture, new Area(At(1), At(2), At(3), At(4)), InsetsAt(5), At(13)) { Name = cells[0], Bleed = InsetsAt(9) };
    }
}
