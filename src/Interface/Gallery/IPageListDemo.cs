/*
 * Shows a paged list of 100 rows that grows by one at each press of the move button and then moves
 * to the index typed in the field. The constructor does all the wiring, and the listeners keep the
 * object's state in use afterwards.
 */
using System.Globalization;
using Valley.Engine;
using Valley.Foundation;

namespace Valley.Interface;

/// <summary>Rows that are put in at the front while the list stays where it was.</summary>
public sealed class IPageListDemo
{
    private const string Cell = "Windows/Ranking/Image";

    private readonly List<int> _ids = [.. Enumerable.Range(1, 100)];
    private readonly IPageList _list;

    public IPageListDemo(Node page)
    {
        _list = page.Need<IPageList>("grid");
        InputField place = page.Need<InputField>("place");
        _list.onItemUpdateAction = (row, cell) =>
        {
            cell.GetAll<Text>()[0].text = $"index = {row}";
            cell.Need<IButton>().onClick.AddListener(() => Log.Info($"I'm {cell.Name}"));
        };
        _list.onItemRemoveAction = (_, cell) => cell.Need<IButton>().onClick.RemoveAllListeners();
        _list.Data(_ids.Count, Cell);
        page.Need<IButton>("move").onClick.AddListener(() =>
        {
            // Only the count of _ids reaches the list, so the inserted value is not shown: the
            // first press gives 101 rows.
            _ids.Insert(0, 0);
            _list.Data(_ids.Count, Cell);
            // Text that is no whole number leaves index at 0.
            _ = int.TryParse(place.text, CultureInfo.InvariantCulture, out int index);
            _list.MoveToLastPos(index);
        });
    }
}
