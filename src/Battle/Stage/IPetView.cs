namespace Valley.Battle;

/// <summary>The model of a pet. It walks behind its hero's model by itself and tells the avatar when it starts and stops.</summary>
public interface IPetView
{
    void SetMaster(PetAvatar pet, HeroEntity hero) { }

    void SetSpeed(int speed) { }

    void SetPos(SVector3 pos, SVector3 forward) { }

    void SetAnimation(string state) { }

    /// <summary>The pet stays where it is for so many milliseconds of the picture's time.</summary>
    void StandStill(int time) { }

    void SetVisible(bool shown, bool inGrass) { }

    void Clear() { }
}
