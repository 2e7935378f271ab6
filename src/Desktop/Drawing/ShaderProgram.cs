using System.Numerics;
using System.Text;
using Raylib_cs;

namespace Valley.Desktop;

/// <summary>A shader with its uniforms. Values go to the program that was used last.</summary>
internal sealed unsafe class ShaderProgram : IDisposable
{
    private readonly Shader _shader;

    /// <param name="words">Both files are told them: names, with a value behind a space.</param>
    public ShaderProgram(string vertex, string fragment, params string[] words)
    {
        const int vertexShader = 0x8B31, fragmentShader = 0x8B30;
        _shader.Id = Rlgl.LoadShaderProgram(Compile(vertex, vertexShader, words), Compile(fragment, fragmentShader, words));
        if (_shader.Id == 0) throw new InvalidOperationException($"{vertex} and {fragment} don't fit together on this graphics card.");
    }

    public int Find(string uniform) => Raylib.GetShaderLocation(_shader, uniform);

    public void Use() => Rlgl.EnableShader(_shader.Id);

    public static void Set(int place, int value) => Rlgl.SetUniform(place, &value, (int)ShaderUniformDataType.Int, 1);

    public static void Set(int place, float value) => Rlgl.SetUniform(place, &value, (int)ShaderUniformDataType.Float, 1);

    public static void Set(int place, Vector2 value) => Rlgl.SetUniform(place, &value, (int)ShaderUniformDataType.Vec2, 1);

    public static void Set(int place, Vector3 value) => Rlgl.SetUniform(place, &value, (int)ShaderUniformDataType.Vec3, 1);

    public static void Set(int place, Vector4 value) => Rlgl.SetUniform(place, &value, (int)ShaderUniformDataType.Vec4, 1);

    public static void Set(int place, ReadOnlySpan<Vector4> values)
    {
        fixed (Vector4* first = values) Rlgl.SetUniform(place, first, (int)ShaderUniformDataType.Vec4, values.Length);
    }

    /// <summary>The shader reads each matrix as four rows: a point is x · row 0 + y · row 1 + z · row 2 + row 3.</summary>
    public static void Set(int place, ReadOnlySpan<Matrix4x4> values)
    {
        fixed (Matrix4x4* first = values) Rlgl.SetUniform(place, first, (int)ShaderUniformDataType.Vec4, values.Length * 4);
    }

    public void Dispose() => Raylib.UnloadShader(_shader);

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
