namespace Valley.Battle;

/// <summary>The picture of a unit or pet that nobody watches.</summary>
public sealed class NoView : IEntityView, IPetView
{
    public static readonly NoView Instance = new();

    public void BindEntity(BaseEntity unit)
    {
    }

    public void SetPosition(SVector3 pos)
    {
    }

    public void SetForward(SVector3 forward, bool immediately)
    {
    }

    public void BeginMove(bool isNormalMove, int speed)
    {
    }

    public void SetTargetPosition(SVector3 target, int time)
    {
    }

    public void EndMove(bool isNormalMove, SVector3 endPos)
    {
    }

    public void SetAnimation(string state)
    {
    }

    public void SetParameters(string name, int thousandths)
    {
    }

    public void SetVisible(bool shown, bool inGrass)
    {
    }

    public void SetAtkRange(int radius, bool shown)
    {
    }

    public void Update()
    {
    }

    public void SetMaster(PetAvatar pet, HeroEntity hero)
    {
    }

    public void SetSpeed(int speed)
    {
    }

    public void SetPos(SVector3 pos, SVector3 forward)
    {
    }

    public void StandStill(int time)
    {
    }

    public void Clear()
    {
    }
}
