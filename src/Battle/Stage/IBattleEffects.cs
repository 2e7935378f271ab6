namespace Valley.Battle;

public interface IBattleEffects
{
    /// <summary>Shows an effect for so many milliseconds, or until <see cref="Hide"/> when the time is 0.</summary>
    int Show(int resourceId, in EffectPlace place, int time);

    void Move(int effect, SVector3 target, int speed);

    void SetProgress(int effect, int thousandths);

    void Hide(int effect);
}
