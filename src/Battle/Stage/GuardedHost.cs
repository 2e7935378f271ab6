namespace Valley.Battle;

internal sealed class GuardedHost(IBattleHost host) : IBattleHost
{
    public int TimeScale
    {
        set
        {
            try
            {
                host.TimeScale = value;
            }
            catch (Exception fault)
            {
                Stage.Report(fault, "Host.TimeScale");
            }
        }
    }

    public DriveComponent? CreateNetDrive()
    {
        try
        {
            return host.CreateNetDrive();
        }
        catch (Exception fault)
        {
            Stage.Report(fault, "Host.CreateNetDrive");
            return null;
        }
    }

    public void BackToHall(bool abnormal)
    {
        try
        {
            host.BackToHall(abnormal);
        }
        catch (Exception fault)
        {
            Stage.Report(fault, "Host.BackToHall");
        }
    }
}
