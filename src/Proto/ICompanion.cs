namespace CsMsg;

/// <summary>A hero or a pet of a player.</summary>
public interface ICompanion
{
    int Id { get; }

    int Lv { get; set; }

    /// <summary>Fragments towards the next level.</summary>
    int Piece { get; set; }

    /// <summary>The end of the trial; 0 for whoever is there for good.</summary>
    int TimeLimit { get; set; }
}

public sealed partial class roleInfo
{
    public static partial class Types
    {
        public sealed partial class heroInfo : ICompanion
        {
            int ICompanion.Id => HeroId;
        }

        public sealed partial class petInfo : ICompanion
        {
            int ICompanion.Id => PetId;
        }
    }
}
