using Valley.Engine;
using Valley.Foundation;

namespace Valley.Client;

/// <summary>One of the choices that a hero is offered: its icon is the button, and a ring around it runs out.</summary>
public abstract class SkillOption : InterfaceBehaviour
{
    private static readonly Color _attack = Color.FromRgb(0xFF8A4A), _defence = Color.FromRgb(0x5AA2FF), _help = Color.FromRgb(0x6FE07A);

    private Text _what = null!;

    public Image skillIcon { get; private set; } = null!;
    public Image skillMask { get; private set; } = null!;
    public SkillButton btn { get; private set; } = null!;
    public Text txt { get; private set; } = null!;

    /// <summary>Parts of the card that take the colour of its family; none are needed.</summary>
    public Image[] familyParts { get; set; } = [];

    /// <summary>A missing picture leaves the old one.</summary>
    /// <param name="icon">A resource.</param>
    /// <param name="name">A text, as is <paramref name="what"/>.</param>
    /// <param name="what">What it does.</param>
    /// <param name="room">Letters that one can read in a fight: a Chinese one counts double.</param>
    public void Show(int icon, int name, int what, int room = 60)
    {
        if (AnalysisInTranslate.GetResourceObj(icon) is Sprite sprite) skillIcon.Sprite = sprite;
        AnalysisInTranslate.SetText(txt, name);
        string text = AnalysisInTranslate.GetTableInTranslate(what);
        _what.text = Shorten(text, text.Contains('。') ? room / 2 : room);
    }

    /// <param name="variety">1 attack, 2 defence, 3 help.</param>
    public void SetFamily(int variety)
    {
        Color color = variety switch { 1 => _attack, 2 => _defence, 3 => _help, _ => Color.White };
        foreach (Image part in familyParts) part.Color = color.WithAlpha(part.Color.A);
    }

    protected override void OnCreated()
    {
        skillIcon = Node.Need<Image>("icon");
        skillMask = Node.Need<Image>("mask");
        btn = skillIcon.Need<SkillButton>();
        txt = Node.Need<Text>("text");
        _what = Node.Need<Text>("txt_what");
    }

    /// <summary>Its first sentence, and further ones while there is room.</summary>
    private static string Shorten(string text, int room)
    {
        int end = EndOfSentence(text, 0);
        for (int next = EndOfSentence(text, end); end < text.Length && next <= room; next = EndOfSentence(text, end)) end = next;
        return text[..end];
    }

    /// <summary>A dot within a number ends nothing.</summary>
    private static int EndOfSentence(string text, int from)
    {
        for (int i = from; i < text.Length; i++)
            if (text[i] == '。' || (text[i] == '.' && (i + 1 == text.Length || text[i + 1] == ' '))) return i + 1;
        return text.Length;
    }
}
