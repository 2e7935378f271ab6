using System.Numerics;
using Valley.Engine;
using Valley.Foundation;

namespace Valley.Client;

/// <summary>A skill that from now on is among those offered in battles. Pressed, it tells what it does.</summary>
public sealed class SubWindow_ObtainSkill(Node transform, UIWidget_ObtainItem praent) : ObtainPage(transform, praent)
{
    private const int Anything = 20007;

    private static readonly Vector2 _beside = new(76, 0);

    [TransformPath("words")] private readonly Node _words = null!;
    [TransformPath("words/txt_Name")] private readonly Text _txt_Name = null!;
    [TransformPath("txt_Title")] private readonly Text _txt_Title = null!;
    [TransformPath("btn_Skill")] private readonly IButton _btn_Skill = null!;

    private Vector2 _place;
    private int _skillID;

    public override void Init()
    {
        base.Init();
        _place = _btn_Skill.Node.Rect!.AnchoredPosition;
        _btn_Skill.Node.GetOrAdd<SkillTipOnPress>().Info =
            () => new SkillDesInfo { skillID = _skillID, target = _btn_Skill.Node, offset = _beside, pivotType = SkillDesPivot.LeftMid };
    }

    protected override void OpenUI()
    {
        _skillID = praent.cache!.skillID;
        AnalysisInTranslate.SetText(_txt_Title, YouGot);
        Skillinfo? skill = ChooseHeroMgr.GetSkillInfoBySkillID(_skillID);
        _txt_Name.text = skill is null ? "" : AnalysisInTranslate.GetTableInTranslate(skill.SkillName);
        _btn_Skill.Get<Image>()!.Sprite = skill is null ? null : AnalysisInTranslate.GetResourceObj(skill.SkillIcon) as Sprite;
        praent.Stand.Throw(_btn_Skill.Node, _place, _words);
        PlaySound(Anything);
    }
}
