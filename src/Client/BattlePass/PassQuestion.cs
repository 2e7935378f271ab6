/*
 * Fills one dialog node and shows it, holding the caller's action until a yes button is pressed.
 * Each Ask overwrites the texts, the visible button and the action of the question before, so a
 * single instance serves its askers in turn.
 */
using System.Globalization;
using Valley.Engine;

namespace Valley.Client;

/// <summary>Asks before diamonds are spent, with the price on the button.</summary>
internal sealed class PassQuestion
{
    private readonly Node _root;
    private Action? _confirmed;

    public PassQuestion(Node root)
    {
        _root = root;
        foreach (string way in (string[])["scrim", "panel/backBtn"]) root.Need<IButton>(way).onClick.AddListener(Close);
        foreach (string way in (string[])["panel/yesBtn", "panel/goldyesBtn"]) root.Need<IButton>(way).onClick.AddListener(Confirm);
    }

    /// <param name="price">0 when it costs nothing.</param>
    public void Ask(string title, string text, string yes, int price, Action confirm)
    {
        _confirmed = confirm;
        _root.Need<Text>("panel/topTex").text = title;
        _root.Need<Text>("panel/tipTex").text = text;
        _root.Need("panel/yesBtn").Active = price == 0;
        // Exactly one yes button shows for a price of 0 or more; a negative price would show
        // neither.
        _root.Need("panel/goldyesBtn").Active = price > 0;
        _root.Need<Text>(price == 0 ? "panel/yesBtn/text" : "panel/goldyesBtn/text").text = yes;
        _root.Need<Text>("panel/goldyesBtn/numTex").text = price.ToString("N0", CultureInfo.InvariantCulture);
        _root.Active = true;
    }

    public void Close() => _root.Active = false;

    private void Confirm()
    {
        // Closed before the action runs, so an action that asks again keeps its new question on
        // screen.
        Close();
        _confirmed?.Invoke();
    }
}
