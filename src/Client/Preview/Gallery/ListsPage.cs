/*
 * Shows a long list with one chosen row, a list of cards with an entry animation, and a short list
 * whose length can be changed. Init gives each list its callback and then its count through Data;
 * the lists call back with a row and the cell to fill. ShowRow draws by the field chosen, so
 * Choose changes that field and then has the old and the new row drawn again.
 */
using Valley.Engine;

namespace Valley.Client;

/// <summary>Paged lists: upright with thousands of rows, to the side, short ones in the middle, grids.</summary>
[GalleryPage(20, "Lists", "Samples/Gallery/Lists")]
public sealed class ListsPage(Node transform) : GalleryPage(transform)
{
    private const int Rows = 5000, Cards = 40;
    private const string Row = "Samples/Gallery/Row", Card = "Samples/Gallery/Card";

    private static readonly string[] names = ["星落之刃Zoë", "铁壁阿诚", "南风", "小满", "千里行舟"];
    private static readonly string[] signs = ["sword", "heart", "shield", "flame", "bolt", "leaf", "star"];

    /// <summary>
    /// A zero-based row: the list starts with its third row chosen.
    /// </summary>
    private int chosen = 2, fewCards = 3;

    [TransformPath("rows")] private readonly IPageList rows = null!;
    [TransformPath("first")] private readonly IButton first = null!;
    [TransformPath("middle")] private readonly IButton middle = null!;
    [TransformPath("last")] private readonly IButton last = null!;
    [TransformPath("cards")] private readonly IPageList cards = null!;
    [TransformPath("cards")] private readonly SpecialRadianIPageListHor cardsEntry = null!;
    [TransformPath("enter")] private readonly IButton enter = null!;
    [TransformPath("few")] private readonly IPageList few = null!;
    [TransformPath("fewer")] private readonly IButton fewer = null!;
    [TransformPath("more")] private readonly IButton more = null!;

    public override void Init()
    {
        base.Init();
        rows.onItemUpdateAction = ShowRow;
        // Drops the click listener when a cell is taken away, so that it no longer holds on to its
        // old row.
        rows.onItemRemoveAction = (_, cell) => cell.Get<IButton>()!.onClick.RemoveAllListeners();
        rows.Data(Rows, Row);
        first.onClick.AddListener(() => rows.MoveToItemByIndex(0));
        // Row 2499 of 5000, which reads as number 2,500.
        middle.onClick.AddListener(() => rows.MoveToItemByIndex(Rows / 2 - 1));
        last.onClick.AddListener(() => rows.MoveToItemByIndex(Rows - 1));

        cards.onItemUpdateAction = few.onItemUpdateAction = ShowCard;
        cards.Data(Cards, Card);
        enter.onClick.AddListener(() => cardsEntry.SpecialIPageListAnim(eIPageListAnim.Vertical, Cards));
        few.Data(fewCards, Card);
        // The new count is stored and passed on in one step. It stops at 0, which leaves the list
        // empty.
        fewer.onClick.AddListener(() => few.Data(fewCards = Math.Max(0, fewCards - 1), Card));
        more.onClick.AddListener(() => few.Data(++fewCards, Card));
        _ = new IPageListDemo(Transform);
    }

    private void ShowRow(int row, Node cell)
    {
        cell.Find<Text>("name")!.text = names[row % names.Length];
        cell.Find<Text>("state")!.text = $"第 {row + 1:N0} 行";
        // Counts down as the rows go up: row 0 shows 5,000 and the last row 1.
        cell.Find<Text>("cups")!.text = $"{Rows - row:N0}";
        cell.Find<Image>("head")!.Sprite = HeroPictures.Round(row);
        IButton button = cell.Get<IButton>()!;
        cell.Get<Image>()!.Sprite = BResources.Load<Sprite>(row == chosen ? "Skin/row-chosen" : "Skin/row");
        // A row is filled again after each choice, so the listener is replaced; adding would call
        // Choose several times for a tap.
        button.onClick.SetListener(() => Choose(row));
    }

    private void Choose(int row)
    {
        (int before, chosen) = (chosen, row);
        // By now chosen holds the new row, so the old one loses its highlight. From 2 to 7, rows 2
        // and 7 are redrawn and the others stay untouched.
        rows.UpdateItemByIndex(before);
        rows.UpdateItemByIndex(row);
    }

    private static void ShowCard(int row, Node cell)
    {
        cell.Find<Text>("name")!.text = $"{row + 1}";
        // Seven signs take turns: row 7 shows the first again.
        cell.Find<Image>("sign")!.Sprite = BResources.Load<Sprite>($"Sign/{signs[row % signs.Length]}");
    }
}
