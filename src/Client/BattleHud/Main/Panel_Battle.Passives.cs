using System.Numerics;
using Valley.Battle;
using Valley.Engine;
using Valley.Foundation;

namespace Valley.Client;

/// <summary>The passives that the hero has chosen so far, each with how often he chose it.</summary>
public sealed partial class Panel_Battle
{
    private const float FlyTime = 1, FlyScale = 0.35f;

    private readonly Dictionary<int, int> _shownPassives = [];
    private Node _passiveRoot = null!, _buffGridLayoutGroup = null!, _flyingPassive = null!;

    private void FindPassives(Node root)
    {
        _passiveRoot = root.Need("BuffParent");
        _buffGridLayoutGroup = _passiveRoot.Need("Grid");
        _flyingPassive = _passiveRoot.Need("PassiveAnimTemplate");
    }

    /// <summary>They lie below the minimap. Where there is none, the eye is at the portraits, and they lie beside one's own.</summary>
    private void PlacePassives()
    {
        if (PanelManager.Inst.GetPanel(MinimapPanel) is not null) return;
        Rect place = _passiveRoot.Rect!;
        place.AnchorMin = place.AnchorMax = new Vector2(0.5f, 1);
        place.Pivot = Vector2.One;
        (place.SizeDelta, place.AnchoredPosition) = (new Vector2(252, 110), new Vector2(-336, -14));
        GridLayout grid = _buffGridLayoutGroup.Need<GridLayout>();
        (grid.Columns, grid.Spacing, grid.Align) = (4, new Vector2(20, 12), Align.TopRight);
    }

    /// <summary>The icon flies from the chosen card to its place in the list.</summary>
    /// <param name="index1">The card.</param>
    /// <param name="index2">The place.</param>
    private void OnSelectSkillBattleground2(Skillbattleground skillbattleground, int index1, int index2)
    {
        if (TableBattleTool.GetBuffInfoDataById(skillbattleground.BuffId) is not { } buff) return;
        int count = _shownPassives[index2] = _shownPassives.GetValueOrDefault(index2) + 1;
        if (index2 < 0 || index2 >= _buffGridLayoutGroup.Children.Count) return;
        Node slot = _buffGridLayoutGroup.Children[index2];
        Sprite? icon = AnalysisInTranslate.GetResourceObj(buff.BuffIcon) as Sprite;

        Node copy = _flyingPassive.Copy(_passiveRoot);
        copy.LocalScale = Vector3.One;
        copy.Position = _passiveSkills.Options[index1].Node.Position;
        copy.Need<Image>("image").Sprite = icon;
        copy.Active = true;
        copy.ScaleTo(FlyScale, FlyTime);
        copy.MoveTo(slot.Position, FlyTime).OnComplete(() =>
        {
            copy.Destroy();
            slot.Need<Image>("image").Sprite = icon;
            slot.Need<Text>("text").text = $"x{count}";
            slot.Active = true;
        });
    }
}
