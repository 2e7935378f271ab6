using Valley.Foundation;

namespace Valley.Battle;

/// <summary>One read or write of an attribute on its way; listeners may rewrite the value.</summary>
public sealed class PreAttr : IPoolable
{
    public EAttrType AttrType { get; set; }

    public int Value { get; set; }

    public void Reset()
    {
        AttrType = EAttrType.ENone;
        Value = 0;
    }
}
