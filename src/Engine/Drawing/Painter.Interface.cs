/*
 * Turns canvases into batches of triangles in screen pixels and hands them to the device. Draw
 * walks a canvas, and its Collector passes the meshes to Add, which moves and fades them into the
 * shared arrays and has them cut where a mask crosses them. MakeRoom calls Flush when a mesh can't
 * join the batch. The last batch stays pending after Draw, so the caller must end with Flush.
 */
using System.Numerics;

namespace Valley.Engine;

/// <summary>
/// Joins the graphics of canvases into as few draw calls as pictures and materials allow. Meshes are only built when
/// they change; each picture moves their corners to the screen and cuts them at the masks.
/// </summary>
public static partial class Painter
{
    private const int MostVertices = ushort.MaxValue;

    private static InterfaceVertex[] _vertices = new InterfaceVertex[4096];
    private static ushort[] _indices = new ushort[8192];
    private static int _vertexCount, _indexCount;
    /// <summary>
    /// Pages of the batch, 0 as long as no mesh in it has needed one.
    /// </summary>
    private static int _picture, _letters;
    private static Material? _material;
    private static Area _part;

    private struct Collector(Canvas canvas) : IGraphicVisitor
    {
        private readonly Matrix4x4 _view = canvas.WorldToPixels;
        private readonly float _pixelsPerUnit = canvas.PixelsPerUnit;

        public readonly bool SeesInvisible => false;

        public readonly void Visit(Graphic graphic, in Surroundings around)
        {
            Matrix4x4 toPixels = graphic.Node.World * _view;
            InterfaceMesh mesh = graphic.Refresh(_pixelsPerUnit, toPixels);
            if (mesh.Indices.Length > 0) Add(mesh, toPixels, around, graphic.HasLetters);
        }
    }

    /// <summary>Adds a canvas to what is being collected. Whoever draws something else in between calls <see cref="Flush"/> first.</summary>
    public static void Draw(Canvas canvas)
    {
        if (!canvas.SortsItself || !canvas.IsShown) return;
        Collector collector = new(canvas);
        CanvasWalk.Visit(canvas, ref collector);
    }

    /// <summary>Draws what has been collected.</summary>
    public static void Flush()
    {
        if (_indexCount > 0)
        {
            InterfaceCalls++;
            Device.DrawInterface(new InterfaceBatch
            {
                Vertices = _vertices.AsSpan(0, _vertexCount),
                Indices = _indices.AsSpan(0, _indexCount),
                Picture = _picture,
                Glyphs = _letters,
                Material = _material,
                Part = _part,
            });
        }
        _vertexCount = _indexCount = _picture = _letters = 0;
        _material = null;
        // Only now, since the batch just drawn may still show retired pages.
        if (_retired.Count > 0) FreePages();
    }

    private static void Add(InterfaceMesh mesh, Matrix4x4 toPixels, in Surroundings around, bool hasLetters)
    {
        Area bounds = Projection.Around(toPixels, mesh.Min, mesh.Max);
        // Tested before MakeRoom, so that a mesh out of sight never splits a batch.
        if (!bounds.Overlaps(around.Clip)) return;
        // Comes before the count and the arrays are read: it may flush, which sets the count to 0,
        // and may replace the arrays.
        MakeRoom(mesh);
        if (hasLetters) SnapToPixels(ref toPixels);
        bool isWhole = around.Clip.Contains(bounds);
        if (!isWhole) MaskCutter.Begin(around.Clip);
        int first = _vertexCount;
        ReadOnlySpan<InterfaceVertex> vertices = mesh.Vertices;
        Span<InterfaceVertex> into = isWhole ? _vertices.AsSpan(first, vertices.Length) : MaskCutter.Corners(vertices.Length);
        // Counted in 256ths, full alpha is exactly 256 and leaves colours as they are. At 0.5 a
        // corner with alpha 200 gets 200 * 128 >> 8 = 100.
        uint alpha = (uint)(around.Alpha * 256);
        for (int i = 0; i < vertices.Length; i++)
        {
            ref readonly InterfaceVertex from = ref vertices[i];
            Vector4 seen = Vector4.Transform(from.Position, toPixels);
            float nearness = 1 / seen.W;
            into[i] = from;
            into[i].Position = new Vector3(seen.X * nearness, seen.Y * nearness, 0);
            if (alpha != 256) into[i].Color = from.Color & 0xFFFFFF | (from.Color >> 24) * alpha >> 8 << 24;
        }
        if (isWhole) AddWhole(mesh.Indices, first, vertices.Length);
        else AddCut(mesh.Indices);
    }

