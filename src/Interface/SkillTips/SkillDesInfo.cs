using System.Numerics;
using Valley.Engine;

namespace Valley.Interface;

/// <summary>What a skill tip is asked to tell, and where it stands.</summary>
public sealed class SkillDesInfo
{
    /// <summary>-1 for none; for a buff how often it lies on the unit, for a pet's skill the pet's level.</summary>
    public int level = -1;

    /// <summary>A row of the table that the type names.</summary>
    public int skillID;

    /// <summary>Buffs whose names and descriptions are told too.</summary>
    public int[]? reinforceID;

    public Node? target;
    public Vector2 offset;
    public SkillDesPivot pivotType;
    public ESkillType type;

    /// <summary>The table that the tip reads. The battle has an enumeration of the same name for its classes of skills.</summary>
    public enum ESkillType
    {
        Skill = 0,
        Buff = 1,
        Reinforece = 2,
    }
}
