using Valley.Engine;
using Valley.Foundation;

namespace Valley.Client;

/// <summary>Any item in any number.</summary>
public sealed class Subwindow_AddItem(Node transform) : SubWindow(transform)
{
    private const int All = 0;

    /// <summary>Their names, from the first kind on; the numbers of the kinds in the tables are their places.</summary>
    private const int FirstName = 93100201, Kinds = 14;

    [TransformPath("dropdown")] private readonly DropDown dropdown = null!;
    [TransformPath("input_ID")] private readonly InputField input_ID = null!;
    [TransformPath("input_Num")] private readonly InputField input_Num = null!;
    [TransformPath("btn_AddItem")] private readonly IButton btn_AddItem = null!;
    [TransformPath("btn_Random")] private readonly IButton btn_Random = null!;
    [TransformPath("Item")] private readonly Node Item = null!;

    private Node itemGO = null!;

    public override void Init()
    {
        base.Init();
        itemGO = PropTableTool.AddCell(Item);
        input_ID.ValueChanged.AddListener(_ => ShowItem());
        btn_Random.onClick.AddListener(PickAny);
        btn_AddItem.onClick.AddListener(Add);
    }

    public override void Open(WindowData? data)
    {
        base.Open(data);
        dropdown.Options = [.. Enumerable.Range(FirstName, Kinds).Select(AnalysisInTranslate.GetTableInTranslate)];
        input_ID.text = input_Num.text = "";
        ShowItem();
    }

    private void ShowItem()
    {
        bool isItem = int.TryParse(input_ID.text, out int id) && SqliteHelper.DB.FindRow<Item>(id) is not null;
        itemGO.Active = isItem;
        if (isItem) PropTableTool.SetItemDate(EPropType.getProp, id, 1, itemGO, showTips: true, isShowBg: true);
    }

    private void PickAny()
    {
        RowQuery rows = SqliteHelper.DB.GetTableRuntime();
        List<Item> items = (dropdown.Value == All ? rows : rows.Where("ItemType={0}", dropdown.Value)).ToSearch<Item>("*");
        if (items.Count == 0) return;
        input_ID.text = items[Random.Shared.Next(items.Count)].Id.ToString();
        input_Num.text = "1";
    }

    private void Add()
    {
        if (int.TryParse(input_ID.text, out int id) && int.TryParse(input_Num.text, out int count)) Window_GMPanel.ReqGMCommit($"additem {id} {count}");
    }
}
