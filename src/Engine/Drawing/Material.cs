using System.Numerics;

namespace Valley.Engine;

/// <summary>A shader by its name and the values that it gets, by property name ("_Color", "_Angle").</summary>
public class Material(string shader) : EngineObject
{
    /// <summary>How far the main pattern has been moved, in patterns.</summary>
    public const string TextureOffset = "_MainTex";

    /// <summary>The rectangle of the world, from corner to corner, outside of which nothing is to be seen.</summary>
    public const string Area = "_Area";

    /// <summary>Where the player's hero stands, for all that makes room for him.</summary>
    public const string PlayerPos = "_PlayerPos";

    private readonly Dictionary<string, Vector4> _values = [];
    private readonly Dictionary<string, Texture?> _textures = [];

    public string Shader { get; } = shader;

    /// <summary>What all shaders get, whatever they draw.</summary>
    public static Dictionary<string, Vector4> Common { get; } = [];

    public IReadOnlyDictionary<string, Vector4> Values => _values;
    public IReadOnlyDictionary<string, Texture?> Textures => _textures;

    public float GetFloat(string property) => GetVector(property).X;
    public void SetFloat(string property, float value) => SetVector(property, new Vector4(value, 0, 0, 0));

    public Vector4 GetVector(string property) => _values.GetValueOrDefault(property);
    public void SetVector(string property, Vector4 value) => _values[property] = value;

    public Color GetColor(string property)
    {
        Vector4 value = GetVector(property);
        return new Color(value.X, value.Y, value.Z, value.W);
    }

    public void SetColor(string property, Color value) =>
        SetVector(property, new Vector4(value.R, value.G, value.B, value.A));

    public void SetTexture(string property, Texture? value) => _textures[property] = value;

    public Material Copy()
    {
        Material copy = new(Shader) { Name = Name };
        foreach ((string property, Vector4 value) in _values) copy._values[property] = value;
        foreach ((string property, Texture? value) in _textures) copy._textures[property] = value;
        return copy;
    }
}
