/*
 * Fills three paged lists from index arithmetic instead of stored data, and starts a fourth
 * through IPageListDemo. Init sets the cell callbacks before it calls Data, then hooks up buttons
 * that scroll, animate or resize the lists. ShowRow and ShowCard paint a cell from its row number
 * alone, apart from the chosen row, which ShowRow reads from _chosen and Choose changes.
 */
using Valley.Engine;

namespace Valley.Interface;

/// <summary>Paged lists: upright with thousands of rows, to the side, short ones in the middle, grids.</summary>
[GalleryPage(20, "Lists", "Samples/Gallery/Lists")]
public sealed class ListsPage(Node transform) : GalleryPage(transform)
{
    private const int Rows = 5000, Cards = 40;
    private const string Row = "Samples/Gallery/Row", Card = "Samples/Gallery/Card";

    private static readonly string[] _names = ["星落之刃Zoë", "铁壁阿诚", "南风", "小满", "千里行舟"];
    private static readonly string[] _signs = ["sword", "heart", "shield", "flame", "bolt", "leaf", "star"];

    private int _chosen = 2, _fewCards = 3;

    [TransformPath("rows")] private readonly IPageList _rows = null!;
    [TransformPath("first")] private readonly IButton _first = null!;
    [TransformPath("middle")] private readonly IButton _middle = null!;
    [TransformPath("last")] private readonly IButton _last = null!;
    [TransformPath("cards")] private readonly IPageList _cards = null!;
    /// <summary>
    /// Sits at the same path as _cards: one node carries both the list and its entry animation.
    /// </summary>
    [TransformPath("cards")] private readonly SpecialRadianIPageListHor _cardsEntry = null!;
    [TransformPath("enter")] private readonly IButton _enter = null!;
    [TransformPath("few")] private readonly IPageList _few = null!;
    [TransformPath("fewer")] private readonly IButton _fewer = null!;
    [TransformPath("more")] private readonly IButton _more = null!;

    public override void Init()
    {
        base.Init();
        _rows.onItemUpdateAction = ShowRow;
        _rows.onItemRemoveAction = (_, cell) => cell.Need<IButton>().onClick.RemoveAllListeners();
        _rows.Data(Rows, Row);
        _first.onClick.AddListener(() => _rows.MoveToItemByIndex(0));
        // Indexes start at 0, so this is 5000 / 2 - 1 = 2499, the row labelled 2,500.
        _middle.onClick.AddListener(() => _rows.MoveToItemByIndex(Rows / 2 - 1));
        _last.onClick.AddListener(() => _rows.MoveToItemByIndex(Rows - 1));

        _cards.onItemUpdateAction = _few.onItemUpdateAction = ShowCard;
        _cards.Data(Cards, Card);
        _enter.onClick.AddListener(() => _cardsEntry.SpecialIPageListAnim(eIPageListAnim.Vertical, Cards));
        _few.Data(_fewCards, Card);
        // The count stops at 0, and the assignment inside the call keeps the field and the list in
        // step.
        _fewer.onClick.AddListener(() => _few.Data(_fewCards = Math.Max(0, _fewCards - 1), Card));
        _more.onClick.AddListener(() => _few.Data(++_fewCards, Card));
        _ = new IPageListDemo(Transform);
    }

    private void ShowRow(int row, Node cell)
    {
        cell.Need<Text>("name").text = _names[row % _names.Length];
        cell.Need<Text>("state").text = $"第 {row + 1:N0} 行";
        // Counts down as the rows go up: row 0 shows 5,000 and row 4999 shows 1.
        cell.Need<Text>("cups").text = $"{Rows - row:N0}";
        cell.Need<Image>("head").Sprite = HeroPictures.Round(row);
        IButton button = cell.Need<IButton>();
        // The skin is set for both cases, since a reused cell may still wear that of another row.
        cell.Need<Image>().Sprite = BResources.Load<Sprite>(row == _chosen ? "Skin/row-chosen" : "Skin/row");
        button.onClick.SetListener(() => Choose(row));
    }

    /// <summary>
    /// _chosen has to change before the two updates, because ShowRow compares against it: the old
    /// row then loses its skin and the new one gains it. Choosing the same row again just repaints
    /// it twice.
    /// </summary>
    private void Choose(int row)
    {
        (int before, _chosen) = (_chosen, row);
        _rows.UpdateItemByIndex(before);
        _rows.UpdateItemByIndex(row);
    }

    private static void ShowCard(int row, Node cell)
    {
        cell.Need<Text>("name").text = $"{row + 1}";
        // The signs repeat after seven cards: row 7 gets the sword again.
        cell.Need<Image>("sign").Sprite = BResources.Load<Sprite>($"Sign/{_signs[row % _signs.Length]}");
    }
}
