/*
 * Pairs buttons with pages in two lists that share their positions, and shows the page of the
 * selected button. A click sets SelectedIndex, which sets SelectedBtn; that hides the former page,
 * shows the new one and raises OnPageChange. Init collects the pairs once, at the start or at the
 * first selection by index, whichever comes first.
 */
using Valley.Engine;
using Valley.Foundation;

namespace Valley.Interface;

/// <summary>The buttons below "BtnList" show the pages "page0", "page1" … below "PageList", one at a time.</summary>
public sealed class IMultiPage : InterfaceBehaviour
{
    private readonly List<IButton> _buttons = [];
    private readonly List<Node?> _pageList = [];
    private int _selectedIndex;
    private IButton? _selectedButton;
    private bool _isInitialised;

    /// <summary>Comes after every selection.</summary>
    public Action<IButton?, int>? OnPageChange;

    /// <summary>Below 0 no button is selected.</summary>
    [NotSaved]
    public int SelectedIndex
    {
        get => _selectedIndex;
        set
        {
            Init();
            // Stored first, because the SelectedBtn setter passes it to OnPageChange.
            _selectedIndex = value;
            SelectedBtn = value < 0 ? null : _buttons[value];
        }
    }

    [NotSaved]
    public IButton? SelectedBtn
    {
        get => _selectedButton;
        set
        {
            // Runs before _selectedButton changes, as that field is what leads to the page now
            // showing. A button from outside the group therefore leaves no page on and raises no
            // OnPageChange.
            UIUtils.SetActive(PageOf(_selectedButton), false);
            _selectedButton = value;
            if (value is not null && !_buttons.Contains(value))
            {
                BDebug.LogError("Group 设置的组件未添加到该组", LogType.UI);
                return;
            }
            UIUtils.SetActive(PageOf(value), true);
            OnPageChange?.Invoke(value, _selectedIndex);
        }
    }

    public void Init()
    {
        if (_isInitialised) return;
        _isInitialised = true;
        List<IButton> buttons = Node.Find("BtnList")?.GetAll<IButton>(includeInactive: true) ?? [];
        for (int i = 0; i < buttons.Count; i++) AddItem(buttons[i], Node.Find($"PageList/page{i}"));
    }

    public void AddItem(IButton? btn, Node? page)
    {
        if (btn is null) return;
        if (_buttons.Contains(btn))
        {
            BDebug.LogError($"{btn.Name}已经添加过", LogType.UI);
            return;
        }
        UIUtils.SetActive(page, false);
        // A missing page is kept as null, so that later pages still line up with their buttons.
        _pageList.Add(page);
        _buttons.Add(btn);
        // Looks the position up at each click, because removals shift it: once the first of three
        // buttons is removed, the last one selects 1 and not 2.
        btn.onClick.AddListener(() => SelectedIndex = _buttons.IndexOf(btn));
    }

    public void RemoveItem(IButton? btn)
    {
        if (btn is null) return;
        if (_buttons.IndexOf(btn) is >= 0 and var place)
        {
            _buttons.RemoveAt(place);
            _pageList.RemoveAt(place);
        }
        btn.onClick.RemoveAllListeners();
    }

    protected override void OnStart() => Init();

    private Node? PageOf(IButton? btn) => btn is not null && _buttons.IndexOf(btn) is >= 0 and var place ? _pageList[place] : null;
}