    private static void AddWhole(ReadOnlySpan<ushort> indices, int first, int vertexCount)
    {
        Span<ushort> into = _indices.AsSpan(_indexCount, indices.Length);
        // A mesh counts its corners from 0, the batch from its own start: with 100 corners before
        // it, 2 becomes 102.
        for (int i = 0; i < indices.Length; i++) into[i] = (ushort)(indices[i] + first);
        _vertexCount += vertexCount;
        _indexCount += indices.Length;
    }

    private static void AddCut(ReadOnlySpan<ushort> indices)
    {
        for (int i = 0; i < indices.Length; i += 3)
        {
            ReadOnlySpan<InterfaceVertex> polygon = MaskCutter.Cut(indices[i], indices[i + 1], indices[i + 2]);
            // A fan around the first corner: five corners give the triangles 0 1 2, 0 2 3 and 0 3
            // 4. An empty polygon adds nothing.
            for (int corner = 2; corner < polygon.Length; corner++)
            {
                _indices[_indexCount++] = (ushort)_vertexCount;
                _indices[_indexCount++] = (ushort)(_vertexCount + corner - 1);
                _indices[_indexCount++] = (ushort)(_vertexCount + corner);
            }
            polygon.CopyTo(_vertices.AsSpan(_vertexCount));
            _vertexCount += polygon.Length;
        }
    }

    /// <summary>Starts another draw call if the mesh cannot go with what has been collected.</summary>
    private static void MakeRoom(InterfaceMesh mesh)
    {
        // A triangle that is cut at all four sides has seven corners.
        int vertices = Math.Max(mesh.Vertices.Length, mesh.Indices.Length / 3 * MaskCutter.MostCorners);
        // Seven corners make five triangles, so three indices can become 15.
        int indices = mesh.Indices.Length * (MaskCutter.MostCorners - 2);
        // Page 0 means that a mesh needs none, so a picture and a text without pictures can share
        // a batch.
        bool isOther = IsOther(mesh.Picture, _picture) || IsOther(mesh.Letters, _letters);
        // A mesh with a material is drawn alone: it closes the batch before it, and the next mesh
        // closes its own.
        if (isOther || mesh.Material is not null || _material is not null || _vertexCount + vertices > MostVertices) Flush();
        (_material, _part) = (mesh.Material, mesh.Part);
        if (mesh.Picture != 0) _picture = mesh.Picture;
        if (mesh.Letters != 0) _letters = mesh.Letters;
        Grow(ref _vertices, _vertexCount + vertices);
        Grow(ref _indices, _indexCount + indices);

        static bool IsOther(int page, int collected) => page != 0 && collected != 0 && page != collected;
    }

    private static void Grow<T>(ref T[] array, int length)
    {
        if (array.Length < length) Array.Resize(ref array, Math.Max(length, array.Length * 2));
    }

    /// <summary>Letters were drawn for whole pixels: an upright text is moved onto them.</summary>
    private static void SnapToPixels(ref Matrix4x4 m)
    {
        float nothing = MathF.Abs(m.M11) * 1e-5f;
        // M12 and M21 show a turn, M14 and M24 perspective; either way the letters no longer line
        // up with the pixels.
        bool isTurned = MathF.Abs(m.M12) > nothing || MathF.Abs(m.M21) > nothing || MathF.Abs(m.M14) > nothing || MathF.Abs(m.M24) > nothing;
        if (isTurned) return;
        // The place on the screen is M41 / M44, so that is what gets rounded: 20.6 with an M44 of
        // 2 lies at 10.3, goes to 10 and is stored as 20.
        m.M41 = MathF.Round(m.M41 / m.M44) * m.M44;
        m.M42 = MathF.Round(m.M42 / m.M44) * m.M44;
    }
}
