using Valley.Engine;
using Valley.Foundation;

namespace Valley.Client;

/// <summary>Portraits and their frames, each on a tab of its own.</summary>
public sealed class SubWindow_headPortrait(Node transform) : PickerPage(transform)
{
    private static readonly Color Dimmed = new(0.5f, 0.5f, 0.5f);

    [TransformPath("headPortrait_Button")] private readonly IButton headPortrait_Button = null!;
    [TransformPath("PictureFrame_Button")] private readonly IButton PictureFrame_Button = null!;
    [TransformPath("headAndFra")] private readonly Image headImage = null!;
    [TransformPath("headAndFra/fra")] private readonly Image fraImage = null!;
    [TransformPath("hfnameTex")] private readonly Text hfnameTex = null!;
    [TransformPath("describeTex")] private readonly Text describeTex = null!;

    /// <summary>On the tab of the frames; it stays so until the next time.</summary>
    private bool ison;

    protected override Choice Choice => ison ? Profile.Frame : Profile.Head;

    protected override string Cell => "Windows/PersonalDate/Item_head";

    protected override int Used
    {
        get => ison ? Info.frameAt : Info.headAt;
        set
        {
            if (ison) Info.frameAt = value;
            else Info.headAt = value;
        }
    }

    private static PersonalDateInfo Info => Profile.personalDateInfo;

    public override void Init()
    {
        base.Init();
        Hook(headPortrait_Button, false, Profile.Head);
        Hook(PictureFrame_Button, true, Profile.Frame);
    }

    public override void Open(WindowData? data)
    {
        base.Open(data);
        ShowTab();
    }

    protected override void ShowPicture(int id, Node cell)
    {
        Image ico = cell.Find<Image>("ico")!;
        ico.Sprite = ison ? AnalysisInTranslate.GetPictureFrameSprite(id) : AnalysisInTranslate.GetPlayerHeadSprite(id);
        ico.Color = Choice.IsUnlocked(id) ? Color.White : Dimmed;
    }

    protected override void ShowChosen()
    {
        headImage.Sprite = AnalysisInTranslate.GetPlayerHeadSprite(ison ? Info.headAt : Chosen);
        fraImage.Sprite = AnalysisInTranslate.GetPictureFrameSprite(ison ? Chosen : Info.frameAt);
        (int name, int words) = ison
            ? SqliteHelper.DB.FindRow<Portraitframe>(Chosen) is { } frame ? (frame.PortraitFrameName, frame.PortraitFrameDescription) : default
            : SqliteHelper.DB.FindRow<Portrait>(Chosen) is { } head ? (head.PortraitName, head.PortraitDescription) : default;
        hfnameTex.text = name == 0 ? "" : AnalysisInTranslate.GetTableInTranslate(name);
        describeTex.text = words == 0 ? "" : AnalysisInTranslate.GetTableInTranslate(words);
    }

    private void Hook(IButton tab, bool isFrame, Choice choice)
    {
        GameDataManager.Inst.UserData!.redPointMgr.RegisterRedPoint(choice.Badge, tab.Node.Find("red"), tab.Node.Find<Text>("red/text"));
        tab.onClick.AddListener(() =>
        {
            if (ison == isFrame) return;
            MarkSeen();
            ison = isFrame;
            ShowTab();
            ShowAll();
        });
    }

    private void ShowTab()
    {
        headPortrait_Button.Node.Find("Image")!.Active = !ison;
        PictureFrame_Button.Node.Find("Image")!.Active = ison;
    }
}
