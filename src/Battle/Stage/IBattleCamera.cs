namespace Valley.Battle;

public interface IBattleCamera
{
    void SetForward(SVector3 forward) { }

    /// <summary>Glides to the unit, or to the place when there is none, within so many milliseconds.</summary>
    void Follow(BaseEntity? unit, SVector3 pos, int moveTime) { }

    void StartRoam() { }

    void StopRoam() { }
}
