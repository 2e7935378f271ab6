/*
 * Shows the wishes of WishManager in a list where each row can be voted for. Init wires the close
 * button, Open fills the list, and ShowWish draws one row whenever the list asks for it. A vote
 * changes the wish and then updates the list, which runs ShowWish again.
 */
using Valley.Client;
using Valley.Engine;
using Valley.Foundation;
using Valley.Interface;

namespace Festival;

/// <summary>
/// The window goes by the id and template of NoviceGuide, so the paths of the fields below must
/// exist in that template.
/// </summary>
[UI(Windows.NoviceGuide, "Windows/NoviceGuide/Window_NoviceGuide")]
public sealed class Window_Wishes(string path) : AWindow(path)
{
    [TransformPath("PageList")] private readonly IPageList _pageList = null!;
    [TransformPath("name")] private readonly Text _name = null!;
    [TransformPath("close")] private readonly IButton _close = null!;
    [TransformPath("Ani")] private readonly VqAnimatorTotalCommander _ani = null!;

    public override void Init()
    {
        base.Init();
        _close.onClick.AddListener(BackTrack);
    }

    public override void Open(WindowData? data)
    {
        UIManager.Inst.CloseWindow(Windows.Main);
        _name.text = "Lantern festival";
        base.Open(data);
        // The number of rows is taken here, on opening; a later UpdateList alone does not pass a
        // new one.
        _pageList.Data(WishManager.Inst.Wishes.Count, NoviceGuideMgr.itemUrl, ShowWish);
        _pageList.UpdateList();
        _ani.PlayAll();
    }

    private void ShowWish(int row, Node cell)
    {
        Wish wish = WishManager.Inst.Wishes[row];
        cell.Need<Text>("data/name/text").text = $"{row + 1}. {wish.Title}";
        cell.Need<Text>("data/des").text = $"{wish.Text}\n{wish.Votes} votes";
        cell.Need<Image>("data/logo").Sprite = AnalysisInTranslate.GetResourceObj(wish.Picture) as Sprite;
        // ShowWish runs again on the same cell after each update. SetListener replaces the
        // callback, where adding one each time would make a single click vote repeatedly.
        cell.Need<IButton>().onClick.SetListener(() =>
        {
            WishManager.Inst.Vote(wish);
            _pageList.UpdateList();
        });
    }
}
