/*
 * Pairs buttons with pages by their position in two lists and shows the page of the selected
 * button. Init collects the pairs once, on start or at the first selection by index, whichever is
 * earlier. A click sets SelectedIndex, which sets SelectedBtn, which swaps the pages and calls
 * OnPageChange.
 */
using Valley.Engine;
using Valley.Foundation;

namespace Valley.Client;

/// <summary>The buttons below "BtnList" show the pages "page0", "page1" … below "PageList", one at a time.</summary>
public sealed class IMultiPage : InterfaceBehaviour
{
    private readonly List<IButton> btnList = [];
    private readonly List<Node?> pageList = [];
    private int selectedIndex;
    private IButton? selectedBtn;
    private bool isInit;

    /// <summary>Comes after every selection.</summary>
    public Action<IButton?, int>? OnPageChange;

    /// <summary>Below 0 no button is selected.</summary>
    [NotSaved]
    public int SelectedIndex
    {
        get => selectedIndex;
        set
        {
            Init();
            // Stored before the button is set, because that setter hands this number to
            // OnPageChange. A value beyond the last button throws on the next line.
            selectedIndex = value;
            SelectedBtn = value < 0 ? null : btnList[value];
        }
    }

    [NotSaved]
    public IButton? SelectedBtn
    {
        get => selectedBtn;
        set
        {
            // The old page has to be hidden while selectedBtn still names its button.
            UIUtils.SetActive(PageOf(selectedBtn), false);
            selectedBtn = value;
            if (value is not null && !btnList.Contains(value))
            {
                BDebug.LogError("Group 设置的组件未添加到该组", LogType.UI);
                return;
            }
            UIUtils.SetActive(PageOf(value), true);
            OnPageChange?.Invoke(value, selectedIndex);
        }
    }

    public void Init()
    {
        if (isInit) return;
        isInit = true;
        List<IButton> buttons = Node.Find("BtnList")?.GetAll<IButton>(includeInactive: true) ?? [];
        // Button 2 gets "page2"; where no such page exists, the button is kept with null in its
        // place.
        for (int i = 0; i < buttons.Count; i++) AddItem(buttons[i], Node.Find($"PageList/page{i}"));
    }

    public void AddItem(IButton? btn, Node? page)
    {
        if (btn is null) return;
        if (btnList.Contains(btn))
        {
            BDebug.LogError($"{btn.Name}已经添加过", LogType.UI);
            return;
        }
        UIUtils.SetActive(page, false);
        // Both lists must change together, since PageOf uses a button's place to find its page.
        pageList.Add(page);
        btnList.Add(btn);
        // The place is looked up at the click: once the first of three buttons is removed, the
        // second selects 0.
        btn.onClick.AddListener(() => SelectedIndex = btnList.IndexOf(btn));
    }

    public void RemoveItem(IButton? btn)
    {
        if (btn is null) return;
        if (btnList.IndexOf(btn) is >= 0 and var place)
        {
            btnList.RemoveAt(place);
            pageList.RemoveAt(place);
        }
        // Takes away listeners others have added as well, even if the button was not in the group.
        btn.onClick.RemoveAllListeners();
    }

    protected override void OnStart() => Init();

    private Node? PageOf(IButton? btn) => btn is not null && btnList.IndexOf(btn) is >= 0 and var place ? pageList[place] : null;
}
