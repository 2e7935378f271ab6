using Valley.Engine;

namespace Valley.Client;

/// <summary>The player's own profile, with the pages on which he chooses what others see of him.</summary>
[UIAttribute((int)Windows.PersonalDate, "Windows/PersonalDate/Window_PersonalDate")]
public sealed class Window_PersonalDate(string path) : AWindow(path)
{
    private const int Record = 0, Banners = 1, Portraits = 2;

    private static readonly int[] tabNames = [90400121, 90400101, 90400111];

    [TransformPath("ctrl_Tab")] private readonly Node ctrl_Tab = null!;
    [TransformPath("PersonalPanel")] private readonly Node PersonalPanel = null!;
    [TransformPath("SubWindow_headPortrait")] private readonly Node headPortrait = null!;
    [TransformPath("SubWindow_manifestation")] private readonly Node manifestation = null!;
    [TransformPath("SubWindow_renamePanel")] private readonly Node renamePanel = null!;

    private SubWindow[] pages = [];
    private SubWindow_Renamepanel rename = null!;
    private WindowTab windowTab = null!;

    public override void Init()
    {
        base.Init();
        rename = new SubWindow_Renamepanel(renamePanel);
        SubWindow_Personal record = new(PersonalPanel)
        {
            OnRename = () => rename.Open(null),
            OnPortrait = () => windowTab.OnTagClick(Portraits, isAnim: true),
        };
        rename.OnRenamed = record.ShowPlayer;
        pages = [record, new SubWindow_manifestation(manifestation), new SubWindow_headPortrait(headPortrait)];
        foreach (SubWindow page in (SubWindow[])[.. pages, rename])
        {
            page.Init();
            page.Close();
        }
        windowTab = new WindowTab(this, ctrl_Tab, isBang: true)
        {
            Names = tabNames,
            OnClickTabEvent = ShowPage,
        };
        windowTab.UpdateTab(pages.Length);
        windowTab.ShowBadge(Banners, "PersonalDate/manifestation");
        windowTab.ShowBadge(Portraits, "PersonalDate/head");
    }

    public override void Open(WindowData? data)
    {
        UIManager.Inst.CloseWindow(Windows.Main);
        base.Open(data);
        windowTab.UpdateTab();
        windowTab.OnTagClick(Record, isAnim: false);
    }

    public override void BackTrack()
    {
        foreach (SubWindow page in pages) page.Close();
        rename.Close();
        base.BackTrack();
    }

    private void ShowPage(int tab) => SubWindow.ShowOnly(pages[tab], pages);
}
