/*
 * Keeps one list of wishes, filled by Init and sorted there and after a vote, so readers of Wishes
 * find it in order. A vote counts locally first and is then sent with the new total.
 */
using Google.Protobuf;
using Valley.Client;
using Valley.Foundation;

namespace Festival;

public sealed class WishManager : ManagerBase<WishManager, WishAttribute>
{
    public const string Route = "festival.wish.vote";

    private readonly List<Wish> _wishes = [];

    /// <summary>The most wanted first.</summary>
    public IReadOnlyList<Wish> Wishes => _wishes;

    public override void Init()
    {
        // Without this a second Init would list the wishes twice.
        _wishes.Clear();
        foreach (ClassData found in GetAllClassDatas()) _wishes.Add(CreateInstance<Wish>(found)!);
        Sort();
    }

    public void Vote(Wish wish)
    {
        wish.Votes++;
        Sort();
        Gateway.Link.Send(Route, new Vote { Wish = wish.Title, Votes = wish.Votes }.ToByteArray());
    }

    /// <summary>
    /// Comparing b with a puts high counts first: 8, 5, 3.
    /// </summary>
    private void Sort() => _wishes.Sort((a, b) => b.Votes.CompareTo(a.Votes));
}
