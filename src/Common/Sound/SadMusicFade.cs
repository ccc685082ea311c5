using PlovikStudio.VariablesReferences;

namespace Quenvar.Common;

/// <summary>
/// Lets all that sounds fall evenly, then a sad source rise, or the other way round.
/// Owned by the sound manager. Its setters work only while it runs, so that they never undo what the settings say.
/// </summary>
sealed class SadMusicFade
{
    const float FadeSeconds = 0.35f;

    /// <summary>Bends the rise of the sad source, so that it, too, is at a hundredth of its volume when the fade is half over.</summary>
    const float LateRiseExponent = 6.64f;

    /// <summary>How all other sounds fall, in decibels, bent to be heard as an even fall.</summary>
    static readonly Curve FallingDecibels = new(new CurveKey(0, 0), new CurveKey(0.5f, -40, -200), new CurveKey(1, AudioMixer.SilentDecibels));

    readonly SoundManager _manager;
    readonly FloatVariable _sadness = new(), _sadVolume = new();
    readonly Component[] _setters;
    Tween _fade;

    public SadMusicFade(SoundManager manager)
    {
        _manager = manager;
        _setters =
        [
            AddFalling(AudioMixer.AmbientLevel), AddFalling(AudioMixer.SoundLevel),
            manager.Object.Add<AudioVolumeSetter>(setter =>
            {
                setter.mixer = Audio.Mixer;
                setter.parameterName = AudioMixer.SadLevel;
                setter.variable = Shared(_sadVolume);
            }),
        ];
        EnableSetters(false);
    }

    /// <summary>Fades from one sadness to another: at 0 all sounds as ever, at 1 only the sad source is heard.</summary>
    public void Run(float from, float to)
    {
        _fade.Kill();
        EnableSetters(true);
        _fade = Tween.To(this, static _ => 0f, static (fade, sadness) => fade.SetSadness(sadness), to, FadeSeconds)
            .From(from).Ease(Ease.Linear).OnComplete(() => Settle(to));
    }

    /// <summary>Ends the fade at this sadness, from 0 to 1.</summary>
    public void Settle(float sadness)
    {
        _fade.Kill();
        EnableSetters(false);
        _manager.SetAmbientVolume(1 - sadness);
        _manager.SetSoundVolume(PersistManager.Instance.SoundsEnabled ? 1 - sadness : 0);
        _manager.SetSadVolume(sadness);
    }

    static FloatReference Shared(FloatVariable variable) => new() { useConstant = false, variable = variable };

    void SetSadness(float sadness)
    {
        _sadness.value = sadness;
        _sadVolume.value = MathF.Pow(sadness, LateRiseExponent);
    }

    AudioParameterSetter AddFalling(string parameter) => _manager.Object.Add<AudioParameterSetter>(setter =>
    {
        setter.mixer = Audio.Mixer;
        setter.parameterName = parameter;
        setter.variable = Shared(_sadness);
        setter.max = new(1);
        setter.curve = FallingDecibels;
    });

    void EnableSetters(bool isRunning)
    {
        foreach (var setter in _setters) setter.Enabled = isRunning;
    }
}
