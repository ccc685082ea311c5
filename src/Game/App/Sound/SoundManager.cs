/*
 * Plays one-shot sounds by type or clip and ties sound to game events. OnCreate indexes the sound
 * settings by type and builds the loops before it subscribes, so the handlers find them ready. The
 * player's setting is checked again at every request. Unlocking a building plays a sound, and a
 * scene change ends any sad scene and clears the pitch effect's activations.
 */
using PlovikStudio.Managers;
using PlovikStudio.Managers.Scene;
using PlovikStudio.Utilities;
using Quenvar.Engine;

namespace _Game.Scripts;

/// <summary>
/// Plays all sounds that features ask for, as far as the player's settings allow, and sets the levels of everything heard. Lives in the
/// managers scene.
/// </summary>
public sealed partial class SoundManager : Singleton<SoundManager>
{
    const float UnlockAmplitude = 0.8f, UnlockFrequency = 1;

    static readonly SoundType[] BubbleExplodeSoundTypes = [SoundType.BubblePop1, SoundType.BubblePop2, SoundType.BubblePop3];

    public SoundSettings soundSettings = null!;
    public SoundSource oneShotSource = null!;

    readonly Dictionary<SoundType, SoundItem> _soundsBySoundType = [];

    public SoundSettings SoundSettings => soundSettings;
    public MusicManager MusicManager { get; } = new();
    public MusicPitchEffect MusicPitchEffect { get; } = new();

    static bool IsSoundOn => PersistManager.Instance.SoundsEnabled;

    /// <summary>At the sound's own volume unless another is given.</summary>
    public void PlaySound(SoundType soundType, float volume = 0)
    {
        // A volume of 0 stands for "not given", so it can't be used to ask for silence. A type
        // missing from the settings plays nothing and raises no error.
        if (IsSoundOn && _soundsBySoundType.TryGetValue(soundType, out var item))
            oneShotSource.PlayOneShot(item.sourceClip, volume == 0 ? item.volume : volume);
    }

    /// <summary>For clips that have no type.</summary>
    public void PlaySound(SoundClip? clip)
    {
        if (IsSoundOn) oneShotSource.PlayOneShot(clip);
    }

    public void PlayBubbleExplodeSound() => PlaySound(BubbleExplodeSoundTypes[Rng.Int(0, BubbleExplodeSoundTypes.Length)]);

    protected override void OnCreate()
    {
        base.OnCreate();
        // Add throws on a duplicate, so a sound type may appear only once in the settings.
        foreach (var item in soundSettings.sounds) _soundsBySoundType.Add(item.soundType, item);
        CreateLoops();
        MusicManager.ResolveDependencies();
        PersistManager.Instance.onSoundStateChanged += OnSoundStateChanged;
        BuildingEvents.onBuildingUnlocked += OnBuildingUnlocked;
        SceneManager.onSceneChangeStarted += OnSceneChangeStarted;
    }

    protected override void OnDestroy()
    {
        base.OnDestroy();
        // These events are static and outlive this object; without this they would keep calling a
        // destroyed manager.
        BuildingEvents.onBuildingUnlocked -= OnBuildingUnlocked;
        SceneManager.onSceneChangeStarted -= OnSceneChangeStarted;
    }

    void OnBuildingUnlocked(IBuilding building)
    {
        PlaySound(SoundType.ZoneUnlock);
        // The haptic is requested even when sound is off.
        FeedbackManager.Instance.GenerateHaptic(UnlockAmplitude, UnlockFrequency);
    }

    void OnSceneChangeStarted(SceneType left)
    {
        EndSadScene();
        MusicPitchEffect.activationHandler.Clear();
    }
}
