/*
 * Shows the emote and voice line of one quick chat slot and tells whether a pointer is over it. It
 * keeps no slot data, so Show has to be called after each change; ChatDrag uses Contains to find
 * the target of a drop.
 */
using System.Numerics;
using Valley.Engine;

namespace Valley.Client;

/// <summary>One of the six places of the quick chat.</summary>
public sealed class ChatSlot
{
    private readonly Node _root;

    public ChatSlot(Node root, Action chosen)
    {
        _root = root;
        root.Need<IButton>("btn_Select").onClick.AddListener(chosen);
    }

    public void Show(PhizeAndVoice slot)
    {
        Image emote = _root.Need<Image>("img_Phiz");
        // The number 0 means no emote: the picture goes and the add sign takes its place. A voice
        // of 0 likewise leaves the name blank.
        emote.Node.Active = slot.phizID != 0;
        if (slot.phizID != 0) emote.Sprite = ChatCells.PictureOf(slot.phizID);
        _root.Need("img_Add").Active = slot.phizID == 0;
        _root.Need<Text>("txt_Name").text = slot.voiceID == 0 ? "" : ChatCells.NameOf(slot.voiceID);
    }

    public void ShowChosen(bool isChosen) => _root.Need("img_Select").Active = isChosen;

    public bool Contains(PointerEvent pointer) =>
        _root.Rect!.TryScreenToLocal(pointer.Position, pointer.PressCamera, out Vector2 point) && _root.Rect.LocalArea.Contains(point);
}
