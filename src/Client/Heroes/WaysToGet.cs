/*
 * Shows a row of buttons for the ways to get something. Show turns way numbers into captions and
 * actions, adds a trial card if the bag has one, and reuses the buttons of earlier calls.
 */
using Valley.Engine;
using Valley.Foundation;

namespace Valley.Client;

/// <summary>The buttons that lead to where something that the player lacks can be had.</summary>
public sealed class WaysToGet(Node row, AWindow owner)
{
    private const string Button = "Windows/Pet/way_btn";
    private const int UseTrialCard = 90200117;
    private const float WidestButton = 320, Gap = 12;

    /// <summary>Numbers and words of the tables.</summary>
    private static readonly Dictionary<int, (int Text, Windows Window)> ways = new()
    {
        [1] = (90200113, Windows.Store),
        [2] = (90200114, Windows.ZhanLing),
        [3] = (90200115, Windows.CupReward),
        [4] = (90200116, Windows.NoviceGuide),
        [5] = (90200118, Windows.CommonActivity),
    };

    /// <summary>
    /// Grows to the longest list shown so far; surplus buttons are hidden, not destroyed.
    /// </summary>
    private readonly List<Node> buttons = [];

    private static BagMgr Bag => GameDataManager.Inst.UserData!.BagMgr;

    /// <param name="trialCard">A card in the bag that gives it for a while, or -1.</param>
    public void Show(IReadOnlyList<int> access, int trialCard = -1)
    {
        // Numbers without an entry in ways are dropped; the rest keep their order.
        List<(int Text, Action Go)> known = [.. access.Where(ways.ContainsKey).Select(way => (ways[way].Text, GoTo(ways[way].Window)))];
        if (Bag.GetItemFromBag(trialCard) is { } card) known.Add((UseTrialCard, () => Bag.ReqUseItem(card, 1)));
        while (buttons.Count < known.Count) buttons.Add(BResources.Load<Template>(Button)!.Copy(row));
        // A row 900 wide gives three buttons (900 - 24) / 3 = 292 each, while a single one stops
        // at 320. Max keeps the divisor at 1 for an empty list.
        float width = Math.Min(WidestButton, (row.Rect!.Width - (known.Count - 1) * Gap) / Math.Max(1, known.Count));
        for (int i = 0; i < buttons.Count; i++)
        {
            buttons[i].Active = i < known.Count;
            if (i < known.Count) Fill(buttons[i], known[i].Text, known[i].Go, width);
        }
    }

    private static void Fill(Node button, int text, Action go, float width)
    {
        button.Rect!.SetSize(Axis.Horizontal, width);
        button.Find<Text>("Text")!.text = AnalysisInTranslate.GetTableInTranslate(text);
        IComponentOnClick click = button.Get<IButton>()!.onClick;
        // A reused button would otherwise also run the action of the list before.
        click.RemoveAllListeners();
        click.AddListener(go);
    }

    private Action GoTo(Windows window) => () =>
    {
        // The new window opens first, then the one with the buttons closes.
        UIManager.Inst.ShowWindow((int)window, UILayer.Bottom);
        owner.Close();
    };
}
