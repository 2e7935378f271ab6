/*
 * Runs the choosing for pages that differ only in what they offer: a subclass names the Choice,
 * the piece in use and the cell, and draws the pictures. ShowAll fills the grid and selects the
 * piece in use; a tap on a cell only selects, and the confirm button sends the selection to the
 * server. Looked-at pieces gather in _seen and are handed over by MarkSeen.
 */
using Valley.Engine;
using Valley.Foundation;

namespace Valley.Client;

/// <summary>
/// A page with a grid of things to choose from. What is new keeps its mark until the page closes, even when it was
/// looked at.
/// </summary>
public abstract class PickerPage(Node transform) : SubWindow(transform)
{
    private const int InUse = 90400129, Use = 90400124, Locked = 90400130;

    private readonly HashSet<int> _seen = [];
    private List<int> _ids = [];

    [TransformPath("PageList")] private readonly IPageList _pageList = null!;
    [TransformPath("affirm_Button")] private readonly IButton _confirmButton = null!;
    [TransformPath("affirm_Button/affirm_Text")] private readonly Text _confirmText = null!;

    protected static PersonalDateMgr Profile => Hub.personalDateMgr;

    protected int Chosen { get; private set; }

    protected abstract Choice Choice { get; }

    /// <summary>The one that others see now.</summary>
    protected abstract int Used { get; }

    protected abstract string Cell { get; }

    public override void Init()
    {
        base.Init();
        _confirmButton.onClick.AddListener(UseChosen);
    }

    public override void Open(WindowData? data)
    {
        base.Open(data);
        ShowAll();
    }

    public override void Close()
    {
        MarkSeen();
        base.Close();
    }

    protected void ShowAll()
    {
        _ids = Choice.InOrder;
        _pageList.Data(_ids.Count, Cell, ShowCell);
        // Also redraws the cells, which Data may have drawn with the former Chosen.
        Select(Used);
    }

    /// <summary>
    /// Goes to the Choice that is current now, so a page with several must call this before it
    /// switches.
    /// </summary>
    protected void MarkSeen()
    {
        Choice.New.MarkSeen(_seen);
        _seen.Clear();
    }

    protected abstract void ShowPicture(int id, Node cell);

    /// <summary>Shows the chosen one large.</summary>
    protected abstract void ShowChosen();

    private void ShowCell(int index, Node cell)
    {
        int id = _ids[index];
        bool isUnlocked = Choice.IsUnlocked(id);
        ShowPicture(id, cell);
        cell.Need("lock").Active = !isUnlocked;
        cell.Need("cursor").Active = id == Used;
        cell.Need("circle").Active = id == Chosen;
        cell.Need("red").Active = Choice.New.Has(id);
        cell.Need<IButton>().onClick.SetListener(() =>
        {
            if (Choice.New.Has(id)) _seen.Add(id);
            Select(id);
        });
    }

    private void Select(int id)
    {
        Chosen = id;
        _pageList.UpdateList();
        ShowChosen();
        // With 2 in use, choosing 2 says InUse, an unlocked 3 says Use and turns the button green,
        // and a locked 5 says Locked.
        bool isFree = id != Used && Choice.IsUnlocked(id);
        _confirmButton.interactable = isFree;
        AnalysisInTranslate.SetButtonSprite(_confirmButton, isFree ? ButtonColors.Green : ButtonColors.Grey);
        AnalysisInTranslate.SetText(_confirmText, id == Used ? InUse : isFree ? Use : Locked);
    }

    /// <summary>
    /// Runs once the server has agreed and Used has changed. Chosen is read again then, so a piece
    /// tapped while waiting stays selected.
    /// </summary>
    private void UseChosen() => Choice.Use(Chosen, () =>
    {
        Select(Chosen);
        Profile.LooksChanged.Dispatch();
    });
}
