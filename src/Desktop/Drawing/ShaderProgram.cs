using System.Numerics;
using System.Text;
using Raylib_cs;

namespace Valley.Desktop;

/// <summary>A shader with its uniforms, which take values while it is in use. Those that it has no use for are left out.</summary>
internal sealed unsafe class ShaderProgram : IDisposable
{
    private readonly Shader _shader;
    private readonly Dictionary<string, int> _places = [];

    /// <param name="words">Both files are told them: names, with a value behind a space.</param>
    public ShaderProgram(string vertex, string fragment, params string[] words)
    {
        const int vertexShader = 0x8B31, fragmentShader = 0x8B30;
        _shader.Id = Rlgl.LoadShaderProgram(Compile(vertex, vertexShader, words), Compile(fragment, fragmentShader, words));
        if (_shader.Id == 0) throw new InvalidOperationException($"{vertex} and {fragment} don't fit together on this graphics card.");
    }

    public void Use() => Rlgl.EnableShader(_shader.Id);

    public bool Takes(string uniform) => PlaceOf(uniform) >= 0;

    public void Set(string uniform, int value) => Rlgl.SetUniform(PlaceOf(uniform), &value, (int)ShaderUniformDataType.Int, 1);

    public void Set(string uniform, float value) => Rlgl.SetUniform(PlaceOf(uniform), &value, (int)ShaderUniformDataType.Float, 1);

    public void Set(string uniform, Vector2 value) => Rlgl.SetUniform(PlaceOf(uniform), &value, (int)ShaderUniformDataType.Vec2, 1);

    public void Set(string uniform, Vector3 value) => Rlgl.SetUniform(PlaceOf(uniform), &value, (int)ShaderUniformDataType.Vec3, 1);

    public void Set(string uniform, Vector4 value) => Rlgl.SetUniform(PlaceOf(uniform), &value, (int)ShaderUniformDataType.Vec4, 1);

    public void Set(string uniform, ReadOnlySpan<Vector4> values)
    {
        fixed (Vector4* first = values) Rlgl.SetUniform(PlaceOf(uniform), first, (int)ShaderUniformDataType.Vec4, values.Length);
    }

    /// <summary>The shader reads each matrix as four rows: a point is x · row 0 + y · row 1 + z · row 2 + row 3.</summary>
    public void Set(string uniform, ReadOnlySpan<Matrix4x4> values)
    {
        fixed (Matrix4x4* first = values) Rlgl.SetUniform(PlaceOf(uniform), first, (int)ShaderUniformDataType.Vec4, values.Length * 4);
    }

    public void Dispose() => Raylib.UnloadShader(_shader);

    private int PlaceOf(string uniform)
    {
        if (!_places.TryGetValue(uniform, out int place)) _places[uniform] = place = Raylib.GetShaderLocation(_shader, uniform);
        return place;
    }

    /// <summary>Each alone: of a pair the library would quietly replace the one that does not compile by its own.</summary>
    private static uint Compile(string file, int kind, string[] words)
    {
        fixed (byte* source = Encoding.UTF8.GetBytes(ShaderFiles.Read(file, words) + '\0'))
        {
            uint shader = Rlgl.CompileShader((sbyte*)source, kind);
            return shader != 0 ? shader : throw new InvalidOperationException($"The shader {file} does not compile on this graphics card.");
        }
    }
}
