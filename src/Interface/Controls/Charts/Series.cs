namespace Valley.Interface;

/// <summary>A row of values under one name.</summary>
public sealed partial class Series
{
    public string name { get; set; } = "";

    /// <summary>The oldest value goes when there are more; 0 keeps all.</summary>
    public int showDataNumber { get; set; }

    public List<float> dataList { get; set; } = [];

    /// <summary>Counts instead of the other list as soon as it holds anything.</summary>
    public List<float> multiDataList { get; set; } = [];

    public List<float> DataList => multiDataList.Count > 0 ? multiDataList : dataList;

    /// <summary>Never below 0.</summary>
    public float Max => DataList.Append(0).Max();

    public void UpdateData(int index, float value) => Replace(dataList, index, value);

    public float GetData(int index) => (uint)index < (uint)DataList.Count ? DataList[index] : 0;

    private static void Replace(List<float> list, int index, float value)
    {
        if ((uint)index < (uint)list.Count) list[index] = value;
    }
}
