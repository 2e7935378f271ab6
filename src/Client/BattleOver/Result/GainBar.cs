using Valley.Engine;

namespace Valley.Client;

/// <summary>A bar that shows what a battle has brought: it fills level after level up to where the player is now.</summary>
internal sealed class GainBar(Slider bar, Text label)
{
    private const float Seconds = 0.5f;

    private Tween? _tween;

    public void Play(GainWalk walk)
    {
        Kill();
        Fill(walk.Start, walk.Gain, new Queue<int>(walk.Levels));
    }

    public void Kill() => _tween?.Kill();

    private void Fill(int start, int gain, Queue<int> levels)
    {
        int length = levels.Dequeue(), now = start;
        bool isLast = levels.Count == 0;
        Show(start, length);
        _tween = Tweens.To(bar, () => now, value => Show(now = value, length), isLast ? start + gain : length, Seconds);
        if (!isLast) _tween.OnComplete(() => Fill(0, start + gain - length, levels));
    }

    private void Show(int points, int length)
    {
        bar.Value = length > 0 ? (float)points / length : 1;
        label.text = $"{points}/{length}";
    }
}
