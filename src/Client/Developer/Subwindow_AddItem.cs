/*
 * Lets a developer type or draw an item's number and ask the server for any count of it. Init must
 * run before Open, since ShowItem needs the cell made there. Typing a number refreshes the
 * preview, the random button fills both fields, and the add button sends the command through
 * Window_GMPanel.
 */
using Valley.Engine;
using Valley.Foundation;

namespace Valley.Client;

/// <summary>Any item in any number.</summary>
public sealed class Subwindow_AddItem(Node transform) : SubWindow(transform)
{
    /// <summary>
    /// The first place in the drop-down; it stands for no filter, not for a kind.
    /// </summary>
    private const int All = 0;

    /// <summary>Their names, from the first kind on; the numbers of the kinds in the tables are their places.</summary>
    private const int FirstName = 93100201, Kinds = 14;

    [TransformPath("dropdown")] private readonly DropDown _dropdown = null!;
    [TransformPath("input_ID")] private readonly InputField _idInput = null!;
    [TransformPath("input_Num")] private readonly InputField _countInput = null!;
    [TransformPath("btn_AddItem")] private readonly IButton _addItemButton = null!;
    [TransformPath("btn_Random")] private readonly IButton _randomButton = null!;
    [TransformPath("Item")] private readonly Node _item = null!;

    private Node _itemTemplate = null!;

    public override void Init()
    {
        base.Init();
        _itemTemplate = PropTableTool.AddCell(_item);
        _idInput.ValueChanged.AddListener(_ => ShowItem());
        _randomButton.onClick.AddListener(PickAny);
        _addItemButton.onClick.AddListener(Add);
    }

    public override void Open(WindowData? data)
    {
        base.Open(data);
        // The place in this list is the value sought in ItemType. The third option has text
        // 93100203 and value 2, so it finds the rows with ItemType 2.
        _dropdown.Options = [.. Enumerable.Range(FirstName, Kinds).Select(AnalysisInTranslate.GetTableInTranslate)];
        _idInput.text = _countInput.text = "";
        ShowItem();
    }

    private void ShowItem()
    {
        // An empty field, half a number or an unknown number hides the preview.
        bool isItem = int.TryParse(_idInput.text, out int id) && SqliteHelper.DB.FindRow<Item>(id) is not null;
        _itemTemplate.Active = isItem;
        if (isItem) PropTableTool.SetItemDate(EPropType.getProp, id, 1, _itemTemplate, showTips: true, isShowBg: true);
    }

    private void PickAny()
    {
        RowQuery rows = SqliteHelper.DB.GetTableRuntime();
        List<Item> items = (_dropdown.Value == All ? rows : rows.Where("ItemType={0}", _dropdown.Value)).ToSearch<Item>("*");
        // A kind may have no items; then both fields keep what they hold.
        if (items.Count == 0) return;
        // Only the number is drawn; the count becomes 1. Nothing is sent until the add button is
        // pressed.
        _idInput.text = items[Random.Shared.Next(items.Count)].Id.ToString();
        _countInput.text = "1";
    }

    private void Add()
    {
        // Both fields must hold whole numbers, or the click does nothing. Number 7 and count 3
        // give "additem 7 3".
        if (int.TryParse(_idInput.text, out int id) && int.TryParse(_countInput.text, out int count)) Window_GMPanel.ReqGMCommit($"additem {id} {count}");
    }
}
