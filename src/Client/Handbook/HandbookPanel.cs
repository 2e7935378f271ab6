using Valley.Engine;
using Valley.Foundation;

namespace Valley.Client;

/// <summary>All about one skill, with what can strengthen it during a battle.</summary>
public sealed class HandbookPanel(Node transform) : SubWindow(transform)
{
    private const string ReinforcementCell = "Windows/TuJian/explain";
    private const float FullHeight = 908, ShortHeight = 484;
    private const int Unlocked = 92000107, Locked = 92000108, TrophiesNeeded = 92000109;

    private static readonly Color good = Color.FromRgb(0x7FEA9B), faint = Color.FromRgb(0x8D9BD0), other = new(0.55f, 0.55f, 0.65f);

    [TransformPath("icon")] private readonly Image icon = null!;
    [TransformPath("icon/isLock")] private readonly Node lock_img = null!;
    [TransformPath("name")] private readonly Text name = null!;
    [TransformPath("state")] private readonly Text state = null!;
    [TransformPath("isUnlock")] private readonly Node isUnlock = null!;
    [TransformPath("isUnlock/Text")] private readonly Text txt_Needed = null!;
    [TransformPath("initial")] private readonly Node initial = null!;
    [TransformPath("initial/Text")] private readonly Text initial_text = null!;
    [TransformPath("intensify")] private readonly Node intensify = null!;
    [TransformPath("intensify/PageList")] private readonly IPageList pagIntensify = null!;
    [TransformPath("intensify/name")] private readonly Text intensify_name = null!;
    [TransformPath("intensify/Text")] private readonly Text intensify_text = null!;

    private Handbook shown = null!;
    private int inten;

    public void Show(Handbook row)
    {
        shown = row;
        bool isOwned = GameDataManager.Inst.UserData!.tuJianMgr.Unlock(row.SkillId);
        icon.Sprite = AnalysisInTranslate.GetResourceObj(row.Icon) as Sprite;
        icon.Color = isOwned ? Color.White : other;
        lock_img.Active = isUnlock.Active = !isOwned;
        initial.Active = isOwned;
        name.text = AnalysisInTranslate.GetTableInTranslate(row.Name);
        state.text = AnalysisInTranslate.GetTableInTranslate(isOwned ? Unlocked : Locked);
        state.Color = isOwned ? good : faint;
        txt_Needed.text = AnalysisInTranslate.GetTableInTranslate2(TrophiesNeeded, [row.SkillReleaseCupsNum.ToString()]);
        initial_text.text = AnalysisInTranslate.GetTableInTranslate(row.Explain);
        intensify.Active = row.ExplainRelevance.Count > 0;
        Transform.Rect!.SetSize(Axis.Vertical, intensify.Active ? FullHeight : ShortHeight);
        if (intensify.Active) ShowReinforcement(0);
    }

    private void ShowReinforcement(int index)
    {
        inten = index;
        intensify_name.text = AnalysisInTranslate.GetTableInTranslate(shown.NameRelevance[index]);
        intensify_text.text = AnalysisInTranslate.GetTableInTranslate(shown.ExplainRelevance[index]);
        pagIntensify.Data(shown.ExplainRelevance.Count, ReinforcementCell, (i, cell) =>
        {
            Image picture = cell.Find<Image>("explain")!;
            picture.Sprite = AnalysisInTranslate.GetResourceObj(shown.IconRelevance[i]) as Sprite;
            picture.Color = i == inten ? Color.White : other;
            cell.Find("Image")!.Active = i == inten;
            cell.Get<IButton>()!.onClick.SetListener(() => ShowReinforcement(i));
        });
    }
}
