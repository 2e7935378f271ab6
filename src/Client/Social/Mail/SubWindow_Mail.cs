/*
 * Draws the mail page from the lists that mailMgr keeps and passes the player's taps back to it.
 * ShowAll is the full redraw, run on opening and on both mail signals: it settles which mail is
 * chosen, then the buttons, then the rows, then the letter. A tap on a row takes the shorter way
 * through Choose, which redraws only the rows and the letter. The owner's onOpenMail decides which
 * list is read, so the owner sets it before it calls Open.
 */
using Valley.Engine;
using Valley.Foundation;

namespace Valley.Client;

/// <summary>The list of one kind of mail, and the chosen mail beside it.</summary>
public sealed class SubWindow_Mail(Node transform, Window_Mail owner) : SubWindow(transform)
{
    /// <summary>What the letter leaves free of the page.</summary>
    private const float RoomForRewards = 550, RoomForButton = 440;

    /// <summary>The postman stands above the button that takes the rewards, or in its place.</summary>
    private const float PostmanAboveButton = 134, PostmanAtFoot = 24;

    [TransformPath("list/PageList")] private readonly IPageList _pageList = null!;
    [TransformPath("list/All_Cls")] private readonly IButton _deleteAllButton = null!;
    [TransformPath("list/All_Get")] private readonly IButton _takeAllButton = null!;
    [TransformPath("null")] private readonly Node _onNull = null!;
    [TransformPath("ShowDate")] private readonly Node _pane = null!;
    [TransformPath("ShowDate/Cause")] private readonly Text _cause = null!;
    [TransformPath("ShowDate/Sender")] private readonly Node _senderLine = null!;
    [TransformPath("ShowDate/Sender/info")] private readonly Text _sender = null!;
    [TransformPath("ShowDate/Time/info")] private readonly Text _time = null!;
    [TransformPath("ShowDate/Text")] private readonly Rect _textBox = null!;
    [TransformPath("ShowDate/Text/Scroll View/Viewport/Content")] private readonly Rect _content = null!;
    [TransformPath("ShowDate/Text/Scroll View/Viewport/Content/taleText")] private readonly Text _text = null!;
    [TransformPath("ShowDate/postman")] private readonly Rect _postman = null!;
    [TransformPath("ShowDate/JL_Text")] private readonly Text _obtainText = null!;
    [TransformPath("ShowDate/PageList")] private readonly IPageList _pageListMailItem = null!;
    [TransformPath("ShowDate/Get_but")] private readonly IButton _getButton = null!;
    [TransformPath("ShowDate/Del_but")] private readonly IButton _deleteButton = null!;

    /// <summary>The one that is read. New mail may come before it.</summary>
    private False_data? _chosen;

    private static MailMgr mailMgr => Hub.mailMgr;

    /// <summary>
    /// Worked out anew on each use, so the page follows the owner's tab without being told. With no
    /// tab open (-1) it gives the same list as the System tab.
    /// </summary>
    private List<False_data> value => owner.onOpenMail == Window_Mail.Players ? mailMgr.PlayMailInfos : mailMgr.MaliInfos;

    public override void Init()
    {
        base.Init();
        Follow(mailMgr.MailsChanged, ShowAll);
        Follow(mailMgr.MailCame, ShowAll);
        _takeAllButton.onClick.AddListener(mailMgr.AllGet);
        _deleteAllButton.onClick.AddListener(mailMgr.AllRemove);
        _getButton.onClick.AddListener(() => OnChosen(mail => mailMgr.Receive(mail, () => MailMgr.ShowRewards(mail))));
        _deleteButton.onClick.AddListener(() => OnChosen(mailMgr.RemoveMail));
    }

    public override void Open(WindowData? data)
    {
        base.Open(data);
        ShowAll();
    }

    /// <summary>
    /// Forgets the choice, so the next opening starts at the first mail.
    /// </summary>
    public override void Close()
    {
        _chosen = null;
        base.Close();
    }

