namespace _Game.Scripts;

/// <summary>The wardrobe's music, which takes the place of the scene's while the wardrobe is open. Needs a source of the overlay group.</summary>
public sealed class InventoryMusicHandler(SoundSource audioSource)
{
    const float FadeSeconds = 0.35f;

    /// <summary>Id under which the wardrobe keeps its music from being hurried.</summary>
    const int PitchBlockId = 1;

    Tween _fade;

    public void ResolveDependencies() => audioSource.Clip = SoundManager.Instance.SoundSettings.FindMusic(MusicTypes.Wardrobe);

    public void Play()
    {
        SoundManager.Instance.MusicPitchEffect.activationHandler.RequestActivationBlock(PitchBlockId);
        audioSource.Play();
        FadeScene(1, 0);
    }

    public void Stop()
    {
        SoundManager.Instance.MusicPitchEffect.activationHandler.ReleaseActivationBlock(PitchBlockId);
        FadeScene(0, 1).OnComplete(audioSource.Stop);
    }

    /// <summary>Changes how loud the scene's music is; the wardrobe's has the rest.</summary>
    Tween FadeScene(float from, float to)
    {
        _fade.Kill();
        _fade = Tween.To(audioSource, static _ => 0f, static (source, level) =>
        {
            source.Volume = 1 - level;
            SoundManager.Instance.SetAmbientVolume(level);
        }, to, FadeSeconds).From(from);
        return _fade;
    }
}
