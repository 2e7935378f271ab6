using Valley.Engine;

namespace Valley.Client;

/// <summary>The list of one kind of mail, and the chosen mail beside it.</summary>
public sealed class SubWindow_Mail(Node transform, Window_Mail owner) : SubWindow(transform)
{
    private const int None = -1;
    private const float HeightWithRewards = 360, HeightAlone = 600;

    [TransformPath("list/PageList")] private readonly IPageList pageList = null!;
    [TransformPath("list/All_Cls")] private readonly IButton but_AllDel = null!;
    [TransformPath("list/All_Get")] private readonly IButton but_AllGet = null!;
    [TransformPath("null")] private readonly Node onNull = null!;
    [TransformPath("ShowDate")] private readonly Node pane = null!;
    [TransformPath("ShowDate/Cause")] private readonly Text couse = null!;
    [TransformPath("ShowDate/Sender")] private readonly Node senderLine = null!;
    [TransformPath("ShowDate/Sender/info")] private readonly Text sender = null!;
    [TransformPath("ShowDate/Time/info")] private readonly Text time = null!;
    [TransformPath("ShowDate/Text")] private readonly Rect textbox = null!;
    [TransformPath("ShowDate/Text/Scroll View/Viewport/Content")] private readonly Rect Content = null!;
    [TransformPath("ShowDate/Text/Scroll View/Viewport/Content/taleText")] private readonly Text text = null!;
    [TransformPath("ShowDate/JL_Text")] private readonly Text abtain_text = null!;
    [TransformPath("ShowDate/PageList")] private readonly IPageList pageListMailItem = null!;
    [TransformPath("ShowDate/Get_but")] private readonly IButton get_but = null!;
    [TransformPath("ShowDate/Del_but")] private readonly IButton del_but = null!;

    private int onClick = None;

    public bool HasChoice => onClick != None;

    private static MailMgr mailMgr => GameDataManager.Inst.UserData!.mailMgr;

    private List<False_data> value => owner.onOpenMail == Window_Mail.Players ? mailMgr.PlayMailInfos : mailMgr.MaliInfos;

    private False_data? Chosen => onClick >= 0 && onClick < value.Count ? value[onClick] : null;

    public override void Init()
    {
        base.Init();
        mailMgr.Data.AddListener("MailInfo", changed =>
        {
            if (HasChoice && changed == value) ShowAll();
        }, false);
        mailMgr.Data.AddListener("NewMailInfo", _ =>
        {
            if (HasChoice) ShowAll();
        }, false);
        but_AllGet.onClick.AddListener(mailMgr.AllGet);
        but_AllDel.onClick.AddListener(mailMgr.AllRemove);
        get_but.onClick.AddListener(() => OnChosen(mail => mailMgr.Receive(mail, () => MailMgr.ShowRewards(mail))));
        del_but.onClick.AddListener(() => OnChosen(mailMgr.RemoveMail));
    }

    public override void Open(WindowData? data)
    {
        if (!HasChoice) onClick = 0;
        base.Open(data);
        ShowAll();
    }

    public override void Close()
    {
        onClick = None;
        base.Close();
    }

    private void OnChosen(Action<False_data> act)
    {
        if (Chosen is { } mail) act(mail);
    }

    private void ShowAll()
    {
        if (onClick >= value.Count) onClick = 0;
        onNull.Active = value.Count == 0;
        pane.Active = value.Count > 0;
        but_AllGet.Node.Active = but_AllDel.Node.Active = owner.onOpenMail == Window_Mail.System && value.Count > 0;
        pageList.Data(value.Count, MailMgr.Item_mail, ShowRow);
        pageList.UpdateList();
        OnChosen(Show);
    }

    private void Choose(int index)
    {
        onClick = index;
        pageList.UpdateList();
        OnChosen(Show);
    }

    private void ShowRow(int index, Node row)
    {
        False_data mail = value[index];
        int look = mail.state switch { False_data.Unread => 1, False_data.Read => 0, _ => 2 };
        row.Find<Text>("Text")!.text = mail.Topic;
        row.Find<Text>("Time")!.text = mail.createTime;
        row.Find("State_Image/Image")!.Active = mail.state == False_data.Unread;
        row.Find("JL_image")!.Active = mail.HasRewards;
        row.Find("chosen")!.Active = index == onClick;
        row.Get<Image>()!.Sprite = BResources.Load<Sprite>(MailConst.paint[look]);
        row.Find<Image>("mail_paint")!.Sprite = BResources.Load<Sprite>(MailConst.paint1[look]);
        row.Find<Image>("State_Image")!.Sprite = BResources.Load<Sprite>(MailConst.state[2 - mail.state]);
        row.Get<IButton>()!.onClick.SetListener(() => Choose(index));
    }

    /// <summary>Opens a mail, which marks it as read.</summary>
    private void Show(False_data mail)
    {
        if (mail.state == False_data.Unread) mailMgr.ReadMail(mail);
        couse.text = mail.Topic;
        senderLine.Active = mail.senderName != "";
        sender.text = mail.senderName;
        time.text = mail.createTime;
        text.text = mail.Content;
        Content.AnchoredPosition = Content.AnchoredPosition with { Y = 0 };
        abtain_text.Enabled = mail.HasRewards;
        textbox.SetSize(Axis.Vertical, mail.HasRewards ? HeightWithRewards : HeightAlone);
        pageListMailItem.Data(mail.HasRewards ? mail.swards.Count : 0, PropTableTool.ItemCell, (index, cell) =>
            PropTableTool.SetItemDate(EPropType.getProp, mail.swards[index].id, mail.swards[index].num, cell, showTips: true, isShowBg: true));
        pageListMailItem.UpdateList();
        get_but.Node.Active = mail.HasRewards;
        del_but.Node.Active = !mail.HasRewards;
    }
}
