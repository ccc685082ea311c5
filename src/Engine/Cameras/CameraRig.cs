namespace Quenvar.Engine;

/// <summary>
/// Shows the live shot and blends over when another one takes its place.
/// Lives on the camera's object and works after all late-frame hooks, so that it sees where everything ended up.
/// </summary>
public sealed class CameraRig : Component
{
    readonly List<(CameraShot? Shot, Action Action, int Frame)> _waiting = [], _due = [];

    static CameraRig? s_current;
    static Lens s_lens;
    static float s_aspect;

    CameraShot? _liveShot, _previousShot;
    ViewPoint _blendStart;
    float _blendSeconds, _blendedSeconds;
    bool _isBlending;

    /// <summary>Seconds for the next change of shots; 0 cuts.</summary>
    public float BlendSeconds = 0.8f;

    static CameraRig() => Statics.OnReset(() => s_current = null);

    /// <summary>Raised with the shot that takes over and the one that was live before.</summary>
    public event Action<CameraShot, CameraShot?>? OnBlendStarted, OnBlendEnded;

    /// <summary>The shot that is shown or being blended to.</summary>
    public CameraShot? LiveShot => _liveShot;

    internal static void Install() => FrameLoop.AddWork(FramePhase.Camera, static () =>
    {
        if (s_current) s_current.ShowLiveShot();
    });

    /// <summary>Shows the next live shot at once, without a way from the present one.</summary>
    public void Cut() => _liveShot = null;

    /// <summary>
    /// Calls back once when the shot is live and at rest, on a later frame than this one.
    /// A shot that was destroyed, switched off or outranked counts as well: whoever waits always goes on.
    /// </summary>
    public void WhenLive(CameraShot? shot, Action action) => _waiting.Add((shot, action, Clock.Frame));

    /// <summary>
    /// Where a place in the world shows, in pixels from the bottom left corner, and its distance ahead of the camera, negative behind it.
    /// </summary>
    public static Vector3 WorldToScreen(Vector3 place) => WorldToViewport(place) * new Vector3(Screen.Width, Screen.Height, 1);

    /// <summary>Where a place in the world shows, 0 to 1 from the bottom left corner, and its distance ahead of the camera.</summary>
    public static Vector3 WorldToViewport(Vector3 place) => FindCurrentLens().ToViewport(place);

    /// <summary>The ray into the world below a pixel, counted from the bottom left corner.</summary>
    public static (Vector3 Origin, Vector3 Direction) ScreenToRay(Vector2 pixel) =>
        FindCurrentLens().ToRay(pixel / new Vector2(Screen.Width, Screen.Height));

    protected override void OnEnable() => s_current = this;

    protected override void OnDisable()
    {
        if (s_current == this) s_current = null;
    }

    static ref readonly Lens FindCurrentLens()
    {
        float aspect = (float)Screen.Width / Screen.Height;
        if (s_aspect != aspect || s_lens.Eye != ViewPoint.Current)
        {
            s_lens = ViewPoint.Current.Through(aspect);
            s_aspect = aspect;
        }
        return ref s_lens;
    }

    void ShowLiveShot()
    {
        if (_isBlending) _blendedSeconds += Clock.Delta;
        var highest = CameraShot.Highest;
        if (highest && highest != _liveShot) BeginBlend(highest);
        if (_liveShot)
        {
            ViewPoint.Current = Blend(_liveShot.FindView());
            // What hangs below the camera goes with it.
            Object.Position = ViewPoint.Current.Position;
            Object.Rotation = ViewPoint.Current.Rotation;
        }
        if (_isBlending && _blendedSeconds >= _blendSeconds - Clock.ToleranceSeconds)
        {
            _isBlending = false;
            OnBlendEnded.Raise(_liveShot!, _previousShot);
        }
        CallWaiting();
    }

    void BeginBlend(CameraShot shot)
    {
        // A copied shot is often gone by now; only the very first one, and one after a cut, has no view to blend from.
        bool isFirst = ReferenceEquals(_liveShot, null);
        _previousShot = _liveShot;
        _liveShot = shot;
        _blendStart = ViewPoint.Current;
        _isBlending = true;
        _blendedSeconds = 0;
        _blendSeconds = isFirst ? 0 : BlendSeconds;
        OnBlendStarted.Raise(shot, _previousShot);
    }

    ViewPoint Blend(ViewPoint end)
    {
        if (!_isBlending || _blendedSeconds >= _blendSeconds) return end;
        float share = Eases.At(Ease.InOutSine, _blendedSeconds / _blendSeconds);
        return end with
        {
            Position = Vector3.Lerp(_blendStart.Position, end.Position, share),
            Rotation = Quaternion.Slerp(_blendStart.Rotation, end.Rotation, share),
            FieldOfViewDegrees = Numbers.Lerp(_blendStart.FieldOfViewDegrees, end.FieldOfViewDegrees, share),
        };
    }

    void CallWaiting()
    {
        for (int i = 0; i < _waiting.Count; i++)
        {
            var (shot, _, frame) = _waiting[i];
            if (frame == Clock.Frame || !IsSettled(shot)) continue;
            _due.Add(_waiting[i]);
            _waiting.RemoveAt(i--);
        }
        foreach (var (_, action, _) in _due) action.Raise();
        _due.Clear();
    }

    /// <summary>Whether a shot is live and at rest, or can't be live any more.</summary>
    bool IsSettled(CameraShot? shot)
    {
        if (!shot || !shot.IsActiveAndEnabled) return true;
        return !_isBlending && _liveShot && (shot == _liveShot || shot.Priority < _liveShot.Priority);
    }
}
