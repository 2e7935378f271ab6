using Valley.Engine;
using Valley.Foundation;

namespace Valley.Client;

/// <summary>
/// The cards of one kind of choice. Only the picked one stays until the battle has heard of it: over a slow line a second
/// press would take a card of the next choice, unread.
/// </summary>
internal sealed class OfferList
{
    /// <summary>Seconds. What the battle hasn't heard of by then is lost, and can be picked again.</summary>
    private const float LongestAnswer = 2;

    private const int Choose = 90400128, ChooseOfMany = 2536, Improve = 2539, ImproveOfMany = 2540;

    private readonly Node _holder;
    private readonly Text _title;
    private readonly Action<int> _onPick;
    private double? _pickedAt;

    /// <param name="onPick">Gets the number of the card.</param>
    public OfferList(Node holder, Action<int> onPick)
    {
        (_holder, _title, _onPick) = (holder, holder.Need<Text>("title"), onPick);
        Options = holder.GetAll<SkillOption>(includeInactive: true);
        for (int i = 0; i < Options.Count; i++)
        {
            int index = i;
            Options[i].btn.onUpClick.AddListener(() => Pick(index));
        }
        IsShowing = false;
    }

    public List<SkillOption> Options { get; }

    public bool IsShowing
    {
        get => _holder.Active;
        set
        {
            _pickedAt = null;
            foreach (SkillOption option in Options) option.Node.Active = true;
            _holder.Active = value;
        }
    }

    /// <param name="more">How many choices follow this one: whoever doesn't know of them reads too long.</param>
    /// <param name="skill">The name of the skill that all cards improve: by itself a card doesn't say whose bees it means.</param>
    public void Show(int more, string? skill)
    {
        IsShowing = true;
        if (skill is not null) _title.text = AnalysisInTranslate.GetTableInTranslate2(more > 0 ? ImproveOfMany : Improve, [skill, more.ToString()]);
        else if (more > 0) _title.text = AnalysisInTranslate.GetTableInTranslate2(ChooseOfMany, [more.ToString()]);
        else AnalysisInTranslate.SetText(_title, Choose);
    }

    /// <param name="share">Of the time to choose, from 1 to 0.</param>
    public void ShowTimeLeft(float share)
    {
        if (!IsShowing) return;
        if (_pickedAt is { } moment && Clock.Time - moment > LongestAnswer) IsShowing = true;
        foreach (SkillOption option in Options) option.skillMask.Fill = share;
    }

    private void Pick(int card)
    {
        if (_pickedAt is not null) return;
        _pickedAt = Clock.Time;
        for (int i = 0; i < Options.Count; i++) Options[i].Node.Active = i == card;
        _onPick(card);
    }
}
