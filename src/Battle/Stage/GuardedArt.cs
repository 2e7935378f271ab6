namespace Valley.Battle;

internal sealed class GuardedArt(IBattleArt art) : IBattleArt
{
    public void BeginLoad(MobaGameLoadData data)
    {
        try
        {
            art.BeginLoad(data);
        }
        catch (Exception fault)
        {
            Stage.Report(fault, "Art.BeginLoad");
        }
    }

    public bool IsLoaded
    {
        get
        {
            try
            {
                return art.IsLoaded;
            }
            catch (Exception fault)
            {
                Stage.Report(fault, "Art.IsLoaded");
                return true;
            }
        }
    }

    public string? ReadText(string path)
    {
        try
        {
            return art.ReadText(path);
        }
        catch (Exception fault)
        {
            Stage.Report(fault, "Art.ReadText");
            return null;
        }
    }

    public IEntityView CreateView(EUnitType type, UnitModel model)
    {
        try
        {
            return new GuardedView(art.CreateView(type, model));
        }
        catch (Exception fault)
        {
            Stage.Report(fault, "Art.CreateView");
            return NoView.Instance;
        }
    }

    public IPetView CreatePetView(int petSkinId)
    {
        try
        {
            return new GuardedPetView(art.CreatePetView(petSkinId));
        }
        catch (Exception fault)
        {
            Stage.Report(fault, "Art.CreatePetView");
            return NoView.Instance;
        }
    }
}
