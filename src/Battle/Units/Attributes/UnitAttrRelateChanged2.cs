namespace Valley.Battle;

/// <summary>Keeps an attribute equal to addition + base × (1000 + ratio) / 1000.</summary>
public sealed class UnitAttrRelateChanged2(
    UnitAttr attr, EAttrType baseType, EAttrType addType, EAttrType ratioType, EAttrType targetType) : IRelateChanged
{
    private UnitAttr? _cAttr = attr;

    public void Handler()
    {
        if (_cAttr is null) return;

        int value = _cAttr.GetValue(baseType);
        int ratio = _cAttr.GetValue(ratioType);
        int add = _cAttr.GetValue(addType);
        _cAttr.SetValue(targetType, add + (int)((long)value * (ratio + 1000) / 1000));
    }

    public void Reset()
    {
    }

    public void Clear() => _cAttr = null;
}
