/*
 * Serves two collections with one grid. _isAtFrames decides the Choice, the piece in use, the
 * pictures and the texts, and PickerPage asks for these each time it draws, so changing tabs means
 * changing the flag and calling ShowAll. The large preview joins the chosen piece with the other
 * kind that the player is wearing.
 */
using Valley.Engine;
using Valley.Foundation;

namespace Valley.Client;

/// <summary>Portraits and their frames, each on a tab of its own.</summary>
public sealed class SubWindow_headPortrait(Node transform) : PickerPage(transform)
{
    /// <summary>
    /// The tint of pieces that are still locked.
    /// </summary>
    private static readonly Color _dimmed = new(0.62f, 0.62f, 0.68f);

    [TransformPath("headPortrait_Button")] private readonly IButton _headPortraitButton = null!;
    [TransformPath("PictureFrame_Button")] private readonly IButton _pictureFrameButton = null!;
    [TransformPath("headAndFra")] private readonly Image _headImage = null!;
    [TransformPath("headAndFra/fra")] private readonly Image _frameImage = null!;
    [TransformPath("hfnameTex")] private readonly Text _nameText = null!;
    [TransformPath("describeTex")] private readonly Text _descriptionText = null!;

    /// <summary>On the tab of the frames; it stays so until the next time.</summary>
    private bool _isAtFrames;

    protected override Choice Choice => _isAtFrames ? Profile.Frame : Profile.Head;

    protected override string Cell => "Windows/PersonalDate/Item_head";

    protected override int Used => _isAtFrames ? Info.frameAt : Info.headAt;

    private static PersonalDateInfo Info => Profile.personalDateInfo;

    public override void Init()
    {
        base.Init();
        Hook(_headPortraitButton, false, Profile.Head);
        Hook(_pictureFrameButton, true, Profile.Frame);
    }

    public override void Open(WindowData? data)
    {
        base.Open(data);
        // The base has already filled the grid for the remembered tab; this lights the matching
        // button.
        ShowTab();
    }

    protected override void ShowPicture(int id, Node cell)
    {
        Image ico = cell.Need<Image>("ico");
        ico.Sprite = _isAtFrames ? AnalysisInTranslate.GetPictureFrameSprite(id) : AnalysisInTranslate.GetPlayerHeadSprite(id);
        ico.Color = Choice.IsUnlocked(id) ? Color.White : _dimmed;
        Image worn = cell.Need<Image>("worn");
        // On the tab of the frames each cell also shows the portrait in use, tinted like its
        // frame, so the player sees how the two go together.
        worn.Node.Active = _isAtFrames;
        (worn.Sprite, worn.Color) = (AnalysisInTranslate.GetPlayerHeadSprite(Info.headAt), ico.Color);
        cell.Need<Text>("name").text = Say(WordsOf(id).Name);
    }

    protected override void ShowChosen()
    {
        // Only one of the two pictures follows the choice. With portrait 1 and frame 2 in use,
        // choosing portrait 3 shows 3 in frame 2, and choosing frame 1 shows portrait 1 in it.
        _headImage.Sprite = AnalysisInTranslate.GetPlayerHeadSprite(_isAtFrames ? Info.headAt : Chosen);
        _frameImage.Sprite = AnalysisInTranslate.GetPictureFrameSprite(_isAtFrames ? Chosen : Info.frameAt);
        (int name, int words) = WordsOf(Chosen);
        _nameText.text = Say(name);
        _descriptionText.text = Say(words);
    }

    /// <summary>
    /// 0 stands for no text and is not looked up. WordsOf gives 0 for both when the table has no
    /// such row, so name and description are then blank.
    /// </summary>
    private static string Say(int text) => text == 0 ? "" : AnalysisInTranslate.GetTableInTranslate(text);

    private (int Name, int Description) WordsOf(int id) => _isAtFrames
        ? SqliteHelper.DB.FindRow<Portraitframe>(id) is { } frame ? (frame.PortraitFrameName, frame.PortraitFrameDescription) : default
        : SqliteHelper.DB.FindRow<Portrait>(id) is { } head ? (head.PortraitName, head.PortraitDescription) : default;

    /// <summary>
    /// Ties a tab button to its red badge and to its side of the flag.
    /// </summary>
    private void Hook(IButton tab, bool isFrame, Choice choice)
    {
        Hub.redPointMgr.RegisterRedPoint(choice.Badge, tab.Node.Find("red"), tab.Node.Find<Text>("red/text"));
        tab.onClick.AddListener(() =>
        {
            // A second tap on the open tab changes nothing, so the selection stays.
            if (_isAtFrames == isFrame) return;
            // Must come before the flag changes, since Choice follows the flag: a portrait 3 that
            // was looked at would otherwise be marked as seen among the frames.
            MarkSeen();
            _isAtFrames = isFrame;
            ShowTab();
            ShowAll();
        });
    }

    /// <summary>
    /// Lights the button of the open tab and darkens the other.
    /// </summary>
    private void ShowTab()
    {
        _headPortraitButton.Node.Need("Image").Active = !_isAtFrames;
        _pictureFrameButton.Node.Need("Image").Active = _isAtFrames;
    }
}
