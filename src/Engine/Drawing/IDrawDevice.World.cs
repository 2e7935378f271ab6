namespace Valley.Engine;

public partial interface IDrawDevice
{
    int CreateMesh(ReadOnlySpan<WorldVertex> vertices, ReadOnlySpan<ushort> indices);

    void FreeMesh(int mesh);

    /// <summary>Into what <see cref="Begin"/> opened. The depth of earlier pictures counts.</summary>
    void DrawWorld(WorldPicture picture);
}
