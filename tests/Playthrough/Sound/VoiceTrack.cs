namespace Quenvar.Playthrough;

/// <summary>One voice on its way through its clip, as the program plays it. Sound devices that measure keep one for each voice that sounds.</summary>
/// <param name="voice">Read anew for every piece.</param>
/// <param name="samples">Samples of the voice's clip; reading them takes long, so devices keep them.</param>
sealed class VoiceTrack(SoundVoice voice, short[] samples)
{
    /// <summary>Samples a second and channels of the mix.</summary>
    public const int SampleRate = 44100, Channels = 2;

    readonly int _clipChannels = voice.Clip.Wave.Channels, _clipRate = voice.Clip.Wave.SampleRate;
    double _position;
    float _volumeShare = voice.FirstShare;

    /// <summary>Adds the next piece of it to a mix of that length. False once it is over.</summary>
    public bool AddTo(Span<float> mix)
    {
        int length = samples.Length / _clipChannels;
        double step = voice.Rate * _clipRate / SampleRate;
        float gain = voice.Gain / short.MaxValue;
        for (int i = 0; i < mix.Length; i += Channels)
        {
            if (voice.IsLoop) _volumeShare = voice.Glide(_volumeShare, 1f / SampleRate);
            bool isOver = voice.IsLoop ? _volumeShare == 0 : _position >= length - 1;
            if (isOver) return false;
            int before = (int)_position, after = (before + 1) % length;
            float part = (float)(_position - before);
            for (int channel = 0; channel < Channels; channel++)
            {
                int side = Math.Min(channel, _clipChannels - 1);
                mix[i + channel] += gain * _volumeShare
                    * float.Lerp(samples[before * _clipChannels + side], samples[after * _clipChannels + side], part);
            }
            _position += step;
            if (voice.IsLoop) _position %= length;
        }
        return true;
    }
}
