namespace Valley.Battle;

/// <summary>
/// A part of the map with a rule. Heroes enter and leave it as they move; it has its turn in every logic frame, after
/// the units, whether it is enabled or not.
/// </summary>
public abstract class BaseArea : ILogicFrame
{
    private readonly List<BaseEntity> _entities = [];

    public bool IsEnable { get; private set; }

    /// <summary>The heroes inside, in the order in which they came.</summary>
    public List<BaseEntity> InAreaEntities => _entities;

    public AreaSignalSet SignalSet { get; } = new();

    public EAreaType AreaType { get; private set; }

    public int Id { get; private set; }

    public ECamp Camp { get; private set; }

    /// <summary>The object of the map that shows the area.</summary>
    public UnitModel Trans { get; private set; }

    public SVector3 LogicPos { get; private set; }

    public SVector3 LogicForward { get; private set; }

    /// <summary>The rectangles that make up the area. They never turn.</summary>
    public List<TerrainSpositionInfo> LogicBounds { get; private set; } = [];

    public ElementItemData? ElementItemData { get; private set; }

    /// <summary>The first rectangle is only the anchor of the element.</summary>
    public void Init(UnitModel root, int id, EAreaType type, ECamp camp, SVector3 pos, SVector3 forward,
        List<TerrainSpositionInfo> bounds)
    {
        Trans = root;
        Id = id;
        AreaType = type;
        Camp = camp;
        LogicPos = pos;
        LogicForward = forward;
        LogicBounds = [.. bounds.Skip(1)];
    }

    /// <summary>Reads the row of the area.</summary>
    public virtual void InitData(int dataId)
    {
    }

    public void SetData(ElementItemData itemData) => ElementItemData = itemData;

    public virtual void SetEnable(bool isEnable)
    {
        IsEnable = isEnable;
        SignalSet.OnChangeAreaEnableSignal.Dispatch(isEnable);
    }

    public void UnitEnter(BaseEntity unit)
    {
        if (_entities.Contains(unit)) return;
        _entities.Add(unit);
        SignalSet.OnUnitEnter.Dispatch(this, unit);
        OnUnitEnter(unit);
    }

    public void UnitLeave(BaseEntity unit)
    {
        if (!_entities.Remove(unit)) return;
        OnUnitLeave(unit);
        SignalSet.OnUnitLeave.Dispatch(this, unit);
    }

    public virtual void OnLogicFrame()
    {
    }

    /// <summary>The battle is over. What the game's own areas have goes with it; a published one may have more to put away.</summary>
    public virtual void Clear()
    {
    }

    public virtual bool IsIncludePoint(SVector3 pos, int radius)
    {
        for (int i = 0; i < LogicBounds.Count; i++)
        {
            TerrainSpositionInfo bounds = LogicBounds[i];
            if (CMath.Abs(pos.x - bounds.ScenterPosX) <= bounds.Swidth / 2
                && CMath.Abs(pos.z - bounds.ScenterPosZ) <= bounds.Sheight / 2)
            {
                return true;
            }
        }

        return false;
    }

    protected virtual void OnUnitEnter(BaseEntity unit)
    {
    }

    protected virtual void OnUnitLeave(BaseEntity unit)
    {
    }
}
