/*
 * Fills five sample lists and lets emotes be dragged from one of them into slots. Init gives each
 * list the action that dresses a cell before it calls Data with the number of rows, so the action
 * is there when cells are first shown. For a drag, ShowEmote has the pressed cell note its row in
 * _dragged, and Drop later reads it to put the same picture into the slot under the pointer.
 */
using System.Numerics;
using Valley.Engine;

namespace Valley.Interface;

/// <summary>Lists out of the ordinary: bent, to pull things out of, to choose a row with, endless, and page by page.</summary>
[GalleryPage(30, "Pickers", "Samples/Gallery/DragLists")]
public sealed class DragListsPage(Node transform) : GalleryPage(transform)
{
    private const string Number = "Samples/Gallery/Number";
    private const int Slots = 4;

    private int _dragged;

    [TransformPath("arc")] private readonly IPageList _arc = null!;
    [TransformPath("emotes")] private readonly IPageListDrag _emotes = null!;
    [TransformPath("wheel")] private readonly SelectPageList _wheel = null!;
    [TransformPath("picked")] private readonly Text _picked = null!;
    [TransformPath("endless")] private readonly IUnlimitedList _endless = null!;
    [TransformPath("pages")] private readonly SwitchPageList _pages = null!;

    public override void Init()
    {
        base.Init();
        _arc.onItemUpdateAction = (row, cell) => cell.Need<Image>("head").Sprite = HeroPictures.Round(row);
        _arc.Data(60, "Samples/Gallery/Medal");

        _emotes.onItemUpdateAction = ShowEmote;
        _emotes.RegisterDragEndAction(Drop);
        _emotes.Data(16, "Samples/Gallery/Emote");

        // One action serves both lists. Rows count from 0 and are shown from 1.
        _wheel.onItemUpdateAction = _endless.onItemUpdateAction = (row, cell) => cell.Need<Text>("text").text = $"{row + 1}";
        _wheel.onItemEndAction = (row, _) => _picked.text = $"选中 {row + 1}";
        _wheel.Data(99, Number);
        _endless.Data(20, Number);

        _pages.onItemUpdateAction = (row, cell) =>
        {
            cell.Need<Image>("hero").Sprite = HeroPictures.Round(row);
            cell.Need<Text>("name").text = $"第 {row + 1} 页";
        };
        _pages.Data(5, "Samples/Gallery/Picture", "Samples/Gallery/Point");
    }

    /// <summary>
    /// Eight pictures go round for any number of rows: row 7 takes emoji-08 and row 8 emoji-01
    /// again.
    /// </summary>
    private static Sprite? Emote(int row) => BResources.Load<Sprite>($"Img/Dynamic_Face/emoji-{row % 8 + 1:00}");

    private void ShowEmote(int row, Node cell)
    {
        cell.Need<Image>("face").Sprite = Emote(row);
        IButton button = cell.Need<IButton>();
        // Set rather than added, as a cell may be dressed again for another row and should then
        // note only the new one.
        button.onDownClick.SetListener(() =>
        {
            // Drop is given only the pointer, so the row has to be kept from the press until then.
            _dragged = row;
            _emotes.SetDragItem(cell);
        });
    }

    private void Drop(PointerEvent pointer)
    {
        for (int i = 0; i < Slots; i++)
        {
            Rect slot = Transform.Need<Rect>($"slot{i}");
            // The pointer must translate into the slot's own coordinates, and that point must lie
            // within its area. Otherwise the next slot is tried, and a drop outside all of them
            // changes nothing.
            if (!slot.TryScreenToLocal(pointer.Position, pointer.PressCamera, out Vector2 at) || !slot.LocalArea.Contains(at)) continue;
            Image face = slot.Need<Image>("face");
            face.Sprite = Emote(_dragged);
            // The picture is in place before the face is switched on, so an earlier one doesn't
            // show.
            face.Node.Active = true;
        }
    }
}
