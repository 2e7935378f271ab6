using Valley.Engine;
using Valley.Foundation;

namespace Valley.Interface;

/// <summary>Another number of rows at every press.</summary>
public sealed class IGroupDemo
{
    private const string Cell = "UI/TpItem";
    private const int MostRows = 15;

    public IGroupDemo(Node page)
    {
        IGroupList list = page.Find<IGroupList>("group")!;
        list.onItemUpdateAction = (row, item) =>
        {
            item.Find<Text>("txt_t")!.text = $"index = {row}";
            item.Find<IButton>("btn_b")!.onClick.AddListener(() => Log.Info($"I'm {item.Name}"));
        };
        list.onItemRemoveAction = (_, item) => item.Find<IButton>("btn_b")!.onClick.RemoveAllListeners();
        list.Data(7, Cell);
        page.Find<IButton>("random")!.onClick.AddListener(() => list.Data(Random.Shared.Next(MostRows), Cell));
    }
}