    /// <summary>
    /// Does nothing while no mail is chosen, as when the list is empty.
    /// </summary>
    private void OnChosen(Action<False_data> act)
    {
        if (_chosen is { } mail) act(mail);
    }

    private void ShowAll()
    {
        // Find ends before _chosen is replaced, so its test still sees the old choice. Matching by
        // Key keeps the same letter open when newer mail moves it down. If no mail has that Key,
        // as after a deletion, the first is taken; an empty list gives null. The rows compare
        // themselves with _chosen, so this comes before they are drawn.
        _chosen = value.Find(mail => mail.Key == _chosen?.Key) ?? value.FirstOrDefault();
        _onNull.Active = value.Count == 0;
        _pane.Active = value.Count > 0;
        _takeAllButton.Node.Active = _deleteAllButton.Node.Active = owner.onOpenMail == Window_Mail.System && value.Count > 0;
        AnalysisInTranslate.SetButtonSprite(_takeAllButton, value.Exists(static mail => mail.HasRewards) ? ButtonColors.Green : ButtonColors.Grey);
        _pageList.Data(value.Count, MailMgr.Item_mail, ShowRow);
        OnChosen(Show);
    }

    private void Choose(False_data mail)
    {
        _chosen = mail;
        _pageList.UpdateList();
        OnChosen(Show);
    }

    private void ShowRow(int index, Node row)
    {
        False_data mail = value[index];
        int look = mail.state switch { False_data.Unread => 1, False_data.Read => 0, _ => 2 };
        row.Need<Text>("Text").text = mail.Topic;
        row.Need<Text>("Time").text = mail.createTime;
        row.Need("State_Image/Image").Active = mail.state == False_data.Unread;
        row.Need("JL_image").Active = mail.HasRewards;
        row.Need("chosen").Active = mail == _chosen;
        row.Need<Image>().Sprite = BResources.Load<Sprite>(MailConst.paint[look]);
        row.Need<Image>("mail_paint").Sprite = BResources.Load<Sprite>(MailConst.paint1[look]);
        // These pictures lie in the reverse order of the states: state 0 takes picture 2 and state
        // 2 takes picture 0. A state above 2 would give a negative index.
        row.Need<Image>("State_Image").Sprite = BResources.Load<Sprite>(MailConst.state[2 - mail.state]);
        // The handler holds the mail, not the index, so a tap chooses the mail that was drawn here
        // even if the list has shifted since.
        row.Need<IButton>().onClick.SetListener(() => Choose(mail));
    }

    /// <summary>Opens a mail, which marks it as read.</summary>
    private void Show(False_data mail)
    {
        if (mail.state == False_data.Unread) mailMgr.ReadMail(mail);
        _cause.text = mail.Topic;
        _senderLine.Active = mail.senderName != "";
        _sender.text = mail.senderName;
        _time.text = mail.createTime;
        _text.text = mail.Content;
        // Back to the top; otherwise a letter would open as far down as the last one was scrolled.
        _content.AnchoredPosition = _content.AnchoredPosition with { Y = 0 };
        _obtainText.Enabled = mail.HasRewards;
        // On a pane 1000 high the letter gets 450 with rewards and 560 without. The difference of
        // 110 is also how far the postman moves up on the next line.
        _textBox.SetSize(Axis.Vertical, _pane.Rect!.Height - (mail.HasRewards ? RoomForRewards : RoomForButton));
        _postman.AnchoredPosition = _postman.AnchoredPosition with { Y = mail.HasRewards ? PostmanAboveButton : PostmanAtFoot };
        // A count of 0 empties the cells that the mail shown before had filled.
        _pageListMailItem.Data(mail.HasRewards ? mail.swards.Count : 0, PropTableTool.ItemCell, (index, cell) =>
            PropTableTool.SetItemDate(EPropType.getProp, mail.swards[index].id, mail.swards[index].num, cell, showTips: true, isShowBg: true));
        // Just one of the two buttons shows: a mail with rewards offers taking them, and only one
        // without offers deletion.
        _getButton.Node.Active = mail.HasRewards;
        _deleteButton.Node.Active = !mail.HasRewards;
    }
}
