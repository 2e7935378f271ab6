using Valley.Foundation;

namespace Valley.Battle;

/// <summary>
/// The attributes of one unit. Every read and write passes the unit's hook signals, where skills and buffs may rewrite
/// the value; writes are bounded, derived attributes follow their parts, and a level brings new base values.
/// </summary>
public sealed partial class UnitAttr : ChangedContainer
{
    /// <summary>The lowest three bits of hit points are always clear.</summary>
    public const int HpMask = -8;

    /// <summary>Below this an attack would take for ever, or never end.</summary>
    private const int AtkSpeedMin = 100;

    private static readonly EAttrType[] _allKeys = Enum.GetValues<EAttrType>();

    /// <summary>The place of each key in the lists, plus 1. It is the same for every unit.</summary>
    private static readonly byte[] _places = new byte[(int)_allKeys[^1] + 1];

    public UnitAttr(BaseEntity master)
    {
        Master = master;
        foreach (EAttrType key in _allKeys) AddWithParts(key);
        OnValueChanged += OnSelfValueChange;
    }

    public BaseEntity Master { get; }

    public static bool IsDefined(int key) => key >= 0 && key < _places.Length && _places[key] > 0;

    public int GetValue(EAttrType key) => GetValue((int)key);

    public void SetValue(EAttrType key, int value) => SetValue((int)key, value);

    /// <summary>What is stored, without the hooks: for digests and dumps, which must change nothing.</summary>
    public int GetStored(EAttrType key) => base.GetValue((int)key);

    public override int GetValue(int key)
    {
        PreAttr record = CObjectPool<PreAttr>.instance.GetObject();
        record.AttrType = (EAttrType)key;
        record.Value = base.GetValue(key);
        Master.SignalSet.OnPreGetAttrSignal.Dispatch(record);
        int value = record.Value;
        CObjectPool<PreAttr>.instance.SaveObject(record);
        return value;
    }

    public override void SetValue(int key, int value)
    {
        PreAttr record = CObjectPool<PreAttr>.instance.GetObject();
        record.AttrType = (EAttrType)key;
        record.Value = value;
        Master.SignalSet.OnPreSetAttrSignal.Dispatch(record);
        base.SetValue(key, Bound((EAttrType)key, record.Value));
        CObjectPool<PreAttr>.instance.SaveObject(record);
    }

    public override int GetTime() => FrameSyncSys.time;

    protected override int IndexOf(int key)
    {
        int index = IsDefined(key) ? _places[key] - 1 : -1;
        return index < GetAllKey().Count ? index : -1;
    }

    private int Bound(EAttrType key, int value)
    {
        MobaBattleData limits = MobaGameSys.instance.BattleData;
        return key switch
        {
            EAttrType.Hp => CMath.Max(CMath.Min(value, GetValue(EAttrType.HpLimit)), 0) & HpMask,
            EAttrType.HpLimit => value & HpMask,
            EAttrType.AtkPhysic => CMath.Max(value, limits.ATK_MIN_LIMIT),
            EAttrType.DefPhysic or EAttrType.DefMagic => CMath.Max(
                CMath.Min(value, limits.PHYSIC_MAGIC_DEFFENSE_MAX_LIMIT), limits.PHYSIC_MAGIC_DEFFENSE_MIN_LIMIT),
            EAttrType.MoveSpeed => CMath.Max(CMath.Min(value, limits.MOVE_SPEED_MAX_LIMIT), limits.MOVE_SPEED_MIN_LIMIT),
            EAttrType.AtkSpeed => CMath.Max(CMath.Min(value, limits.ATKSPEED_MAX_LIMIT), AtkSpeedMin),
            _ => value,
        };
    }

    private void AddWithParts(EAttrType key)
    {
        if (ContainsKey((int)key)) return;

        int first = (int)key * 10;
        bool hasParts = IsKey(first) && IsKey(first + 1);
        AddKey(key, null);
        if (!hasParts) return;

        EAttrType baseType = (EAttrType)first, addType = baseType + 1, ratioType = baseType + 2;
        if (!IsKey(first + 2))
        {
            AddKey(baseType, new UnitAttrRelateChanged(this, baseType, addType, key));
            AddKey(addType, new UnitAttrRelateChanged(this, baseType, addType, key));
            return;
        }

        AddKey(baseType, new UnitAttrRelateChanged2(this, baseType, addType, ratioType, key));
        AddKey(addType, new UnitAttrRelateChanged2(this, baseType, addType, ratioType, key));
        AddKey(ratioType, new UnitAttrRelateChanged2(this, baseType, addType, ratioType, key));
    }

    private void AddKey(EAttrType key, IRelateChanged? relate)
    {
        _places[(int)key] = (byte)(GetAllKey().Count + 1);
        Add((int)key, relate);
    }

    private static bool IsKey(int key) => key > 0 && Array.IndexOf(_allKeys, (EAttrType)key) >= 0;
}
