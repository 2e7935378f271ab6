using Valley.Engine;
using Valley.Foundation;

namespace Valley.Client;

/// <summary>The buttons that lead to where something that the player lacks can be had.</summary>
public sealed class WaysToGet(Node row, AWindow owner)
{
    private const string Button = "Windows/Pet/way_btn";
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

    private readonly List<Node> buttons = [];

    public void Show(IReadOnlyList<int> access)
    {
        List<int> known = [.. access.Where(ways.ContainsKey)];
        while (buttons.Count < known.Count) buttons.Add(BResources.Load<Template>(Button)!.Copy(row));
        float width = Math.Min(WidestButton, (row.Rect!.Width - (known.Count - 1) * Gap) / Math.Max(1, known.Count));
        for (int i = 0; i < buttons.Count; i++)
        {
            buttons[i].Active = i < known.Count;
            if (i < known.Count) Fill(buttons[i], ways[known[i]], width);
        }
    }

    private void Fill(Node button, (int Text, Windows Window) way, float width)
    {
        button.Rect!.SetSize(Axis.Horizontal, width);
        button.Find<Text>("Text")!.text = AnalysisInTranslate.GetTableInTranslate(way.Text);
        IComponentOnClick click = button.Get<IButton>()!.onClick;
        click.RemoveAllListeners();
        click.AddListener(() =>
        {
            UIManager.Inst.ShowWindow((int)way.Window, UILayer.Bottom);
            owner.Close();
        });
    }
}
