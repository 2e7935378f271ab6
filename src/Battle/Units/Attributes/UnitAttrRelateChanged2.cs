namespace Valley.Battle;

/// <summary>Keeps an attribute equal to addition + base × (1000 + ratio) / 1000.</summary>
public sealed class UnitAttrRelateChanged2(
    UnitAttr attr, EAttrType baseType, EAttrType addType, EAttrType ratioType, EAttrType targetType) : IRelateChanged
{
    private UnitAttr? m_cAttr = attr;

    public void Handler()
    {
        if (m_cAttr is null) return;

        int value = m_cAttr.GetValue(baseType);
        int ratio = m_cAttr.GetValue(ratioType);
        int add = m_cAttr.GetValue(addType);
        m_cAttr.SetValue(targetType, add + (int)((long)value * (ratio + 1000) / 1000));
    }

    public void Reset()
    {
    }

    public void Clear() => m_cAttr = null;
}
