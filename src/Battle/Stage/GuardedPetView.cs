namespace Valley.Battle;

internal sealed class GuardedPetView(IPetView view) : IPetView
{
    public void SetMaster(PetAvatar pet, HeroEntity hero)
    {
        try
        {
            view.SetMaster(pet, hero);
        }
        catch (Exception fault)
        {
            Stage.Report(fault, "PetView.SetMaster");
        }
    }

    public void SetSpeed(int speed)
    {
        try
        {
            view.SetSpeed(speed);
        }
        catch (Exception fault)
        {
            Stage.Report(fault, "PetView.SetSpeed");
        }
    }

    public void SetPos(SVector3 pos, SVector3 forward)
    {
        try
        {
            view.SetPos(pos, forward);
        }
        catch (Exception fault)
        {
            Stage.Report(fault, "PetView.SetPos");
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
            Stage.Report(fault, "PetView.SetAnimation");
        }
    }

    public void StandStill(int time)
    {
        try
        {
            view.StandStill(time);
        }
        catch (Exception fault)
        {
            Stage.Report(fault, "PetView.StandStill");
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
            Stage.Report(fault, "PetView.SetVisible");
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
            Stage.Report(fault, "PetView.Clear");
        }
    }
}
