namespace Quenvar.Engine;

/// <summary>A sound that can be played. Its length is known at once, its samples are made when somebody first needs them.</summary>
public sealed class SoundClip(string name, float seconds, Func<SoundWave> make, float volume = 1)
{
    readonly Lock _making = new();
    volatile SoundWave? _wave;
    bool _isRequested;

    public string Name => name;
    public float Seconds => seconds;
    public float Volume => volume;

    /// <summary>Whether the samples can be had without waiting.</summary>
    public bool IsReady => _wave is not null;

    /// <summary>The samples, made on the spot if need be. Any thread may ask for them.</summary>
    public SoundWave Wave
    {
        get
        {
            if (_wave is { } ready) return ready;
            lock (_making) return _wave ??= MakeGuarded();
        }
    }

    /// <summary>Has the samples made by a worker thread unless they are there or on their way.</summary>
    public void Prepare()
    {
        if (_isRequested || IsReady) return;
        _isRequested = true;
        Task.Run(() => _ = Wave);
    }

    public override string ToString() => name;

    /// <summary>A clip that can't be made is silent instead of failing each time it is played.</summary>
    SoundWave MakeGuarded()
    {
        try { return make(); }
        catch (Exception failure)
        {
            Log.Exception(failure, $"Making the sound {name}");
            return new(new short[64]);
        }
    }
}
