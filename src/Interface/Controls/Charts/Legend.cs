using Valley.Engine;

namespace Valley.Interface;

/// <summary>The names of the series, and which of them are shown.</summary>
public sealed partial class Legend
{
    public bool show { get; set; } = true;
    public Edge location { get; set; } = Edge.Right;
    public float itemWidth { get; set; } = 50;
    public float itemHeight { get; set; } = 20;
    public float itemGap { get; set; } = 5;
    public float left { get; set; }
    public float right { get; set; } = 5;
    public float top { get; set; }
    public float bottom { get; set; }
    public List<string> dataList { get; set; } = [];

    /// <summary>One for each button.</summary>
    [NotSaved]
    public List<bool> dataShowList { get; } = [];

    [NotSaved]
    public List<Button> dataBtnList { get; } = [];

    /// <summary>Without any name nothing is shown; a series beyond the names goes with the first one.</summary>
    public bool IsShowSeries(int seriesIndex)
    {
        if (dataList.Count == 0) return false;
        int index = (uint)seriesIndex < (uint)dataList.Count ? seriesIndex : 0;
        return index >= dataShowList.Count || dataShowList[index];
    }

    public void SetShowData(int index, bool isShown)
    {
        if ((uint)index < (uint)dataShowList.Count) dataShowList[index] = isShown;
    }

    public void SetDataButton(int index, Button button)
    {
        if ((uint)index < (uint)dataBtnList.Count)
        {
            dataBtnList[index] = button;
            return;
        }
        dataBtnList.Add(button);
        dataShowList.Add(true);
    }

    public Button GetButton(int index) => dataBtnList[index];
}
