using Valley.Engine;
using Valley.Foundation;

namespace Valley.Client;

/// <summary>The buttons that lead to where something that the player lacks can be had.</summary>
public sealed class WaysToGet(Node row, AWindow owner)
{
    /// <summary>A card lends it for a while.</summary>
    public const int Trial = 6;

    private const int UseCard = 90200117, NotOwned = 90200110;
    private const string Button = "Windows/Pet/way_btn";
    private const float WidestButton = 320, Gap = 12;

    /// <summary>Numbers and words of the tables.</summary>
    private static readonly Dictionary<int, (int Text, Windows Window)> _ways = new()
    {
        [1] = (90200113, Windows.Store),
        [2] = (90200114, Windows.ZhanLing),
        [3] = (90200115, Windows.CupReward),
        [4] = (90200116, Windows.NoviceGuide),
        [5] = (90200118, Windows.CommonActivity),
    };

    private readonly List<Node> _buttons = [];

    /// <param name="card">The item that lends it, if that is one of the ways.</param>
    public void Show(IReadOnlyList<int> access, int card, Wanted wanted)
    {
        List<int> known = [.. access.Where(way => way == Trial || _ways.ContainsKey(way))];
        while (_buttons.Count < known.Count) _buttons.Add(BResources.Load<Template>(Button)!.Copy(row));
        float width = Math.Min(WidestButton, (row.Rect!.Width - (known.Count - 1) * Gap) / Math.Max(1, known.Count));
        for (int i = 0; i < _buttons.Count; i++)
        {
            _buttons[i].Active = i < known.Count;
            if (i >= known.Count) continue;
            _buttons[i].Rect!.SetSize(Axis.Horizontal, width);
            if (!_ways.TryGetValue(known[i], out (int Text, Windows Window) way)) Fill(_buttons[i], UseCard, () => UseTrial(card));
            else Fill(_buttons[i], way.Text, () => GoTo(way.Window, wanted));
        }
    }

    /// <summary>Where to look first for what the player lacks: a card that he holds is the shortest way.</summary>
    public static string FirstOf(IReadOnlyList<int> access) => AnalysisInTranslate.GetTableInTranslate(
        access.Contains(Trial) ? UseCard : access.Where(_ways.ContainsKey).Select(way => _ways[way].Text).FirstOrDefault(NotOwned));

    private static void Fill(Node button, int text, Action action)
    {
        button.Need<Text>("Text").text = AnalysisInTranslate.GetTableInTranslate(text);
        button.Need<IButton>().onClick.SetListener(action);
    }

    private static void UseTrial(int card)
    {
        BagMgr bag = Hub.BagMgr;
        if (bag.GetItemFromBag(card) is { } held) bag.ReqUseItem(held, 1);
    }

    private void GoTo(Windows window, Wanted wanted)
    {
        owner.Close();
        WindowData wish = WindowData.Create("");
        wish.AddData(nameof(Wanted), wanted);
        UIManager.Inst.ShowWindow(window, data: wish);
    }
}
