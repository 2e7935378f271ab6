using System.Globalization;
using System.Text;

namespace Valley.Engine;

/// <summary>
/// Many small sprites in one bundle. Its last asset is a text with one line a sprite: name, picture, width, height,
/// borders and bleed (left, top, right, bottom each) and the pixels of one unit, parted by tabs.
/// </summary>
public sealed class SpriteAtlas : EngineObject
{
    private readonly Dictionary<string, Sprite> _byName;

    public SpriteAtlas(IEnumerable<Sprite> sprites) => _byName = sprites.ToDictionary(sprite => sprite.Name);

    public IEnumerable<Sprite> Sprites => _byName.Values;

    public Sprite? GetSprite(string name) => _byName.GetValueOrDefault(name);

    internal static SpriteAtlas? Read(AssetData data)
    {
        if (data.Bundle is not { } bundle) return null;
        string folder = Path.ChangeExtension(data.Name, null);
        Dictionary<string, Texture> pictures = [];
        return new SpriteAtlas(Encoding.UTF8.GetString(data.Bytes)
            .Split('\n', StringSplitOptions.RemoveEmptyEntries)
            .Select(line => ReadSprite(bundle, folder, pictures, line.Split('\t')))) { Name = data.Name };
    }

    private static Sprite ReadSprite(AssetBundle bundle, string folder, Dictionary<string, Texture> pictures, string[] cells)
    {
        float At(int i) => float.Parse(cells[i], CultureInfo.InvariantCulture);
        Insets InsetsAt(int i) => new(At(i), At(i + 1), At(i + 2), At(i + 3));
        string picture = $"{folder}/{cells[1]}.png";
        if (!pictures.TryGetValue(picture, out Texture? texture))
            pictures[picture] = texture = new Texture((int)At(2), (int)At(3), () => bundle.ReadBytes(picture));
        return new Sprite(texture, new Area(0, 0, texture.Width, texture.Height), InsetsAt(4), At(12)) { Name = cells[0], Bleed = InsetsAt(8) };
    }
}
