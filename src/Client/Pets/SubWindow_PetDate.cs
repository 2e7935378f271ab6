/*
 * Drives the page of a single pet, which is the one that the manager's showPetId names; the page
 * keeps no copy, so that number must be set before Open. Init wires the buttons and signals once,
 * LoadDateShow fills the page for a pet, and ShowChange refreshes only what can change while it is
 * open. Turning to a neighbour closes the skins of the old pet, moves showPetId and loads again.
 */
using Valley.Engine;
using Valley.Foundation;

namespace Valley.Client;

/// <summary>One pet: it stands in the middle, and beside it are its skill, its looks and its level.</summary>
public sealed partial class SubWindow_PetDate(Node transform, Window_PetSelectUi window) : SubWindow(transform)
{
    private const float FadeSeconds = 0.3f;

    [TransformPath("back_Button")] private readonly IButton _backButton = null!;
    [TransformPath("up_Button")] private readonly IButton _upButton = null!;
    [TransformPath("next_Button")] private readonly IButton _nextButton = null!;
    [TransformPath("TopName/PetName")] private readonly Text _petName = null!;
    [TransformPath("TopName/PetQuality")] private readonly Text _petQuality = null!;
    [TransformPath("skillPanel/taleBG/Scroll View/Viewport/Content/taleText")] private readonly Text _taleText = null!;
    [TransformPath("skillPanel/taleBG/Scroll View/Viewport/Content")] private readonly Rect _content = null!;
    [TransformPath("skillPanel/skillIco")] private readonly IButton _skillButton = null!;
    [TransformPath("skillPanel/skillIco/skillname")] private readonly Text _skillName = null!;
    [TransformPath("skillPanel/skillIco/describe")] private readonly Text _skillMeaning = null!;

    private static PetSelectUiMgr Pets => Hub.petDateMgr;

    private static int Pet => Pets.showPetId;

    public override void Init()
    {
        base.Init();
        _backButton.onClick.AddListener(() =>
        {
            Close();
            Pointers.ExpectAnotherClick();
        });
        _upButton.onClick.AddListener(() => Turn(-1));
        _nextButton.onClick.AddListener(() => Turn(1));
        _skillButton.Node.GetOrAdd<SkillTipOnPress>().Info = SkillTip;
        InitLevel();
        InitSkins();
        // Follows after InitLevel and InitSkins, because ShowChange uses the shelf, countdown and
        // stage created there.
        Follow(Pets.PetsChanged, ShowChange);
        Follow(Pets.SkinsChanged, ShowChange);
        Follow(Hub.MoneyChanged, ShowChange);
    }

    public override void Open(WindowData? data)
    {
        base.Open(data);
        Hub.uIWidgetGolDatedMgr.Show();
        LoadDateShow();
    }

    /// <summary>What stands before a camera is drawn in every frame: it goes with the page.</summary>
    public override void Close()
    {
        CloseSkins();
        AudioMgr.Inst.StopAudio(EAudioType.Sound, FadeSeconds);
        Hub.uIWidgetGolDatedMgr.Hide();
        base.Close();
        // Back in the list, the window is drawn anew, since levels or skins may have changed here.
        // If the window itself is closed, there is no list to draw.
        if (!window.IsClose) window.LoadPetDateShow();
    }

    /// <summary>
    /// Gold counts too, as it decides the colour of the level button. RefreshSkins, unlike
    /// OpenSkins, doesn't make the pet speak again.
    /// </summary>
    private void ShowChange()
    {
        RefreshSkins();
        ShowLevel();
    }

    private void LoadDateShow()
    {
        Pet? row = SqliteHelper.DB.FindRow<Pet>(Pet);
        int grade = row?.Quality ?? 1;
        (_petQuality.text, _petQuality.Color) = (QualityTableTool.GetName(grade), QualityTableTool.GetColor(grade));
        _taleText.text = row is null ? "" : AnalysisInTranslate.GetTableInTranslate(row.Back);
        // Scrolls the tale back to its beginning, or the next pet's would open where the last one
        // was left.
        _content.AnchoredPosition = _content.AnchoredPosition with { Y = 0 };
        if (PetSelectUiMgr.SkillOf(Pet) is { } skill)
        {
            _skillButton.Need<Image>().Sprite = AnalysisInTranslate.GetResourceObj(skill.SkillIcon) as Sprite;
            _skillName.text = AnalysisInTranslate.GetTableInTranslate(skill.SkillName);
        }
        // The skill's description is missing above because ShowLevel writes it: its numbers depend
        // on the level.
        OpenSkins();
        ShowLevel();
    }

    /// <summary>After the last pet comes the first.</summary>
    private void Turn(int step)
    {
        int count = Pets.Allpet.Count;
        // Must come before showPetId moves, while Pet still names the one being left.
        CloseSkins();
        // Adding count keeps the remainder from going negative. Of 5 pets, a step back from index
        // 0 gives (0 - 1 + 5) % 5 = 4, and a step on from 4 gives 10 % 5 = 0.
        Pets.showPetId = Pets.Allpet[(Pets.Allpet.IndexOf(Pet) + step + count) % count];
        Pets.NewPets.MarkSeen(Pet);
        LoadDateShow();
    }

    /// <summary>
    /// Init hands over the method, not its result, so the tip has the pet and level of the moment
    /// it is asked for.
    /// </summary>
    private SkillDesInfo? SkillTip() => PetSelectUiMgr.SkillOf(Pet) is { } skill
        ? new SkillDesInfo { level = Pets.Info(Pet).Lv, skillID = skill.Id, target = _skillButton.Node, offset = new(-76, 0), pivotType = SkillDesPivot.RightMid, type = SkillDesInfo.ESkillType.Skill }
        : null;
}
