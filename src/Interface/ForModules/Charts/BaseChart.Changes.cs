/*
 * Lets charts, legends and series be changed by name and lets series grow. A chart method turns
 * the legend name into an index, changes that series and refreshes the chart.
 */
namespace Valley.Interface;

public abstract partial class BaseChart
{
    public void UpdateData(string legendName, float value, int dataIndex = 0) => UpdateData(IndexOf(legendName), value, dataIndex);

    public void UpdateMultiData(string legendName, int dataIndex, float value)
    {
        // An unknown name gives -1 and changes no series, yet the chart is still refreshed.
        if (IndexOf(legendName) is >= 0 and var index) seriesList[index].UpdateMultiData(dataIndex, value);
        RefreshChart();
    }

    public void AddData(string legendName, float value)
    {
        if (IndexOf(legendName) is >= 0 and var index) seriesList[index].AddData(value);
        RefreshChart();
    }

    public void AddMultiData(string legendName, float value)
    {
        if (IndexOf(legendName) is >= 0 and var index) seriesList[index].AddMultiData(value);
        RefreshChart();
    }

    /// <summary>
    /// If two series share a name, the first one is taken.
    /// </summary>
    private int IndexOf(string legendName) => seriesList.FindIndex(series => series.name == legendName);
}

public sealed partial class Legend
{
    public void SetShowData(string name, bool isShown) => SetShowData(dataList.IndexOf(name), isShown);
}

public sealed partial class Series
{
    public float Total => DataList.Sum();

    public void AddData(float value) => Add(dataList, value);

    public void AddMultiData(float value) => Add(multiDataList, value);

    public void UpdateMultiData(int index, float value) => Replace(multiDataList, index, value);

    private void Add(List<float> list, float value)
    {
        // Zero means no limit. With a limit of 3, adding 4 to [1, 2, 3] gives [2, 3, 4]. One value
        // leaves per call, so a list already longer than the limit does not shrink.
        if (showDataNumber != 0 && list.Count >= showDataNumber) list.RemoveAt(0);
        list.Add(value);
    }
}
