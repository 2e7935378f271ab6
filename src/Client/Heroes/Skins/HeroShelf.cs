using Valley.Engine;

namespace Valley.Client;

/// <summary>Looks that belong to a hero.</summary>
/// <param name="marks">The kind of the marks on its new things.</param>
public abstract class HeroShelf(Node group, string cell, string marks, Action<SkinShelf> picked) : SkinShelf(group, cell, picked)
{
    protected static ChooseHeroMgr Heroes => Hub.ChooseHeroData;

    protected override NewMarks New(int heroID) => Heroes.New(marks, heroID);
}
