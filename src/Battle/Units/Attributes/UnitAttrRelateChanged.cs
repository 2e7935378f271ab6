namespace Valley.Battle;

/// <summary>Keeps an attribute equal to base + addition.</summary>
public sealed class UnitAttrRelateChanged(UnitAttr attr, EAttrType baseType, EAttrType addType, EAttrType targetType) : IRelateChanged
{
    private UnitAttr? m_cAttr = attr;

    public void Handler() =>
        m_cAttr?.SetValue(targetType, m_cAttr.GetValue(baseType) + m_cAttr.GetValue(addType));

    public void Reset()
    {
    }

    public void Clear() => m_cAttr = null;
}
