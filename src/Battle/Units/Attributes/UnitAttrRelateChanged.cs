namespace Valley.Battle;

/// <summary>Keeps an attribute equal to base + addition.</summary>
public sealed class UnitAttrRelateChanged(UnitAttr attr, EAttrType baseType, EAttrType addType, EAttrType targetType) : IRelateChanged
{
    public void Handler() =>
        attr.SetValue(targetType, attr.GetValue(baseType) + attr.GetValue(addType));

    public void Reset()
    {
    }
}
