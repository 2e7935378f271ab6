using Valley.Engine;
using Valley.Foundation;

namespace Valley.Client;

/// <summary>The word "new" on a cell.</summary>
public static class NewMark
{
    private const int Picture = 30807088;
    private const float Scale = 0.7f;

    public static void Show(Node cell, bool isNew)
    {
        Node mark = cell.Need("img_New");
        mark.Active = isNew;
        if (!isNew) return;
        Image word = mark.Need<Image>("word");
        word.Sprite = AnalysisInTranslate.GetResourceObj(Picture) as Sprite;
        word.Rect.SetSize(word.PreferredSize * Scale);
    }
}
