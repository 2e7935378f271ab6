using Valley.Foundation;

namespace Valley.Battle;

/// <summary>Registers a skill class under the `SkillType` of its table rows.</summary>
[AttributeUsage(AttributeTargets.Class, Inherited = false)]
public sealed class SkillAttribute : ManagerAtrribute
{
    public SkillAttribute(int tag) : base(tag) { }
    public SkillAttribute(string tag) : base(tag) { }
}
