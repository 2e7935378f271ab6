/*
 * Gives the pages of the friend window their common frame: opening one redraws it through
 * UpdateUI, which each page fills in for itself. The static helpers fill a player's row and wire
 * its buttons by the names of the nodes in the row.
 */
using Valley.Engine;
using Valley.Foundation;

namespace Valley.Client;

/// <summary>A page of the friend window. It follows its manager only while it is open.</summary>
public abstract class FriendPage(Node transform) : SubWindow(transform)
{
    protected static FriendMgr m_Mgr => Hub.FriendMgr;

    public override void Open(WindowData? data)
    {
        base.Open(data);
        UpdateUI();
    }

    protected abstract void UpdateUI();

    protected static void ShowPlayer(Node row, string name, int score, int head, int frame)
    {
        // Names are chosen by players, so markup in them is escaped before the text field gets
        // them.
        row.Need<Text>("txt_Name").text = Markup.Escape(name);
        row.Need<Text>("txt_Cup").text = score.ToString("N0");
        row.Need<Image>("ctrl_Head/img_Head").Sprite = AnalysisInTranslate.GetPlayerHeadSprite(head);
        row.Need<Image>("ctrl_Head/img_Frame").Sprite = AnalysisInTranslate.GetPictureFrameSprite(frame);
    }

    /// <summary>
    /// Set, not added: a row can be filled again for another player, and its button must then act
    /// for the new one.
    /// </summary>
    protected static void OnClick(Node row, string button, Action action) => row.Need<IButton>(button).onClick.SetListener(action);

    protected static void OpenOptions(Node row, int uid, EOptionType options) =>
        m_Mgr.OpenFriendOption(uid, row.Need("ctrl_Head/img_Head"), options);
}
