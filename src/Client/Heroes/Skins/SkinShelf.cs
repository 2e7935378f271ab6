/*
 * Runs a carousel of looks for one owner, while its heirs supply the list, the pictures and the
 * ownership. Fill loads the looks and picks the middle one, ShowCell draws a card, and Pick moves
 * the choice and reports it through Picked. New looks are gathered in _seen as their cards are
 * drawn; ForgetNew marks them seen for the present owner, so it has to run before Fill moves on to
 * another.
 */
using System.Numerics;
using Valley.Engine;

namespace Valley.Client;

/// <summary>A carousel of looks. What it shows is the business of its heirs.</summary>
public abstract class SkinShelf
{
    private const float ChosenScale = 1.1f, OtherAlpha = 0.92f, Seconds = 0.2f;

    private static readonly Color _locked = new(0.8f, 0.8f, 0.86f);

    private readonly EnhanceScrollView _carousel;
    private readonly CanvasGroup _look;
    private readonly HashSet<int> _seen = [];
    /// <summary>
    /// Cards are drawn again and again; this keeps their listeners from being added twice.
    /// </summary>
    private readonly HashSet<Node> _wired = [];
    private readonly string _cell;
    private int _owner;

    /// <param name="picked">The player has chosen another look here.</param>
    protected SkinShelf(Node group, string cell, Action<SkinShelf> picked)
    {
        _cell = cell;
        _carousel = group.GetAll<EnhanceScrollView>()[0];
        _look = group.GetOrAdd<CanvasGroup>();
        _carousel.onItemInit = ShowCell;
        Picked = () => picked(this);
    }

    /// <summary>The look in the middle; -1 on an empty shelf.</summary>
    public int Chosen => (uint)Index < (uint)Skins.Count ? Skins[Index] : -1;

    private List<int> Skins { get; set; } = [];

    /// <summary>
    /// Stays 0 on an empty shelf, where Chosen still answers -1 because 0 is not below the count.
    /// </summary>
    private int Index { get; set; }

    private Action Picked { get; }

    /// <summary>Opens on the first new look, else on the one that is worn.</summary>
    public void Fill(int ownerID)
    {
        _owner = ownerID;
        Skins = Read(_owner);
        Index = Skins.FindIndex(New(_owner).Has);
        // A worn look that isn't in the list gives -1, which becomes the first place.
        if (Index < 0) Index = Math.Max(0, Skins.IndexOf(Worn(_owner)));
        _carousel.startCenterIndex = Index;
        _carousel.InitData(Skins.Count, _cell);
        // The chosen one of two has nobody to its right.
        _carousel.Content!.Rect!.AnchoredPosition = new Vector2(Skins.Count == 2 ? _carousel.cellWidth / 2 : 0, 0);
    }

    public void Refresh() => _carousel.UpdateList();

    public void Raise(bool isActive)
    {
        // Stops a running change of size or alpha, which would otherwise pull against the new one.
        Tweens.Kill(_look.Node);
        Tweens.Kill(_look);
        _look.Node.ScaleTo(isActive ? ChosenScale : 1, Seconds).SetEase(Ease.OutCubic);
        _look.FadeTo(isActive ? 1 : OtherAlpha, Seconds);
    }

    public void ForgetNew()
    {
        if (_seen.Count > 0) New(_owner).MarkSeen(_seen);
        _seen.Clear();
    }

    public abstract int Worn(int ownerID);

    public abstract bool IsOwned(int ownerID, int skin);

    public abstract void Wear(int ownerID, int skin);

    protected abstract List<int> Read(int ownerID);

    protected abstract NewMarks New(int ownerID);

    protected abstract Sprite? PictureOf(int skin);

    protected virtual void Describe(int skin, Node card) { }

    private void ShowCell(int index, Node card)
    {
        int skin = Skins[index];
        bool isOwned = IsOwned(_owner, skin), isNew = New(_owner).Has(skin);
        Image picture = card.Need<Image>("img_Skin");
        picture.Sprite = PictureOf(skin);
        picture.Color = isOwned ? Color.White : _locked;
        card.Need("img_Lock").Active = !isOwned;
        card.Need("img_Chosen").Active = index == Index;
        card.Need("img_Worn").Active = isOwned && skin == Worn(_owner);
        Describe(skin, card);
        NewMark.Show(card, isNew);
        // Noted here, not marked at once, so the mark survives a redraw while the shelf is open.
        if (isNew) _seen.Add(skin);
        if (_wired.Add(card)) Wire(card.Need<EnhanceItem>());
    }

    /// <summary>Once for each card: it knows its place itself.</summary>
    private void Wire(EnhanceItem item)
    {
        // The place is read when the event comes, not when it is wired, since a card can come to
        // stand for another index.
        item.onSelect.AddListener(() => Pick(item.CurveOffSetIndex));
        item.Need<IButton>().onClick.AddListener(() =>
        {
            Pick(item.CurveOffSetIndex);
            // Reported even if Pick changed nothing: a click on the middle card of the resting
            // shelf has to make that shelf the active one. After a real change the listener hears
            // it twice.
            Picked();
        });
    }

    private void Pick(int index)
    {
        if (index == Index) return;
        int before = Index;
        Index = index;
        // Index is already the new one, so redrawing the old card takes its frame away and
        // redrawing the new card sets it.
        _carousel.UpdateItemByIndex(before);
        _carousel.UpdateItemByIndex(index);
        Picked();
    }
}
