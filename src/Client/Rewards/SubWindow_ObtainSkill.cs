using System.Numerics;
using Valley.Engine;
using Valley.Foundation;

namespace Valley.Client;

/// <summary>A skill that from now on is among those offered in battles. Pressed, it tells what it does.</summary>
public sealed class SubWindow_ObtainSkill(Node transform, UIWidget_ObtainItem praent) : ObtainPage(transform, praent)
{
    private const int Anything = 20007;

    private static readonly Vector2 beside = new(76, 0);

    [TransformPath("txt_Name")] private readonly Text txt_Name = null!;
    [TransformPath("txt_Title")] private readonly Text txt_Title = null!;
    [TransformPath("btn_Skill")] private readonly IButton btn_Skill = null!;

    private int skillID;

    public override void Init()
    {
        base.Init();
        btn_Skill.Node.GetOrAdd<SkillTipOnPress>().Info =
            () => new SkillDesInfo { skillID = skillID, target = btn_Skill.Node, offset = beside, pivotType = SkillDesPivot.LeftMid };
    }

    protected override void OpenUI()
    {
        skillID = praent.cache!.skillID;
        AnalysisInTranslate.SetText(txt_Title, YouGot);
        Skillinfo? skill = ChooseHeroMgr.GetSkillInfoBySkillID(skillID);
        txt_Name.text = skill is null ? "" : AnalysisInTranslate.GetTableInTranslate(skill.SkillName);
        btn_Skill.Get<Image>()!.Sprite = skill is null ? null : AnalysisInTranslate.GetResourceObj(skill.SkillIcon) as Sprite;
        UIWindowEffect.ShowWindow_Scale(btn_Skill.Node, PopSeconds);
        PlaySound(Anything);
    }
}
