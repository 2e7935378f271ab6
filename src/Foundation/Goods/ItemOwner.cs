namespace Valley.Foundation;

/// <summary>Whose thing an item is. The tables hold these numbers.</summary>
public enum ItemOwner
{
    Nobody = 0,
    Hero = 1,
    Pet = 2,
}
