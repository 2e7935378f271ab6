namespace Valley.Battle;

/// <summary>One kind of the choices that a hero gets at his levels.</summary>
internal abstract class SkillOffer(UnitSkill skills)
{
    /// <summary>How many cards there are to choose from.</summary>
    public const int Choices = 3;

    public abstract UnitSkill.ESelectSkill Kind { get; }

    /// <summary>How long it waits for the player, in ms.</summary>
    public abstract int Time { get; }

    protected UnitSkill Skills => skills;

    public abstract bool ComesAt(int level);

    /// <summary>Shows the cards; false when there are too few to choose from.</summary>
    public abstract bool Open(int level);

    /// <param name="share">Thousandths.</param>
    public abstract void ShowTimeLeft(int share);

    /// <summary>False when there is no such card.</summary>
    public abstract bool Pick(int index);
}
