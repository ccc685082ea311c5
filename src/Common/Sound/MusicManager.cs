namespace _Game.Scripts;

/// <summary>Switches all music by the player's setting. Owned by the sound manager.</summary>
public sealed class MusicManager
{
    /// <summary>Named like the mixer's parameter.</summary>
    public const string MusicEnabledKey = "MusicEnabled";

    public void ResolveDependencies()
    {
        PersistManager.Instance.onMusicStateChanged += OnMusicEnabledChanged;
        OnMusicEnabledChanged(PersistManager.Instance.MusicEnabled);
    }

    public void OnMusicEnabledChanged(bool isEnabled) => Audio.Mixer.Set(MusicEnabledKey, isEnabled ? 0 : AudioMixer.SilentDecibels);
}
