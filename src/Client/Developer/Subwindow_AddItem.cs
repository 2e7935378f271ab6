using Valley.Engine;
using Valley.Foundation;

namespace Valley.Client;

/// <summary>Any item in any number.</summary>
public sealed class Subwindow_AddItem(Node transform) : SubWindow(transform)
{
    private const int All = 0;

    /// <summary>Their names, from the first kind on; the numbers of the kinds in the tables are their places.</summary>
    private const int FirstName = 93100201, Kinds = 14;

    [TransformPath("dropdown")] private readonly DropDown _dropdown = null!;
    [TransformPath("input_ID")] private readonly InputField _input_ID = null!;
    [TransformPath("input_Num")] private readonly InputField _input_Num = null!;
    [TransformPath("btn_AddItem")] private readonly IButton _btn_AddItem = null!;
    [TransformPath("btn_Random")] private readonly IButton _btn_Random = null!;
    [TransformPath("Item")] private readonly Node _item = null!;

    private Node _itemGO = null!;

    public override void Init()
    {
        base.Init();
        _itemGO = PropTableTool.AddCell(_item);
        _input_ID.ValueChanged.AddListener(_ => ShowItem());
        _btn_Random.onClick.AddListener(PickAny);
        _btn_AddItem.onClick.AddListener(Add);
    }

    public override void Open(WindowData? data)
    {
        base.Open(data);
        _dropdown.Options = [.. Enumerable.Range(FirstName, Kinds).Select(AnalysisInTranslate.GetTableInTranslate)];
        _input_ID.text = _input_Num.text = "";
        ShowItem();
    }

    private void ShowItem()
    {
        bool isItem = int.TryParse(_input_ID.text, out int id) && SqliteHelper.DB.FindRow<Item>(id) is not null;
        _itemGO.Active = isItem;
        if (isItem) PropTableTool.SetItemDate(EPropType.getProp, id, 1, _itemGO, showTips: true, isShowBg: true);
    }

    private void PickAny()
    {
        RowQuery rows = SqliteHelper.DB.GetTableRuntime();
        List<Item> items = (_dropdown.Value == All ? rows : rows.Where("ItemType={0}", _dropdown.Value)).ToSearch<Item>("*");
        if (items.Count == 0) return;
        _input_ID.text = items[Random.Shared.Next(items.Count)].Id.ToString();
        _input_Num.text = "1";
    }

    private void Add()
    {
        if (int.TryParse(_input_ID.text, out int id) && int.TryParse(_input_Num.text, out int count)) Window_GMPanel.ReqGMCommit($"additem {id} {count}");
    }
}
