using Valley.Engine;

namespace Valley.Client;

/// <summary>The cards of one kind of choice.</summary>
internal sealed class OfferList
{
    private readonly Node _holder;

    /// <param name="onPick">Gets the number of the card.</param>
    public OfferList(Node holder, Action<int> onPick)
    {
        _holder = holder;
        Options = holder.GetAll<SkillOption>(includeInactive: true);
        for (int i = 0; i < Options.Count; i++)
        {
            int index = i;
            Options[i].btn.onUpClick.AddListener(() => onPick(index));
        }
        IsShowing = false;
    }

    public List<SkillOption> Options { get; }

    public bool IsShowing
    {
        get => _holder.Active;
        set => _holder.Active = value;
    }

    /// <param name="share">Of the time to choose, from 1 to 0.</param>
    public void ShowTimeLeft(float share)
    {
        if (!IsShowing) return;
        foreach (SkillOption option in Options) option.skillMask.Fill = share;
    }
}
