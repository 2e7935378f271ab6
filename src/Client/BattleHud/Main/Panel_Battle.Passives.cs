using System.Numerics;
using Valley.Battle;
using Valley.Engine;
using Valley.Foundation;

namespace Valley.Client;

/// <summary>The passives that the hero has chosen so far, each with how often he chose it.</summary>
public sealed partial class Panel_Battle
{
    private const float FlyTime = 1, FlyScale = 0.35f;

    private static readonly Vector2 BelowMinimap = new(10.7f, -369.6f), AtTheTop = new(10.7f, -20);

    private readonly Dictionary<int, int> m_dicBuffMap = [];
    private Node m_rtBuffParent = null!, m_buffGridLayoutGroup = null!, m_tPassiveAnimTemplate = null!;

    private void FindPassives(Node root)
    {
        m_rtBuffParent = root.Find("BuffParent")!;
        m_buffGridLayoutGroup = m_rtBuffParent.Find("Grid")!;
        m_tPassiveAnimTemplate = m_rtBuffParent.Find("PassiveAnimTemplate")!;
    }

    private void PlacePassives() =>
        m_rtBuffParent.Rect!.AnchoredPosition = PanelManager.Inst.GetPanel(MinimapPanel) is null ? AtTheTop : BelowMinimap;

    /// <summary>The icon flies from the chosen card to its place in the list.</summary>
    /// <param name="index1">The card.</param>
    /// <param name="index2">The place.</param>
    private void OnSelectSkillBattleground2(Skillbattleground skillbattleground, int index1, int index2)
    {
        if (TableBattleTool.GetBuffInfoDataById(skillbattleground.BuffId) is not { } buff) return;
        int count = m_dicBuffMap[index2] = m_dicBuffMap.GetValueOrDefault(index2) + 1;
        if (index2 < 0 || index2 >= m_buffGridLayoutGroup.Children.Count) return;
        Node slot = m_buffGridLayoutGroup.Children[index2];
        Sprite? icon = AnalysisInTranslate.GetResourceObj(buff.BuffIcon) as Sprite;

        Node copy = m_tPassiveAnimTemplate.Copy(m_rtBuffParent);
        copy.LocalScale = Vector3.One;
        copy.Position = _passiveSkills.Options[index1].Node.Position;
        copy.Find<Image>("image")!.Sprite = icon;
        copy.Active = true;
        copy.ScaleTo(FlyScale, FlyTime);
        copy.MoveTo(slot.Position, FlyTime).OnComplete(() =>
        {
            copy.Destroy();
            slot.Find<Image>("image")!.Sprite = icon;
            slot.Find<Text>("text")!.text = $"x{count}";
            slot.Active = true;
        });
    }
}
