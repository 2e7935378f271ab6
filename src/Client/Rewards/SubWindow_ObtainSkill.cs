/*
 * Shows a newly gained skill by name and picture, on a button that explains it when pressed. Init
 * records the button's place and attaches the tip once; OpenUI then changes the skill id that the
 * tip reads. The picture is either the sign or the turret, never both.
 */
using System.Numerics;
using Valley.Engine;
using Valley.Foundation;

namespace Valley.Client;

/// <summary>A skill that from now on is among those offered in battles. Pressed, it tells what it does.</summary>
public sealed class SubWindow_ObtainSkill(Node transform, UIWidget_ObtainItem parent) : ObtainPage(transform, parent)
{
    private const int Anything = 20007;

    /// <summary>What it builds is more of a prize than its sign.</summary>
    private const int BuildTurret = 9;

    private static readonly Vector2 _beside = new(76, 0);

    [TransformPath("words")] private readonly Node _words = null!;
    [TransformPath("words/txt_Name")] private readonly Text _nameText = null!;
    [TransformPath("txt_Title")] private readonly Text _titleText = null!;
    [TransformPath("btn_Skill")] private readonly IButton _skillButton = null!;
    [TransformPath("btn_Skill/sign")] private readonly Image _signImage = null!;
    [TransformPath("btn_Skill/turret")] private readonly Node _turret = null!;

    private Vector2 _place;
    private int _skillID;

    public override void Init()
    {
        base.Init();
        _place = _skillButton.Node.Rect!.AnchoredPosition;
        // The function reads _skillID when it is called, not now, so this one assignment serves
        // every skill shown later.
        _skillButton.Node.GetOrAdd<SkillTipOnPress>().Info =
            () => new SkillDesInfo { skillID = _skillID, target = _skillButton.Node, offset = _beside, pivotType = SkillDesPivot.LeftMid };
    }

    protected override void OpenUI()
    {
        // Copied because the owner sets the cache's id to -1 once this page is open, while the tip
        // may be asked for afterwards.
        _skillID = praent.cache!.skillID;
        AnalysisInTranslate.SetText(_titleText, YouGot);
        // An unknown id gives null; name and sign then stay empty instead of failing.
        Skillinfo? skill = ChooseHeroMgr.GetSkillInfoBySkillID(_skillID);
        _nameText.text = skill is null ? "" : AnalysisInTranslate.GetTableInTranslate(skill.SkillName);
        _turret.Active = _skillID == BuildTurret;
        _signImage.Node.Active = !_turret.Active;
        _signImage.Sprite = PictureOf(skill);
        praent.Stand.Throw(_skillButton.Node, _place, _words);
        PlaySound(Anything);
    }

    private static Sprite? PictureOf(Skillinfo? skill) => skill is null ? null : AnalysisInTranslate.GetResourceObj(skill.SkillIcon) as Sprite;
}
