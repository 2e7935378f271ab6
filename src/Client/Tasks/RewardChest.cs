using Valley.Engine;

namespace Valley.Client;

/// <summary>A reward that waits until so much is reached. Pressed at any other time it tells what it holds.</summary>
internal static class RewardChest
{
    private static readonly Color _taken = new(0.55f, 0.55f, 0.55f), _waiting = new(0.86f, 0.86f, 0.86f);

    public static void Show(Node chest, int item, int count, bool isReached, bool isTaken, Action take)
    {
        bool isReady = isReached && !isTaken;
        Node cell = chest.Need("item_prop");
        ShowItem(cell, item, count, showTips: !isReady);
        cell.Need<Image>("ico").Color = isReady ? Color.White : isTaken ? _taken : _waiting;
        chest.Need("getImg").Active = isTaken;
        chest.Need("img_Effect").Active = chest.Need("img_Ready").Active = isReady;
        cell.Need<IButton>("btn").onClick.SetListener(isReady ? take : null);
    }

    /// <summary>A single item needs no number.</summary>
    public static void ShowItem(Node? cell, int item, int count, bool showTips = true) =>
        PropTableTool.SetItemDate(EPropType.getProp, item, count > 1 ? count : 0, cell, showTips, isShowBg: true);
}
