using System.Numerics;
using Valley.Engine;

namespace Valley.Client;

/// <summary>One of the six places of the quick chat.</summary>
public sealed class ChatSlot
{
    private readonly Node root;

    public ChatSlot(Node root, Action chosen)
    {
        this.root = root;
        root.Find<IButton>("btn_Select")!.onClick.AddListener(chosen);
    }

    public void Show(PhizeAndVoice slot)
    {
        Image emote = root.Find<Image>("img_Phiz")!;
        emote.Node.Active = slot.phizID != 0;
        if (slot.phizID != 0) emote.Sprite = ChatCells.PictureOf(slot.phizID);
        root.Find("img_Add")!.Active = slot.phizID == 0;
        root.Find<Text>("txt_Name")!.text = slot.voiceID == 0 ? "" : ChatCells.NameOf(slot.voiceID);
    }

    public void ShowChosen(bool isChosen) => root.Find("img_Select")!.Active = isChosen;

    public bool Contains(PointerEvent pointer) =>
        root.Rect!.TryScreenToLocal(pointer.Position, pointer.PressCamera, out Vector2 point) && root.Rect.LocalArea.Contains(point);
}
