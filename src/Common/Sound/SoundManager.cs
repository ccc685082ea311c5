namespace _Game.Scripts;

/// <summary>
/// Plays all sounds that features ask for, as far as the player's settings allow,
/// and sets the levels of everything heard. Lives in the managers scene.
/// </summary>
public sealed class SoundManager : Singleton<SoundManager>
{
    static readonly SoundType[] BubbleExplodeSoundTypes = [SoundType.BubblePop1, SoundType.BubblePop2, SoundType.BubblePop3];

    public SoundSettings soundSettings = null!;
    public SoundSource oneShotSource = null!;

    readonly Dictionary<SoundType, SoundItem> _soundsBySoundType = [];
    readonly Dictionary<string, SoundSource> _loops = [];
    readonly HashSet<SoundSource> _mutedLoops = [], _playingLoops = [];

    SadMusicFade _sadFade = null!;

    public SoundSettings SoundSettings => soundSettings;
    public MusicManager MusicManager { get; } = new();
    public MusicPitchEffect MusicPitchEffect { get; } = new();

    static bool IsSoundOn => PersistManager.Instance.SoundsEnabled;

    /// <summary>Plays a sound once, at its own volume unless another is given.</summary>
    public void PlaySound(SoundType soundType, float volume = 0)
    {
        if (IsSoundOn && _soundsBySoundType.TryGetValue(soundType, out var item))
            oneShotSource.PlayOneShot(item.sourceClip, volume == 0 ? item.volume : volume);
    }

    /// <summary>Plays a clip that has no type.</summary>
    public void PlaySound(SoundClip? clip)
    {
        if (IsSoundOn) oneShotSource.PlayOneShot(clip);
    }

    public void PlayBubbleExplodeSound() => PlaySound(BubbleExplodeSoundTypes[GameRandom.Cosmetic.Int(0, BubbleExplodeSoundTypes.Length)]);

    public void PlayLoopingSound(string key, float? volume = null)
    {
        if (!_loops.TryGetValue(key, out var source)) return;
        if (!IsSoundOn)
        {
            _mutedLoops.Add(source);
            return;
        }
        if (volume is { } given) source.Volume = given;
        _playingLoops.Add(source);
        source.Play();
    }

    public void StopLoopingSound(string key)
    {
        if (!_loops.TryGetValue(key, out var source)) return;
        source.Stop();
        _playingLoops.Remove(source);
        _mutedLoops.Remove(source);
    }

    /// <summary>Sets how loud sounds are, from 0, silent, to 1, full.</summary>
    public void SetSoundVolume(float level) => Audio.Mixer.Set(AudioMixer.SoundLevel, ToDecibels(level));

    public void SetSadVolume(float level) => Audio.Mixer.Set(AudioMixer.SadLevel, ToDecibels(level));

    /// <summary>Sets how loud music and the sounds of the surroundings are, from 0, silent, to 1, full.</summary>
    public void SetAmbientVolume(float level) => Audio.Mixer.Set(AudioMixer.AmbientLevel, ToDecibels(level));

    /// <summary>Fades all other sounds out behind a source of the sad group.</summary>
    public void PlaySadFx(SoundSource sadFx)
    {
        if (IsSoundOn) sadFx.Play();
        _sadFade.Run(0, 1);
    }

    public void StopSadFx(SoundSource sadFx)
    {
        sadFx.Stop();
        _sadFade.Run(1, 0);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        foreach (var item in soundSettings.sounds) _soundsBySoundType.Add(item.soundType, item);
        CreateLoops();
        _sadFade = new(this);
        MusicManager.ResolveDependencies();
        PersistManager.Instance.onSoundStateChanged += OnSoundStateChanged;
        SetSoundVolume(IsSoundOn ? 1 : 0);
        SceneManager.onSceneChangeStarted += OnSceneChangeStarted;
    }

    /// <summary>A sad scene that is left before its end must not leave the game silent.</summary>
    void OnSceneChangeStarted(SceneType left)
    {
        _sadFade.Settle(0);
        MusicPitchEffect.activationHandler.Clear();
    }

    static float ToDecibels(float level) => AudioMixer.SilentDecibels * (1 - Math.Clamp(level, 0, 1));

    void CreateLoops()
    {
        foreach (var (key, clip) in soundSettings.loopingSounds)
            _loops[key] = Object.Add<SoundSource>(source =>
            {
                source.Clip = clip;
                source.IsLoop = true;
                source.Group = SoundGroup.Effects;
            });
    }

    void OnSoundStateChanged(bool isOn)
    {
        SetSoundVolume(isOn ? 1 : 0);
        var (from, to) = isOn ? (_mutedLoops, _playingLoops) : (_playingLoops, _mutedLoops);
        foreach (var source in from)
        {
            to.Add(source);
            if (isOn) source.Play();
            else source.Stop();
        }
        from.Clear();
    }
}
