namespace Quenvar.Engine;

/// <summary>Levels of the sound groups, set by name in decibels. Only computes gains; the device does the mixing.</summary>
public sealed class AudioMixer
{
    /// <summary>Names of the levels. The music's acts on music and surroundings on top of the ambient one.</summary>
    public const string SoundLevel = "SoundFx", SadLevel = "SadFx", AmbientLevel = "AmbientFx", MusicLevel = "MusicEnabled";

    /// <summary>Name of the music's playback rate.</summary>
    public const string MusicPitch = "MusicPitch";

    /// <summary>Levels of so many decibels and below are silence.</summary>
    public const float SilentDecibels = -80;

    readonly Dictionary<string, float> _values = new()
    {
        [SoundLevel] = 0, [SadLevel] = 0, [AmbientLevel] = 0, [MusicLevel] = 0, [MusicPitch] = 1,
    };

    readonly float[] _gains = new float[Enum.GetValues<SoundGroup>().Length];

    internal AudioMixer() => ComputeGains();

    /// <summary>Sets a level in decibels, or the playback rate for <see cref="MusicPitch"/>. Unknown names are ignored.</summary>
    public void Set(string parameter, float value)
    {
        if (!_values.ContainsKey(parameter) || !float.IsFinite(value)) return;
        _values[parameter] = value;
        ComputeGains();
    }

    /// <summary>The value that was last set for a parameter; 0 for unknown names.</summary>
    public float Get(string parameter) => _values.GetValueOrDefault(parameter);

    /// <summary>The factor on the volume of a group's sounds.</summary>
    public float GainOf(SoundGroup group) => _gains[(int)group];

    /// <summary>The factor on the playback rate of a group's sounds.</summary>
    public float PitchOf(SoundGroup group) => group is SoundGroup.Music or SoundGroup.OverlayMusic ? _values[MusicPitch] : 1;

    public static float ToGain(float decibels) => decibels <= SilentDecibels ? 0 : MathF.Pow(10, decibels / 20);

    void ComputeGains()
    {
        float music = ToGain(_values[MusicLevel]), ambient = ToGain(_values[AmbientLevel]) * music;
        _gains[(int)SoundGroup.Effects] = ToGain(_values[SoundLevel]);
        _gains[(int)SoundGroup.SadEffect] = ToGain(_values[SadLevel]);
        _gains[(int)SoundGroup.Ambient] = ambient;
        _gains[(int)SoundGroup.Music] = ambient;
        _gains[(int)SoundGroup.OverlayMusic] = music;
    }
}
