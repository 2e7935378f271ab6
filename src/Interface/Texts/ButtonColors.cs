/*
 * Dresses a button in one of four looks, each a picture and a text outline found by colour in one
 * table. SetButtonSprite applies both and takes the picture from GetButtonSprite.
 */
using Valley.Engine;
using Valley.Foundation;

namespace Valley.Interface;

/// <summary>The four standard buttons.</summary>
public static class ButtonColors
{
    /// <summary>
    /// These four are the keys of the table below and must stay above it, since static fields are
    /// initialised in textual order.
    /// </summary>
    public static readonly Color Grey = new(0.5f, 0.5f, 0.5f);
    public static readonly Color Green = new(0, 1, 0);
    /// <summary>
    /// The f suffix keeps the division from being done in integers: 235 / 255f is about 0.92, while
    /// 235 / 255 would be 0.
    /// </summary>
    public static readonly Color Yellow = new(1, 235 / 255f, 4 / 255f);
    public static readonly Color Blue = new(0, 0, 1);

    private static readonly Dictionary<Color, (string Sprite, Color Outline)> _looks = new()
    {
        [Grey] = ("general_ui_button05new", Color.FromRgb(0x5E5E5E)),
        [Green] = ("general_ui_button03new", Color.FromRgb(0x3B6329)),
        [Yellow] = ("general_ui_button01new", Color.FromRgb(0x985728)),
        [Blue] = ("general_ui_button04new", Color.FromRgb(0x344175)),
    };

    extension(AnalysisInTranslate)
    {
        /// <summary>Blue for every colour that no button has.</summary>
        public static Sprite? GetButtonSprite(Color color) =>
            BResources.Load<Sprite>("Img/Dynamic_Common/" + _looks.GetValueOrDefault(color, _looks[Blue]).Sprite);

        /// <summary>Gives a button and the outline of its words the colour.</summary>
        public static void SetButtonSprite(Component button, Color color)
        {
            // A node without an Image still gets its outlines.
            if (button.Node.Get<Image>() is { } image) image.Sprite = AnalysisInTranslate.GetButtonSprite(color);
            // A colour outside the table has already given the button the blue picture, but its
            // outlines stay as they were.
            if (!_looks.TryGetValue(color, out (string Sprite, Color Outline) look)) return;
            // Hidden labels are included, so one that is shown later already matches.
            foreach (Text label in button.Node.GetAll<Text>(includeInactive: true)) label.OutlineColor = look.Outline;
        }
    }
}
