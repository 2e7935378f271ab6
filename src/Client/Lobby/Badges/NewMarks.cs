using Valley.Foundation;

namespace Valley.Client;

/// <summary>What has come and the player hasn't looked at yet. The device remembers it, and a badge counts it.</summary>
public sealed class NewMarks
{
    private readonly BadgePath _badge;
    private readonly Func<List<int>> _kept;

    /// <param name="kept">Where the player's settings hold it.</param>
    public NewMarks(BadgePath badge, Func<List<int>> kept)
    {
        (_badge, _kept) = (badge, kept);
        // Its count comes with the login, before any window shows it.
        Hub.redPointMgr.RegisterRedPoint(badge);
    }

    public int Count => _kept().Count;

    public bool Has(int id) => _kept().Contains(id);

    public void Add(params IEnumerable<int> ids)
    {
        int[] more = [.. ids.Except(_kept())];
        _kept().AddRange(more);
        Keep(more.Length > 0);
    }

    /// <summary>The player has looked at them.</summary>
    public void MarkSeen(params IEnumerable<int> ids) => Forget(ids.Contains);

    /// <summary>Also for marks that are older than this login: what the player no longer has is not new to him.</summary>
    public void Forget(Func<int, bool> which) => Keep(_kept().RemoveAll(id => which(id)) > 0);

    private void Keep(bool isChanged)
    {
        if (isChanged) GameDataManager.Inst.LocalSetting.Save();
        Hub.redPointMgr.SetRedPointNum(_badge, Count);
    }
}

/// <summary>The new things of heroes or pets: each has marks of his own.</summary>
public sealed class OwnedMarks(Func<int, BadgePath> badgeOf, Func<Dictionary<string, List<int>>> kept)
{
    private readonly Dictionary<int, NewMarks> _marks = [];

    public NewMarks this[int owner] => _marks.TryGetValue(owner, out NewMarks? marks)
        ? marks
        : _marks[owner] = new NewMarks(badgeOf(owner), () => ListOf(owner.ToString()));

    private List<int> ListOf(string owner) => kept().TryGetValue(owner, out List<int>? list) ? list : kept()[owner] = [];
}
