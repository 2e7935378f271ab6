/*
 * Shows sliders and a text field together with labels that repeat their values. The listeners keep
 * the labels up to date, and Init writes them once by hand, so they are right before anything is
 * moved.
 */
using Valley.Engine;

namespace Valley.Client;

/// <summary>Sliders, switches and fields.</summary>
[GalleryPage(80, "Inputs", "Samples/Gallery/Inputs")]
public sealed class InputsPage(Node transform) : GalleryPage(transform)
{
    [TransformPath("volume")] private readonly Slider volume = null!;
    [TransformPath("volumeText")] private readonly Text volumeText = null!;
    [TransformPath("steps")] private readonly Slider steps = null!;
    [TransformPath("stepsText")] private readonly Text stepsText = null!;
    [TransformPath("bar")] private readonly Slider bar = null!;
    [TransformPath("bar/text")] private readonly Text barText = null!;
    [TransformPath("name")] private readonly InputField name = null!;
    [TransformPath("typed")] private readonly Text typed = null!;

    public override void Init()
    {
        base.Init();
        volume.ValueChanged.AddListener(ShowVolume);
        steps.ValueChanged.AddListener(value => stepsText.text = $"{value} / {steps.Max}");
        name.Submitted.AddListener(text => typed.text = $"你好，{text}");
        ShowVolume(volume.Value);
        stepsText.text = $"{steps.Value} / {steps.Max}";
    }

    private void ShowVolume(float value)
    {
        volumeText.text = $"{value:P0}";
        // The bar gets the raw value, so it needs the same range as the volume slider. The texts
        // take 0 to 1 as the whole: 0.25 reads as 25% and "25 / 100".
        bar.Value = value;
        barText.text = $"{value * 100:0} / 100";
    }
}
