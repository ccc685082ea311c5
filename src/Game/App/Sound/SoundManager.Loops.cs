/*
 * Starts and stops looping sounds by key and carries them through the sound switch. CreateLoops
 * must run first, since an unknown key is silently ignored. A requested loop sits in
 * _loopingSounds while sound is on and in _mutedLoops while it is off; OnSoundStateChanged moves
 * it between the two.
 */
using Quenvar.Engine;

namespace _Game.Scripts;

// Sounds that run until they are stopped. Those asked for while sound is off begin when it comes back.
public sealed partial class SoundManager
{
    readonly Dictionary<string, SoundSource> _loops = [];
    readonly HashSet<SoundSource> _mutedLoops = [], _loopingSounds = [];

    public void PlayLoopingSound(string key, float? volume = null)
    {
        if (!_loops.TryGetValue(key, out var source)) return;
        if (!IsSoundOn)
        {
            _mutedLoops.Add(source);
            return;
        }
        if (volume is { } given) source.Volume = given;
        _loopingSounds.Add(source);
        source.Play();
    }

    public void StopLoopingSound(string key)
    {
        // Leaving both sets matters: a loop stopped while sound is off would otherwise start when
        // sound returns.
        if (!_loops.TryGetValue(key, out var source)) return;
        source.Stop();
        _loopingSounds.Remove(source);
        _mutedLoops.Remove(source);
    }

    void CreateLoops()
    {
        foreach (var (key, clip) in soundSettings.loopingSounds)
            _loops[key] = Object.Add<SoundSource>(source => (source.Clip, source.Loop, source.Group) = (clip, true, SoundGroup.Effects));
    }

    void OnSoundStateChanged(bool isOn)
    {
        SetSoundVolume(isOn ? 1 : 0);
        // With two loops playing, switching off stops both and moves them to _mutedLoops;
        // switching on plays them and moves them back.
        var (from, to) = isOn ? (_mutedLoops, _loopingSounds) : (_loopingSounds, _mutedLoops);
        foreach (var source in from)
        {
            to.Add(source);
            if (isOn) source.Play();
            else source.Stop();
        }
        from.Clear();
    }
}
