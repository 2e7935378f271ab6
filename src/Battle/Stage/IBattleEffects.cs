namespace Valley.Battle;

public interface IBattleEffects
{
    /// <summary>
    /// Shows an effect for so many milliseconds, or until <see cref="Hide"/> when the time is 0. The answer names the
    /// effect; a negative one says that there is no such resource.
    /// </summary>
    int Show(int resourceId, in EffectPlace place, int time) => 0;

    /// <summary>The effect flies there, after the unit when the place is on one; with speed 0 it is there at once.</summary>
    void Move(int effect, in EffectPlace target, int speed) { }

    /// <summary>The effect fades out within so many milliseconds.</summary>
    void Hide(int effect, int time = 0) { }
}
