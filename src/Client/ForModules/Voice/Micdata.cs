namespace Valley.Client;

/// <param name="recordedAudioPath">The WAV file.</param>
/// <param name="time">Whole seconds.</param>
public sealed record Micdata(string recordedAudioPath, int time);
