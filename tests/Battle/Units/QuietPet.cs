/*
 * Fills the place of a pet's model with methods that do nothing, so tests can give a hero a pet
 * and watch only the rules.
 */
using Valley.Battle;

namespace Valley.Tests.Battle;

/// <summary>The model of a pet that nobody looks at.</summary>
internal sealed class QuietPet : IPetView
{
    public void SetMaster(PetAvatar pet, HeroEntity hero)
    {
    }

    public void SetSpeed(int speed)
    {
    }

    public void SetPos(SVector3 pos, SVector3 forward)
    {
    }

    public void SetAnimation(string state)
    {
    }

    public void StandStill(int time)
    {
    }

    public void SetVisible(bool shown, bool inGrass)
    {
    }

    public void Clear()
    {
    }
}
