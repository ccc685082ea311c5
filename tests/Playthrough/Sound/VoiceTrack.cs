namespace Quenvar.Playthrough;

/// <summary>One voice on its way through its clip, as the program plays it. Sound devices that measure keep one for each voice that sounds.</summary>
/// <param name="voice">Read anew for every piece.</param>
/// <param name="samples">Of the voice's clip; reading them takes long, so devices keep them.</param>
sealed class VoiceTrack(SoundVoice voice, short[] samples)
{
    /// <summary>Of the mix.</summary>
    public const int Rate = 44100, Channels = 2;

    /// <summary>Loops that are stopped fade this long.</summary>
    const float FadeSeconds = 0.3f;

    readonly int _channels = voice.Clip.Wave.Channels, _rate = voice.Clip.Wave.SampleRate;
    double _at;
    float _level = 1;

    /// <summary>Adds the next piece of it to a mix of that length. False once it is over.</summary>
    public bool AddTo(Span<float> mix)
    {
        int length = samples.Length / _channels;
        double step = voice.Rate * _rate / Rate;
        float gain = voice.Gain / short.MaxValue;
        for (int i = 0; i < mix.Length; i += Channels)
        {
            if (voice.IsLoop && !voice.IsPlaying) _level -= 1 / (FadeSeconds * Rate);
            if (_level <= 0 || (!voice.IsLoop && _at >= length - 1)) return false;
            int before = (int)_at, after = (before + 1) % length;
            float part = (float)(_at - before);
            for (int channel = 0; channel < Channels; channel++)
            {
                int side = Math.Min(channel, _channels - 1);
                mix[i + channel] += gain * _level * float.Lerp(samples[before * _channels + side], samples[after * _channels + side], part);
            }
            _at += step;
            if (voice.IsLoop) _at %= length;
        }
        return true;
    }
}
