using System.Globalization;
using Valley.Engine;

namespace Valley.Interface;

public static class NameLabel
{
    extension(Text label)
    {
        /// <summary>A player's name in one line: one that is too long loses its end instead of becoming too small to read.</summary>
        public void ShowName(string name)
        {
            label.text = Markup.Escape(name);
            for (StringInfo letters = new(name); label.PreferredWidth > label.Rect.Width && letters.LengthInTextElements > 1;)
            {
                letters = new StringInfo(letters.SubstringByTextElements(0, letters.LengthInTextElements - 1));
                label.text = Markup.Escape(letters.String.TrimEnd()) + "...";
            }
        }
    }
}
