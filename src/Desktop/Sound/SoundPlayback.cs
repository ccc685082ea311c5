/*
 * Plays one voice through its own alias of a shared sound, so volume and pitch touch no other
 * voice.
 */
namespace Quenvar.Desktop;

/// <summary>A plain sound, held in memory.</summary>
sealed class SoundPlayback(SoundVoice voice, Sound alias) : Playback(voice)
{
    public override void Start()
    {
        Adjust();
        Raylib.PlaySound(alias);
    }

    public override void Stop() => Raylib.StopSound(alias);

    public override void Adjust()
    {
        Raylib.SetSoundVolume(alias, Volume);
        Raylib.SetSoundPitch(alias, Voice.Rate);
    }

    public override void SetPaused(bool isPaused)
    {
        // A voice that stopped during the pause stays silent.
        if (isPaused) Raylib.PauseSound(alias);
        else if (Voice.IsPlaying) Raylib.ResumeSound(alias);
    }

    /// <summary>
    /// Leaves the shared samples, which the device unloads after its playbacks.
    /// </summary>
    protected override void Unload() => Raylib.UnloadSoundAlias(alias);
}
