namespace Valley.Battle;

internal sealed class GuardedCamera(IBattleCamera camera) : IBattleCamera
{
    public void SetForward(SVector3 forward)
    {
        try
        {
            camera.SetForward(forward);
        }
        catch (Exception fault)
        {
            Stage.Report(fault, "Camera.SetForward");
        }
    }

    public void Follow(BaseEntity? unit, SVector3 pos, int moveTime)
    {
        try
        {
            camera.Follow(unit, pos, moveTime);
        }
        catch (Exception fault)
        {
            Stage.Report(fault, "Camera.Follow");
        }
    }

    public void StartRoam()
    {
        try
        {
            camera.StartRoam();
        }
        catch (Exception fault)
        {
            Stage.Report(fault, "Camera.StartRoam");
        }
    }

    public void StopRoam()
    {
        try
        {
            camera.StopRoam();
        }
        catch (Exception fault)
        {
            Stage.Report(fault, "Camera.StopRoam");
        }
    }
}
