/*
 * Shows five unusual lists, each filled by a callback that gets a zero-based row and its cell. The
 * emotes can be dragged: pressing one remembers its row in dragged, and Drop later puts that
 * picture into the slot under the pointer. Callbacks are set before Data, so that the first cells
 * are filled as well.
 */
using System.Numerics;
using Valley.Engine;

namespace Valley.Client;

/// <summary>Lists out of the ordinary: bent, to pull things out of, to choose a row with, endless, and page by page.</summary>
[GalleryPage(30, "Pickers", "Samples/Gallery/DragLists")]
public sealed class DragListsPage(Node transform) : GalleryPage(transform)
{
    private const string Number = "Samples/Gallery/Number";
    private const int Slots = 4;

    /// <summary>
    /// Row of the emote pressed last; it carries the choice from the press to Drop.
    /// </summary>
    private int dragged;

    [TransformPath("arc")] private readonly IPageList arc = null!;
    [TransformPath("emotes")] private readonly IPageListDrag emotes = null!;
    [TransformPath("wheel")] private readonly SelectPageList wheel = null!;
    [TransformPath("picked")] private readonly Text picked = null!;
    [TransformPath("endless")] private readonly IUnlimitedList endless = null!;
    [TransformPath("pages")] private readonly SwitchPageList pages = null!;

    public override void Init()
    {
        base.Init();
        arc.onItemUpdateAction = (row, cell) => cell.Find<Image>("head")!.Sprite = HeroPictures.Round(row);
        arc.Data(60, "Samples/Gallery/Medal");

        emotes.onItemUpdateAction = ShowEmote;
        emotes.RegisterDragEndAction(Drop);
        emotes.Data(16, "Samples/Gallery/Emote");

        // The wheel and the endless list share one callback, which writes row 0 as "1".
        wheel.onItemUpdateAction = endless.onItemUpdateAction = (row, cell) => cell.Find<Text>("text")!.text = $"{row + 1}";
        wheel.onItemEndAction = (row, _) => picked.text = $"选中 {row + 1}";
        wheel.Data(99, Number);
        endless.Data(20, Number);

        pages.onItemUpdateAction = (row, cell) =>
        {
            cell.Find<Image>("hero")!.Sprite = HeroPictures.Round(row);
            cell.Find<Text>("name")!.text = $"第 {row + 1} 页";
        };
        pages.Data(5, "Samples/Gallery/Picture", "Samples/Gallery/Point");
    }

    /// <summary>
    /// Eight pictures repeat: row 0 gives emoji-01, row 7 emoji-08 and row 8 emoji-01 again.
    /// </summary>
    private static Sprite? Emote(int row) => BResources.Load<Sprite>($"Img/Dynamic_Face/emoji-{row % 8 + 1:00}");

    private void ShowEmote(int row, Node cell)
    {
        cell.Find<Image>("face")!.Sprite = Emote(row);
        IButton button = cell.Get<IButton>()!;
        // Set anew at each update, so a cell used for another row doesn't report the old one.
        button.onDownClick.SetListener(() =>
        {
            dragged = row;
            emotes.SetDragItem(cell);
        });
    }

    private void Drop(PointerEvent pointer)
    {
        for (int i = 0; i < Slots; i++)
        {
            Rect slot = Transform.Find($"slot{i}")!.Rect!;
            // The pointer is turned into the slot's own coordinates first; a slot where that
            // fails, or that doesn't contain the point, is passed over. A drop outside all slots
            // changes nothing.
            if (!slot.TryScreenToLocal(pointer.Position, pointer.PressCamera, out Vector2 at) || !slot.LocalArea.Contains(at)) continue;
            Image face = slot.Node.Find<Image>("face")!;
            face.Sprite = Emote(dragged);
            face.Node.Active = true;
        }
    }
}
