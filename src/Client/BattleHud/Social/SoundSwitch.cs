/*
 * Ties a toggle, its sliding knob and a volume slider under one name prefix to two callbacks. The
 * player's changes go out through setOn and setVolume; Show puts given values in.
 */
using Valley.Engine;

namespace Valley.Client;

/// <summary>A switch with a knob that slides between its two words, and the volume beside it.</summary>
internal sealed class SoundSwitch
{
    private readonly Toggle _toggle;
    private readonly Slider _knob, _volume;
    private readonly Text _on, _off;

    public SoundSwitch(Node panel, string name, Action<bool> setOn, Action<float> setVolume)
    {
        _toggle = panel.Need<Toggle>(name + "Toggle");
        _volume = panel.Need<Slider>(name + "Slider");
        _knob = _toggle.Need<Slider>("Slider");
        _on = _knob.Need<Text>("onTex");
        _off = _knob.Need<Text>("offTex");
        _toggle.ValueChanged.AddListener(isOn =>
        {
            setOn(isOn);
            _knob.Value = isOn ? 1 : 0;
        });
        _volume.ValueChanged.AddListener(setVolume);
    }

    public void SetWords(string on, string off) => (_on.text, _off.text) = (on, off);

    public void Show(bool isOn, float volume)
    {
        _toggle.IsOn = isOn;
        // Set directly too, so the knob's place doesn't hang on the toggle reporting the change.
        _knob.Value = isOn ? 1 : 0;
        _volume.Value = volume;
    }
}
