using Valley.Client;
using Valley.Foundation;

namespace Festival;

public sealed class WishManager : ManagerBase<WishManager, WishAttribute>
{
    public const string Route = "festival.wish.vote";

    private readonly List<Wish> wishes = [];

    /// <summary>The most wanted first.</summary>
    public IReadOnlyList<Wish> Wishes => wishes;

    public override void Init()
    {
        wishes.Clear();
        foreach (ClassData found in GetAllClassDatas()) wishes.Add(CreateInstance<Wish>(found)!);
        Sort();
    }

    public void Vote(Wish wish)
    {
        wish.Votes++;
        Sort();
        Gateway.Send(Route, new Vote { Wish = wish.Title, Votes = wish.Votes });
    }

    private void Sort() => wishes.Sort((a, b) => b.Votes.CompareTo(a.Votes));
}
