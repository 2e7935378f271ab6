namespace Valley.Battle;

/// <summary>A square of the tree. Its children are the quarters top left, top right, bottom left and bottom right.</summary>
public sealed class CQuadRegion(SVector3 sCenter, int nWidth, int nHeight)
{
    public const int ChildCount = 4;

    private readonly CQuadRegion?[] _children = new CQuadRegion?[ChildCount];

    public SVector3 sCenter { get; } = sCenter;

    public int nWidth { get; } = nWidth;

    public int nHeight { get; } = nHeight;

    /// <summary>Colliders that fit into no child.</summary>
    public List<CCollider> lstCollider { get; } = [];

    public CQuadRegion? GetChild(int index) => _children[index];

    public CQuadRegion GetOrCreateChild(int index) =>
        _children[index] ??= new(ChildCenter(index), nWidth / 2, nHeight / 2);

    public SVector3 ChildCenter(int index) => new(
        sCenter.x + (index % 2 == 0 ? -nWidth / 4 : nWidth / 4),
        sCenter.y,
        sCenter.z + (index < 2 ? nHeight / 4 : -nHeight / 4));
}
