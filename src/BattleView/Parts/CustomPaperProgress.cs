/*
 * Keeps the progress and turns it into two material values that fall as it rises; a progress set
 * before OnStart has found the material is written then.
 */
using Valley.Engine;

namespace Valley.BattleView;

/// <summary>Shows a progress from 0 to 1 through two numbers of the material below.</summary>
public sealed class CustomPaperProgress : Behaviour
{
    private Material? _material;
    private float _progress;

    public float Progress
    {
        get => _progress;
        set
        {
            _progress = value;
            _material?.SetFloat("_ThresholdSmooth_Value_1", MappingProgress(-0.04f, 1.1f, value));
            _material?.SetFloat("_RGBA_Mul_Fade_1", MappingProgress(1.04f, 2, value));
        }
    }

    protected override void OnStart()
    {
        _material = Node.GetAll<Renderer>(includeInactive: true).FirstOrDefault()?.Material;
        Progress = _progress;
    }

    /// <summary>
    /// With a below b it runs from b at 0 down to a at 1: -0.04 and 1.1 give 0.53 at 0.5.
    /// </summary>
    private static float MappingProgress(float a, float b, float progress) => b - MathF.Abs(b - a) * progress;
}
