/*
 * Fills a panel with one handbook row: icon, name, state, description and, if the row has them,
 * its reinforcements. Show decides which parts are visible, in an order that matters, since the
 * hero depends on whether reinforcements are shown and the pads on the height of the description.
 * ShowReinforcement then fills the details and the list, and runs again for each cell clicked,
 * reading the row and the choice from the two fields.
 */
using System.Numerics;
using Valley.Engine;
using Valley.Foundation;

namespace Valley.Client;

/// <summary>All about one skill, with what can strengthen it during a battle.</summary>
public sealed class HandbookPanel(Node transform) : SubWindow(transform)
{
    private const string ReinforcementCell = "Windows/TuJian/explain";
    /// <summary>
    /// Keys into the text table; the last one's text takes the number of trophies as its argument.
    /// </summary>
    private const int Unlocked = 92000107, Locked = 92000108, TrophiesNeeded = 92000109;

    /// <summary>Below the description, however long that is.</summary>
    private const float GapAbovePads = 84;

    /// <summary>Below what is told about a blueprint only a panel of this height has room for the hero.</summary>
    private const float LeastHeightForBoth = 1150;

    /// <summary>
    /// The last colour dims both the icon of a skill not owned and the reinforcements not chosen.
    /// </summary>
    private static readonly Color _good = Color.FromRgb(0x7FEA9B), _faint = Color.FromRgb(0x8D9BD0), _other = new(0.55f, 0.55f, 0.65f);

    [TransformPath("icon")] private readonly Image _icon = null!;
    [TransformPath("icon/isLock")] private readonly Node _lockImage = null!;
    [TransformPath("name")] private readonly Text _name = null!;
    [TransformPath("state")] private readonly Text _state = null!;
    [TransformPath("isUnlock")] private readonly Node _lockedMark = null!;
    [TransformPath("isUnlock/Text")] private readonly Text _neededText = null!;
    [TransformPath("initial")] private readonly Node _initial = null!;
    [TransformPath("initial/Text")] private readonly Text _initialText = null!;
    [TransformPath("hero")] private readonly Node _hero = null!;
    [TransformPath("hero/figure")] private readonly Image _figure = null!;
    [TransformPath("pads")] private readonly Node _pads = null!;
    [TransformPath("intensify")] private readonly Node _intensify = null!;
    [TransformPath("intensify/PageList")] private readonly IPageList _reinforcements = null!;
    [TransformPath("intensify/name")] private readonly Text _reinforcementName = null!;
    [TransformPath("intensify/Text")] private readonly Text _reinforcementText = null!;

    /// <summary>
    /// Kept for the cells' listeners, which run long after Show has returned.
    /// </summary>
    private Handbook _shown = null!;
    private int _chosenReinforcement;

    public void Show(Handbook row, bool isBlueprint)
    {
        _shown = row;
        bool isOwned = Hub.tuJianMgr.Unlock(row.SkillId);
        _icon.Sprite = AnalysisInTranslate.GetResourceObj(row.Icon) as Sprite;
        _icon.Color = isOwned ? Color.White : _other;
        _lockImage.Active = _lockedMark.Active = !isOwned;
        _initial.Active = isOwned;
        _name.text = AnalysisInTranslate.GetTableInTranslate(row.Name);
        _state.text = AnalysisInTranslate.GetTableInTranslate(isOwned ? Unlocked : Locked);
        _state.Color = isOwned ? _good : _faint;
        _neededText.text = AnalysisInTranslate.GetTableInTranslate2(TrophiesNeeded, [row.SkillReleaseCupsNum.ToString()]);
        // Filled for locked skills too, although hidden then, because the pads are placed by its
        // height.
        _initialText.text = AnalysisInTranslate.GetTableInTranslate(row.Explain);
        _intensify.Active = row.ExplainRelevance.Count > 0;
        _pads.Active = isBlueprint;
        // Adds up from the description's own place: with the block at -200, the text at -40 and a
        // height of 120, the pads lie at -200 - 40 - 120 - 84 = -444.
        _pads.Rect!.AnchoredPosition = _initial.Rect!.AnchoredPosition + new Vector2(0, _initialText.Rect.AnchoredPosition.Y - _initialText.PreferredHeight - GapAbovePads);
        // Reinforcements always displace the hero. Without them a blueprint needs a height of
        // 1150, so at 1100 the hero is hidden, while for other rows it stays.
        _hero.Active = !_intensify.Active && (!isBlueprint || Transform.Rect!.Height >= LeastHeightForBoth);
        _figure.Sprite = Hub.ChooseHeroData.HeroFigure(Hub.ChooseHeroData.m_HeroID);
        if (_intensify.Active) ShowReinforcement(0);
    }

    /// <summary>
    /// The index must fit the names, explanations and icons alike: the three lists are read side by
    /// side, and the number of explanations sets the number of cells.
    /// </summary>
    private void ShowReinforcement(int index)
    {
        _chosenReinforcement = index;
        _reinforcementName.text = AnalysisInTranslate.GetTableInTranslate(_shown.NameRelevance[index]);
        _reinforcementText.text = AnalysisInTranslate.GetTableInTranslate(_shown.ExplainRelevance[index]);
        // The whole list is filled again at every choice, so that the former cell loses its
        // highlight as the new one gains it.
        _reinforcements.Data(_shown.ExplainRelevance.Count, ReinforcementCell, (i, cell) =>
        {
            Image picture = cell.Need<Image>("explain");
            picture.Sprite = AnalysisInTranslate.GetResourceObj(_shown.IconRelevance[i]) as Sprite;
            picture.Color = i == _chosenReinforcement ? Color.White : _other;
            cell.Need("Image").Active = i == _chosenReinforcement;
            cell.Need<IButton>().onClick.SetListener(() => ShowReinforcement(i));
        });
    }
}
