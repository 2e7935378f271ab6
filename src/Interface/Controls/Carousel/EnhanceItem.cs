using System.Numerics;
using Valley.Engine;

namespace Valley.Interface;

/// <summary>A cell of a carousel. A button on the same node brings it to the middle.</summary>
public class EnhanceItem : InterfaceBehaviour
{
    public IComponentOnSelect onSelect { get; } = new();
    public IComponentOnSelect notSelect { get; } = new();

    /// <summary>The place in the list.</summary>
    [NotSaved]
    public int CurveOffSetIndex { get; set; }

    /// <summary>The place from left to right.</summary>
    [NotSaved]
    public int RealIndex { get; set; }

    /// <summary>What the item adds to the value of the carousel.</summary>
    [NotSaved]
    public float CenterOffSet { get; set; }

    [NotSaved]
    internal EnhanceScrollView? Owner { get; set; }

    public virtual void OnClickEnhanceItem() => Owner?.SetHorizontalTargetItemIndex(this, true);

    public virtual void SetItemDepth(float depthCurveValue, int depthFactor, float itemCount)
    {
        int place = Math.Min((int)(depthCurveValue * itemCount), Node.Parent!.Children.Count - 1);
        if (Node.SiblingIndex != place) Node.SiblingIndex = place;
    }

    public virtual void SetSelectState(bool isCenter) => (isCenter ? onSelect : notSelect).Invoke();

    public void UpdateScrollViewItems(float x, float z, float depth, int depthFactor, float itemCount, float y, float scale)
    {
        Node.LocalPosition = new Vector3(x, y, z);
        SetItemDepth(depth, depthFactor, itemCount);
        Node.LocalScale = new Vector3(scale, scale, 1);
    }

    protected override void OnCreated() => Get<IButton>()?.onClick.AddListener(OnClickEnhanceItem);
}
