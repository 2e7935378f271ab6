/*
 * Fills a plain group of rows and refills it with a random number of them when a button is
 * pressed.
 */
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
        IGroupList list = page.Need<IGroupList>("group");
        list.onItemUpdateAction = (row, item) =>
        {
            item.Need<Text>("txt_t").text = $"index = {row}";
            item.Need<IButton>("btn_b").onClick.AddListener(() => Log.Info($"I'm {item.Name}"));
        };
        // Updating a row adds a listener, so removal clears them; otherwise a reused cell would
        // log more than once per press.
        list.onItemRemoveAction = (_, item) => item.Need<IButton>("btn_b").onClick.RemoveAllListeners();
        list.Data(7, Cell);
        // The upper bound of Next is exclusive: a press gives 0 to 14 rows.
        page.Need<IButton>("random").onClick.AddListener(() => list.Data(Random.Shared.Next(MostRows), Cell));
    }
}
