using System.Numerics;
using Valley.Engine;

namespace Valley.Interface;

/// <summary>Answers each touch where it happens, whatever lies below: a ring that opens, and a trail of light on its way.</summary>
public sealed class TouchEffect : InterfaceBehaviour
{
    private const float RingSeconds = 0.32f, SparkSeconds = 0.18f;

    /// <summary>Units between two sparks: a finger that rests leaves none.</summary>
    private const float Step = 9;

    private Lights _rings = null!, _sparks = null!;
    private Vector2 _lastSpark;

    /// <summary>One for each touch. They take turns: as many as there are touches in a moment.</summary>
    public Image[] once { get; set; } = [];

    /// <summary>One after another while a touch moves.</summary>
    public Image[] continuous { get; set; } = [];

    protected override void OnStart()
    {
        _rings = new Lights(once, RingSeconds, 0.25f, 1);
        _sparks = new Lights(continuous, SparkSeconds, 1, 0.2f);
    }

    /// <summary>In real time: one also touches what stands still.</summary>
    protected override void OnUpdate()
    {
        for (int i = 0; i < Input.Touches.Count; i++)
            if (Input.Touches[i] is { Id: < ButtonKey.FirstTouch } touch && Rect.TryScreenToLocal(touch.Position, null, out Vector2 place))
                Follow(touch.Phase, place);
        _rings.Age(Clock.RealDelta);
        _sparks.Age(Clock.RealDelta);
    }

    private void Follow(TouchPhase phase, Vector2 place)
    {
        if (phase == TouchPhase.Began) _rings.Emit(place);
        else if (Vector2.Distance(place, _lastSpark) >= Step) _sparks.Emit(place);
        else return;
        _lastSpark = place;
    }

    /// <summary>Pictures that appear somewhere, change their size and fade.</summary>
    private sealed class Lights
    {
        private readonly Image[] _images;
        private readonly float[] _ages, _strengths;
        private readonly float _seconds, _firstScale, _lastScale;
        private int _last;

        public Lights(Image[] images, float seconds, float firstScale, float lastScale)
        {
            (_images, _seconds, _firstScale, _lastScale) = (images, seconds, firstScale, lastScale);
            _strengths = [.. images.Select(image => image.Color.A)];
            _ages = new float[images.Length];
            Array.Fill(_ages, seconds);
            foreach (Image image in images) image.Node.Active = false;
        }

        public void Emit(Vector2 place)
        {
            if (_images.Length == 0) return;
            _last = (_last + 1) % _images.Length;
            _ages[_last] = 0;
            _images[_last].Node.LocalPosition = new Vector3(place, 0);
            _images[_last].Node.Active = true;
        }

        public void Age(float seconds)
        {
            for (int i = 0; i < _images.Length; i++)
                if (_ages[i] < _seconds) Show(i, _ages[i] += seconds);
        }

        private void Show(int i, float age)
        {
            Image image = _images[i];
            float left = Math.Max(0, 1 - age / _seconds), scale = float.Lerp(_lastScale, _firstScale, left * left);
            image.Node.LocalScale = new Vector3(scale, scale, 1);
            image.Color = image.Color.WithAlpha(_strengths[i] * left);
            if (left == 0) image.Node.Active = false;
        }
    }
}
