/*
 * Mirrors the values of sliders and a text field in labels. Init hooks up the listeners first and
 * then writes the labels once by hand, because the listeners report only later changes. The volume
 * slider also drives a bar through ShowVolume, while the steps slider and the name field write
 * straight to their labels.
 */
using Valley.Engine;

namespace Valley.Interface;

/// <summary>Sliders, switches and fields.</summary>
[GalleryPage(80, "Inputs", "Samples/Gallery/Inputs")]
public sealed class InputsPage(Node transform) : GalleryPage(transform)
{
    [TransformPath("volume")] private readonly Slider _volume = null!;
    [TransformPath("volumeText")] private readonly Text _volumeText = null!;
    [TransformPath("steps")] private readonly Slider _steps = null!;
    [TransformPath("stepsText")] private readonly Text _stepsText = null!;
    [TransformPath("bar")] private readonly Slider _bar = null!;
    [TransformPath("bar/text")] private readonly Text _barText = null!;
    [TransformPath("name")] private readonly InputField _name = null!;
    [TransformPath("typed")] private readonly Text _typed = null!;

    public override void Init()
    {
        base.Init();
        _volume.ValueChanged.AddListener(ShowVolume);
        _steps.ValueChanged.AddListener(value => _stepsText.text = $"{value} / {_steps.Max}");
        _name.Submitted.AddListener(text => _typed.text = $"你好，{text}");
        ShowVolume(_volume.Value);
        _stepsText.text = $"{_steps.Value} / {_steps.Max}";
    }

    private void ShowVolume(float value)
    {
        // The value is taken as a fraction, as P0 multiplies by 100: 0.35 becomes 35 percent here
        // and "35 / 100" on the bar.
        _volumeText.text = $"{value:P0}";
        _bar.Value = value;
        _barText.text = $"{value * 100:0} / 100";
    }
}
