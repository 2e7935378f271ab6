namespace Valley.Engine;

/// <summary>Changes the mesh of the graphic on its node after each rebuild. Several work in component order.</summary>
public abstract class MeshEffect : InterfaceBehaviour
{
    public abstract void Modify(MeshBuilder mesh);

    protected void SetVerticesDirty() => Get<Graphic>()?.SetVerticesDirty();

    protected internal override void OnEnabled() => SetVerticesDirty();
    protected internal override void OnDisabled() => SetVerticesDirty();
}
