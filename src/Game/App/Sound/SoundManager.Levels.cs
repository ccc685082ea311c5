using Quenvar.Engine;

namespace _Game.Scripts;

// Levels of the sound groups, and the fade from everything else to a sad scene and back.
public sealed partial class SoundManager
{
    const float FadeSeconds = 0.35f;

    Tween _fade;

    /// <summary>From 0, silent, to 1, full, like the next two.</summary>
    public void SetSoundVolume(float level) => Audio.Mixer.Set("SoundFx", ToDecibels(level));

    public void SetSadVolume(float level) => Audio.Mixer.Set("SadFx", ToDecibels(level));

    /// <summary>Music and the sounds of the surroundings.</summary>
    public void SetAmbientVolume(float level) => Audio.Mixer.Set("AmbientFx", ToDecibels(level));

    /// <summary>Fades everything else out behind a source of the sad group.</summary>
    public void PlaySadFx(SoundSource sadFx)
    {
        if (IsSoundOn) sadFx.Play();
        FadeSadness(0, 1);
    }

    public void StopSadFx(SoundSource sadFx)
    {
        sadFx.Stop();
        FadeSadness(1, 0);
    }

    void FadeSadness(float from, float to)
    {
        _fade.Kill();
        _fade = Tween.To(this, static _ => 0f, static (manager, sadness) => manager.SetSadness(sadness), to, FadeSeconds).From(from);
    }

    void SetSadness(float sadness)
    {
        SetAmbientVolume(1 - sadness);
        SetSoundVolume(1 - sadness);
        SetSadVolume(sadness);
    }

    /// <summary>A sad scene that is left before its end must not leave the game silent.</summary>
    void EndSadScene()
    {
        _fade.Kill();
        SetAmbientVolume(1);
        SetSadVolume(0);
        SetSoundVolume(IsSoundOn ? 1 : 0);
    }

    static float ToDecibels(float level) => AudioMixer.Silence * (1 - Math.Clamp(level, 0, 1));
}
