using Valley.Foundation;

namespace Valley.Client;

/// <summary>What the list of heroes and the window of one hero show when they open.</summary>
public sealed partial class ChooseHeroMgr
{
    /// <summary>Every hero there is, in the order of the list.</summary>
    public List<int> showIDList { get; } = [];

    /// <summary>The list scrolls to <see cref="jumpHeroIndex"/> when it opens.</summary>
    public bool isJump { get; set; } = true;

    public int jumpHeroIndex { get; private set; }

    /// <summary>Whom the hero window shows, in <see cref="showIDList"/>.</summary>
    public int selectIndex { get; set; }

    public int selectID => showIDList[selectIndex];

    /// <summary>The page on which the hero window opens.</summary>
    public int selectType { get; set; }

    public List<int> GetShowIDList() => [.. showIDList];

    /// <summary>The player's own heroes first.</summary>
    public void SortShowIDList()
    {
        List<int> sorted = [.. showIDList.OrderByDescending(IsHeroUnlock).ThenBy(hero => hero)];
        showIDList.Clear();
        showIDList.AddRange(sorted);
    }

    /// <param name="heroID">-1 for the first hero with a badge.</param>
    public void OpenHeroListUI(int heroID)
    {
        isJump = true;
        SortShowIDList();
        jumpHeroIndex = GetAutoJumpIndex(heroID);
        UIManager.Inst.ShowWindow(Windows.HeroList);
    }

    public int GetAutoJumpIndex(int heroID)
    {
        int index = heroID == -1
            ? Math.Max(0, showIDList.FindIndex(hero => Hub.redPointMgr.GetRedPointNum((Windows.ChooseHero, hero.ToString())) > 0))
            : showIDList.IndexOf(heroID);
        BDebug.Log($"//?GetAutoJumpIndex {heroID} {index}", LogType.UI);
        return index;
    }

    public void OpenChooseHeroUI(int heroID)
    {
        int index = showIDList.IndexOf(heroID);
        if (index < 0) return;
        (selectIndex, selectType) = (index, 0);
        UIManager.Inst.ShowWindow(Windows.ChooseHero);
    }
}
