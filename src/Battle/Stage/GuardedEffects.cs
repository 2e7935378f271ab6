namespace Valley.Battle;

internal sealed class GuardedEffects(IBattleEffects effects) : IBattleEffects
{
    public int Show(int resourceId, in EffectPlace place, int time)
    {
        try
        {
            return effects.Show(resourceId, in place, time);
        }
        catch (Exception fault)
        {
            Stage.Report(fault, "Effects.Show");
            return 0;
        }
    }

    public void Move(int effect, in EffectPlace target, int speed)
    {
        try
        {
            effects.Move(effect, in target, speed);
        }
        catch (Exception fault)
        {
            Stage.Report(fault, "Effects.Move");
        }
    }

    public void SetProgress(int effect, int thousandths)
    {
        try
        {
            effects.SetProgress(effect, thousandths);
        }
        catch (Exception fault)
        {
            Stage.Report(fault, "Effects.SetProgress");
        }
    }

    public void Hide(int effect, int time = 0)
    {
        try
        {
            effects.Hide(effect, time);
        }
        catch (Exception fault)
        {
            Stage.Report(fault, "Effects.Hide");
        }
    }
}
