using CsMsg;
using Valley.Foundation;

namespace Valley.Client;

/// <summary>The maps that are open to the player, and the one on which he wants to fight.</summary>
public sealed class DungeonMgr : LobbyManager
{
    public const string itemUrl = "Windows/Dungeon/item";

    public LobbySignal<List<DungeonInfo>> MapsChanged { get; } = new();

    /// <summary>In the order in which they are shown.</summary>
    public List<DungeonInfo> dungeonInfos { get; } = [];

    public int mapID { get; private set; }

    public void ChangeMapID(int id)
    {
        mapID = id;
        SeverInfo();
    }

    /// <summary>Tells everybody who shows the maps.</summary>
    public void SeverInfo() => MapsChanged.Dispatch(dungeonInfos);

    /// <summary>Asks for another map. Whoever follows a leader is refused.</summary>
    public void MapChanged(int id, Action? action = null)
    {
        BDebug.Log($"//?MapChanged:{id}", LogType.UI);
        Gateway.Request<s2c_info_role_changeMap>(new c2s_info_role_changeMap { MapId = id }, reply =>
        {
            if (!ErrCodeMgr.CodeIsTrue(reply.Code)) return;
            ChangeMapID(id);
            action?.Invoke();
        });
    }

    /// <summary>The kind and the pictures of an open map.</summary>
    public Copyattribute? GetCopyAttrByMapID(int mapID)
    {
        if (dungeonInfos.Find(map => map.id == mapID) is { } open) return Attributes(open.IDChild);
        BDebug.Log($"[策划]该模式不存在或者未开放 ID:{mapID} 请检查...", "yellow", LogType.UI);
        return null;
    }

    /// <summary>What is not in the tables looks like an unknown map.</summary>
    public static Copyattribute AttributesOrUnknown(int child) => Attributes(child) ?? new Copyattribute
    {
        CopyType = 1, ActNum = 1, LogoResourceId = 50101001, UiResourceId = 50201001, TTranslateId = 92310001, Translatetxt = 92320001,
    };

    private static Copyattribute? Attributes(int child)
    {
        Copyattribute? row = SqliteHelper.DB.FindRow<Copyattribute>(child);
        if (row is null) BDebug.Log($"[策划]CopyAttribute表不存在该id ID:{child} 请检查...", "yellow", LogType.UI);
        return row;
    }

    [Push("新增副本")]
    private void OnNewMap(s2c_onNewMap push)
    {
        dungeonInfos.Add(new DungeonInfo(push.Map));
        Sort();
    }

    [Push("删除副本")]
    private void OnDelMap(s2c_onDelMap push)
    {
        int at = dungeonInfos.FindIndex(map => map.id == push.MapId);
        if (at >= 0) dungeonInfos.RemoveAt(at);
        SeverInfo();
    }

    /// <summary>The server decides what is open. What the tables know of a map goes before what the server says of it.</summary>
    public override void Enter(s2c_connector_main_enter entry)
    {
        // ChangeMapID would tell all of it before the maps are there.
        mapID = entry.Role.MapId;
        dungeonInfos.Clear();
        dungeonInfos.AddRange(entry.Role.MapList.Select(Known));
        Sort();
    }

    private static DungeonInfo Known(I_map map)
    {
        if (SqliteHelper.DB.FindRow<Copy>(map.Id) is not { } row) return new DungeonInfo(map);
        DungeonInfo known = new(row);
        return known.IDChild == 0 ? known with { IDChild = map.IDChild } : known;
    }

    private void Sort()
    {
        dungeonInfos.Sort((a, b) => a.arrange.CompareTo(b.arrange));
        SeverInfo();
    }
}

public sealed partial class UserNetData
{
    public DungeonMgr dungeonMgr => Get<DungeonMgr>();
}
