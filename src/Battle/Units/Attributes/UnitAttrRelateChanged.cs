namespace Valley.Battle;

/// <summary>Keeps an attribute equal to base + addition.</summary>
public sealed class UnitAttrRelateChanged(UnitAttr attr, EAttrType baseType, EAttrType addType, EAttrType targetType) : IRelateChanged
{
    private UnitAttr? _cAttr = attr;

    public void Handler() =>
        _cAttr?.SetValue(targetType, _cAttr.GetValue(baseType) + _cAttr.GetValue(addType));

    public void Reset()
    {
    }

    public void Clear() => _cAttr = null;
}
