namespace Valley.Battle;

/// <summary>The kinds of areas; the number is the tag of the class.</summary>
public enum EAreaType
{
    ENone = 0,
    EBorn = 2,
    EGrass = 3,
    EMachine = 4,
    EPortal = 5,
    EProp1 = 7,
    EPaper = 8,
    EPitFall1 = 21,
    EPitFall2 = 22,
    EPitFall3 = 23,
    EPitFall4 = 24,
    EPitFall5 = 25,
    EGuardBorn = 40,
    EWildBorn = 41,
    EScarecrowBorn = 42,
    EAirWall = 43,
}
