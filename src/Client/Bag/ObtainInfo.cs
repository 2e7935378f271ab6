using Valley.Foundation;

namespace Valley.Client;

/// <summary>What the player got at one time; the pop-up shows it. Items, or a chest that was opened, or a skill.</summary>
public sealed class ObtainInfo
{
    private const int None = -1;

    private static BagMgr Bag => Hub.BagMgr;

    /// <summary>Each item once, with its count in the other list.</summary>
    public List<int> idList { get; set; } = [];

    public List<int> numList { get; set; } = [];

    /// <summary>Runs when the pop-up closes on this.</summary>
    public Action? closeCallback { get; set; }

    public ItemConfig? boxInfo { get; set; }

    public int skillID { get; set; } = None;

    /// <summary>All items at once instead of one after another.</summary>
    public bool isSkip { get; set; }

    /// <summary>The items came out of one that was used.</summary>
    public bool isUse { get; set; }

    /// <summary>Chests that open at once are told with what is in them, not here.</summary>
    public void Add(int id, int num)
    {
        if (Bag.GetItemConfigByID(id) is not { } config) return;
        if (config.type == ItemType.Gift && (isUse || config.optionType == EItemOptionType.Auto))
        {
            BDebug.Log($"ObtainInfo.Add: 添加了一个宝箱:{id}", LogType.UI);
            return;
        }
        int known = idList.IndexOf(id);
        if (known >= 0)
        {
            numList[known] += num;
            return;
        }
        idList.Add(id);
        numList.Add(num);
    }

    /// <param name="id">-1 for none.</param>
    public void SetBoxInfo(int id)
    {
        if (id == None) boxInfo = null;
        else if (Bag.GetItemConfigByID(id) is { type: ItemType.Gift } box) boxInfo = box;
        else BDebug.Log($"ObtainInfo.SetBoxInfo: 未找到宝箱ID:{id}，请检查是否出错", "red", LogType.UI);
    }

    /// <param name="id">-1 for none.</param>
    public void SetSkillID(int id)
    {
        if (id == None || SqliteHelper.DB.FindRow<Skillinfo>(id) is not null) skillID = id;
        else BDebug.Log($"ObtainInfo.SetSkillID: 未找到技能ID:{id}，请检查是否出错", "red", LogType.UI);
    }
}
