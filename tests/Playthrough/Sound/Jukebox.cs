namespace Quenvar.Playthrough;

/// <summary>Plays everything that the game can sound like, one after the other, under its name. To be heard it needs --window.</summary>
sealed class Jukebox : Component
{
    const float Pause = 0.6f, LoopSeconds = 4;

    static readonly SoundClip[] Clips = [.. SoundTable.Sounds, .. SoundTable.Loops, .. SoundTable.Music];

    UiText _name = null!;
    SoundSource _source = null!;
    double _nextClipTime;
    int _played;

    public static void Open() => Scenes.LoadInstead("sounds", Build);

    static IEnumerable<float> Build(LoadedScene scene)
    {
        var canvas = Elements.AddLayer("sounds", 400);
        canvas.Object.Add<Jukebox>(box =>
        {
            box._source = canvas.Object.Add<SoundSource>();
            box._name = Elements.AddText(canvas.Object, "", Style.Title);
            box._name.Fill(0, 0, 0, 0);
        });
        yield return 1;
    }

    protected override void OnFrame()
    {
        if (Clock.RealTime < _nextClipTime || _played == Clips.Length) return;
        bool isLoop = _played >= SoundTable.Sounds.Length;
        var clip = Clips[_played++];
        _ = clip.Wave; // made here, or it would not be heard the first time
        _source.Clip = clip;
        _source.IsLoop = isLoop;
        _name.Text = clip.Name;
        _source.Play();
        _nextClipTime = Clock.RealTime + Pause + (isLoop ? MathF.Max(LoopSeconds, clip.Seconds) : clip.Seconds);
    }
}
