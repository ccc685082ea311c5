namespace Quenvar.Tests;

/// <summary>Measures how loud music and effects are against each other.</summary>
sealed class MixBalanceMeter : SoundMixer
{
    readonly Dictionary<SoundClip, (double Time, float Rate)> _last = [];

    public LoudnessMeter Music { get; } = new(SampleRate, 1);
    public LoudnessMeter Effects { get; } = new(SampleRate, 1);

    /// <summary>Of either channel; from 1 on it clips.</summary>
    public float Peak { get; private set; }

    /// <summary>Clips that were started twice within a quarter of a second and sounded the same.</summary>
    public HashSet<string> RepeatedClips { get; } = [];

    public override void Start(SoundVoice voice)
    {
        base.Start(voice);
        if (voice.IsLoop) return;
        if (_last.TryGetValue(voice.Clip, out var last) && Clock.RealTime - last.Time < 0.25 && last.Rate == voice.Rate)
            RepeatedClips.Add(voice.Clip.Name);
        _last[voice.Clip] = (Clock.RealTime, voice.Rate);
    }

    protected override void Hear(ReadOnlySpan<float> music, ReadOnlySpan<float> effects)
    {
        for (int i = 0; i < music.Length; i++) Peak = MathF.Max(Peak, MathF.Abs(music[i] + effects[i]));
        for (int i = 0; i < music.Length; i += Channels)
        {
            Music.Hear((music[i] + music[i + 1]) / 2);
            Effects.Hear(effects[i]);
        }
    }
}
