using Valley.Foundation;

namespace Valley.Battle;

/// <summary>The skill that a pet lends to its hero. It grows with the pet's level, once, when it is made.</summary>
public abstract class BasePetSkillCtrl : BaseSkillCtrl
{
    protected BasePetSkillCtrl(BaseEntity entity, Skillinfo skillInfoData) : base(entity, skillInfoData)
    {
        Owner = (HeroEntity)entity;
        PetAvatar pet = Owner.PetAvatar ?? throw new InvalidOperationException($"Pet skill {Id} belongs to a hero without a pet");
        PetData = pet.PetData;
        PetLevel = pet.PetLevel;
        SkillGrow();
    }

    public int PetLevel { get; }
    public HeroEntity Owner { get; }
    public Pet PetData { get; }

    /// <summary>
    /// What else grows: most often the level of the skill's buffs. It runs while the skill is being built and may use no
    /// field that a constructor body of the skill sets.
    /// </summary>
    protected abstract void SkillGrow2();

    /// <summary>Buffs that the pet's row names take the pet's level.</summary>
    protected void GrowBuffs(bool bothColumns)
    {
        foreach (Buffinfo row in BuffDataList)
            if (row.Id == PetData.buffGrow1 || (bothColumns && row.Id == PetData.buffGrow2))
                row.BuffLevel = PetLevel;
    }

    /// <summary>So many thousandths more for each level above the first.</summary>
    protected int Grow(int value, int perLevel) => Ratio.Of(value, (PetLevel - 1) * perLevel + 1000);

    private void SkillGrow()
    {
        SkillDamageAdd = Grow(SkillDamageAdd, PetData.SkillMultiple);
        SkillDamageRatio = Grow(SkillDamageRatio, PetData.SkillMultipleGrow);
        SkillGrow2();
    }
}
