using System.Numerics;
using Valley.Battle;
using Valley.Engine;
using Valley.Foundation;

namespace Valley.Client;

/// <summary>The passives that the hero has chosen so far, each with how often he chose it.</summary>
public sealed partial class Panel_Battle
{
    private const float FlyTime = 1, FlyScale = 0.35f, PitchInRow = 68;

    private readonly Dictionary<int, int> _shownPassives = [];
    private Node _passiveRoot = null!, _buffGridLayoutGroup = null!, _flyingPassive = null!;

    private void FindPassives(Node root)
    {
        _passiveRoot = root.Need("BuffParent");
        _buffGridLayoutGroup = _passiveRoot.Need("Grid");
        _flyingPassive = _passiveRoot.Need("PassiveAnimTemplate");
    }

    /// <summary>They lie below the minimap, or in a row where it would be.</summary>
    private void PlacePassives()
    {
        if (PanelManager.Inst.GetPanel(PanelId.Minimap) is null) PlaceInRow();
        // An icon flies to its place before anything is shown there: each has to be there already.
        foreach (Node slot in _buffGridLayoutGroup.Children) slot.Active = true;
        _buffGridLayoutGroup.Need<GridLayout>().Arrange();
        foreach (Node slot in _buffGridLayoutGroup.Children) slot.Active = false;
    }

    private void PlaceInRow()
    {
        Rect place = _passiveRoot.Rect!;
        int count = _buffGridLayoutGroup.Children.Count;
        (place.SizeDelta, place.AnchoredPosition) = (new Vector2(count * PitchInRow, 48), new Vector2(20, -20));
        GridLayout grid = _buffGridLayoutGroup.Need<GridLayout>();
        (grid.Columns, grid.Spacing) = (count, new Vector2(PitchInRow - grid.CellSize.X, 0));
    }

    /// <summary>The icon flies from the chosen card to its place in the list.</summary>
    private void OnSelectSkillBattleground2(Skillbattleground passive, int card, int place)
    {
        if (TableBattleTool.GetBuffInfoDataById(passive.BuffId) is not { } buff) return;
        int count = _shownPassives[place] = _shownPassives.GetValueOrDefault(place) + 1;
        if (place < 0 || place >= _buffGridLayoutGroup.Children.Count) return;
        Node slot = _buffGridLayoutGroup.Children[place];
        Sprite? icon = AnalysisInTranslate.GetResourceObj(buff.BuffIcon) as Sprite;

        Node copy = _flyingPassive.Copy(_passiveRoot);
        copy.LocalScale = Vector3.One;
        copy.Position = _passiveSkills.Options[card].Node.Position;
        copy.Need<Image>("image").Sprite = icon;
        copy.Active = true;
        copy.ScaleTo(FlyScale, FlyTime);
        copy.MoveTo(slot.Position, FlyTime).OnComplete(() =>
        {
            copy.Destroy();
            slot.Need<Image>("image").Sprite = icon;
            Text times = slot.Need<Text>("text");
            times.text = $"x{count}";
            times.Node.Active = count > 1;
            slot.Active = true;
        });
    }
}
