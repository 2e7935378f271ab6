using System.Numerics;
using Raylib_cs;

namespace Valley.Desktop;

/// <summary>A shader with its uniforms. Values go to the program that was used last.</summary>
internal sealed unsafe class ShaderProgram : IDisposable
{
    private const string Version = "#version 330\n";

    private readonly Shader _shader;

    public ShaderProgram(string vertex, string fragment)
    {
        _shader = Raylib.LoadShaderFromMemory(Version + vertex, Version + fragment);
        // The library quietly hands out its own shader when one does not compile.
        if (_shader.Id == Rlgl.GetShaderIdDefault()) throw new InvalidOperationException("A shader does not compile on this graphics card.");
    }

    public int Find(string uniform) => Raylib.GetShaderLocation(_shader, uniform);

    public void Use() => Rlgl.EnableShader(_shader.Id);

    public static void Set(int place, int value) => Rlgl.SetUniform(place, &value, (int)ShaderUniformDataType.Int, 1);

    public static void Set(int place, float value) => Rlgl.SetUniform(place, &value, (int)ShaderUniformDataType.Float, 1);

    public static void Set(int place, Vector2 value) => Rlgl.SetUniform(place, &value, (int)ShaderUniformDataType.Vec2, 1);

    public static void Set(int place, Vector3 value) => Rlgl.SetUniform(place, &value, (int)ShaderUniformDataType.Vec3, 1);

    public static void Set(int place, Vector4 value) => Rlgl.SetUniform(place, &value, (int)ShaderUniformDataType.Vec4, 1);

    /// <summary>The shader reads each matrix as four rows: a point is x · row 0 + y · row 1 + z · row 2 + row 3.</summary>
    public static void Set(int place, ReadOnlySpan<Matrix4x4> values)
    {
        fixed (Matrix4x4* first = values) Rlgl.SetUniform(place, first, (int)ShaderUniformDataType.Vec4, values.Length * 4);
    }

    public void Dispose() => Raylib.UnloadShader(_shader);
}
