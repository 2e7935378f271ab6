namespace Valley.Battle;

/// <summary>The view that a unit talks to; the picture reaches its own part through <see cref="Inner"/>.</summary>
public sealed class GuardedView(IEntityView view) : IEntityView
{
    public IEntityView Inner => view;

    public void BindEntity(BaseEntity unit)
    {
        try
        {
            view.BindEntity(unit);
        }
        catch (Exception fault)
        {
            Stage.Report(fault, "View.BindEntity");
        }
    }

    public void SetPosition(SVector3 pos)
    {
        try
        {
            view.SetPosition(pos);
        }
        catch (Exception fault)
        {
            Stage.Report(fault, "View.SetPosition");
        }
    }

    public void SetForward(SVector3 forward, bool immediately)
    {
        try
        {
            view.SetForward(forward, immediately);
        }
        catch (Exception fault)
        {
            Stage.Report(fault, "View.SetForward");
        }
    }

    public void BeginMove(bool isNormalMove, int speed)
    {
        try
        {
            view.BeginMove(isNormalMove, speed);
        }
        catch (Exception fault)
        {
            Stage.Report(fault, "View.BeginMove");
        }
    }

    public void SetTargetPosition(SVector3 target, int time)
    {
        try
        {
            view.SetTargetPosition(target, time);
        }
        catch (Exception fault)
        {
            Stage.Report(fault, "View.SetTargetPosition");
        }
    }

    public void EndMove(bool isNormalMove, SVector3 endPos)
    {
        try
        {
            view.EndMove(isNormalMove, endPos);
        }
        catch (Exception fault)
        {
            Stage.Report(fault, "View.EndMove");
        }
    }

    public void SetAnimation(string state)
    {
        try
        {
            view.SetAnimation(state);
        }
        catch (Exception fault)
        {
            Stage.Report(fault, "View.SetAnimation");
        }
    }

    public void SetParameters(string name, int thousandths)
    {
        try
        {
            view.SetParameters(name, thousandths);
        }
        catch (Exception fault)
        {
            Stage.Report(fault, "View.SetParameters");
        }
    }

    public void SetVisible(bool shown, bool inGrass)
    {
        try
        {
            view.SetVisible(shown, inGrass);
        }
        catch (Exception fault)
        {
            Stage.Report(fault, "View.SetVisible");
        }
    }

    public void SetAtkRange(int radius, bool shown)
    {
        try
        {
            view.SetAtkRange(radius, shown);
        }
        catch (Exception fault)
        {
            Stage.Report(fault, "View.SetAtkRange");
        }
    }

    public void Update()
    {
        try
        {
            view.Update();
        }
        catch (Exception fault)
        {
            Stage.Report(fault, "View.Update");
        }
    }

    public void Clear()
    {
        try
        {
            view.Clear();
        }
        catch (Exception fault)
        {
            Stage.Report(fault, "View.Clear");
        }
    }
}
