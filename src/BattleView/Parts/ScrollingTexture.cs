using System.Numerics;
using Valley.Engine;

namespace Valley.BattleView;

/// <summary>Lets the pattern of the renderer beside it run, for as long as the game's time does.</summary>
public abstract class ScrollingTexture(Vector2 way) : Behaviour
{
    /// <summary>Patterns a second.</summary>
    public float scrollSpeed { get; set; }

    protected override void OnUpdate() =>
        Get<Renderer>()?.Material.SetVector(Material.TextureOffset, new Vector4(way * (float)(Clock.Time * scrollSpeed), 0, 0));
}

/// <summary>Downwards.</summary>
public sealed class uv_d() : ScrollingTexture(-Vector2.UnitY);

/// <summary>To the left.</summary>
public sealed class uv_l() : ScrollingTexture(-Vector2.UnitX);
