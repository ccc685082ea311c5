namespace _Game.Scripts;

/// <summary>The clip of a sound that plays once.</summary>
public sealed record SoundItem(SoundType soundType, SoundClip? sourceClip, float volume = 1);

/// <summary>The clip of a piece of music.</summary>
public sealed record MusicContainer(MusicTypes musicTypes, SoundClip? audioClip);

/// <summary>Which clip is heard when. Each type and key stands here at most once.</summary>
public sealed class SoundSettings
{
    public List<SoundItem> sounds = [];
    public List<MusicContainer> musicContainers = [];
    public List<LoopingSound> loopingSounds = [];

    /// <summary>The clip of this type of music; null, which is silent, if it has none.</summary>
    public SoundClip? FindMusic(MusicTypes type) => musicContainers.Find(music => music.musicTypes == type)?.audioClip;

    /// <summary>The clip of a sound that runs until it is stopped.</summary>
    public sealed record LoopingSound(string soundKey, SoundClip? audioClip);
}
