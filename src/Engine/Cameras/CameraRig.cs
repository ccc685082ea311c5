namespace Quenvar.Engine;

/// <summary>
/// Shows the live shot and blends over when another one takes its place. Lives on the camera's object and works after all late-frame hooks,
/// so that it sees where everything ended up.
/// </summary>
public sealed class CameraRig : Component
{
    readonly List<(CameraShot Shot, Action Action, int Frame)> _waiting = [], _due = [];

    static CameraRig? s_current;
    static Lens s_lens;
    static float s_aspect;

    CameraShot? _live, _previous;
    ViewPoint _start;
    float _blendTime, _blended;
    bool _isBlending;

    /// <summary>Seconds for the next change of shots; 0 cuts.</summary>
    public float BlendTime = 0.8f;

    static CameraRig() => Statics.OnReset(() => s_current = null);

    /// <summary>Raised with the shot that takes over and the one that was live before.</summary>
    public event Action<CameraShot, CameraShot?>? OnBlendStarted, OnBlendEnded;

    /// <summary>The shot that is shown or being blended to.</summary>
    public CameraShot? Live => _live;

    internal static void Install() => FrameLoop.On(FramePhase.Camera, static () =>
    {
        if (s_current) s_current.Show();
    });

    /// <summary>
    /// Calls back once when the shot is live and at rest, on a later frame than this one. A shot that was destroyed, switched off or outranked counts
    /// as well: whoever waits always goes on.
    /// </summary>
    public void WhenLive(CameraShot? shot, Action action) => _waiting.Add((shot!, action, Clock.Frame));

    /// <summary>
    /// Where a place in the world shows, in pixels from the bottom left corner, and its distance ahead of the camera, negative behind it.
    /// </summary>
    public static Vector3 WorldToScreen(Vector3 place) => WorldToViewport(place) * new Vector3(Screen.Width, Screen.Height, 1);

    /// <summary>Where a place in the world shows, 0 to 1 from the bottom left corner, and its distance ahead of the camera.</summary>
    public static Vector3 WorldToViewport(Vector3 place) => CurrentLens().ToViewport(place);

    /// <summary>The ray into the world below a pixel, counted from the bottom left corner.</summary>
    public static (Vector3 Origin, Vector3 Direction) ScreenRay(Vector2 pixel) =>
        CurrentLens().Ray(pixel / new Vector2(Screen.Width, Screen.Height));

    protected override void OnEnable() => s_current = this;

    protected override void OnDisable()
    {
        if (s_current == this) s_current = null;
    }

    static ref readonly Lens CurrentLens()
    {
        float aspect = (float)Screen.Width / Screen.Height;
        if (s_aspect != aspect || s_lens.Eye != ViewPoint.Current)
        {
            s_lens = ViewPoint.Current.Through(aspect);
            s_aspect = aspect;
        }
        return ref s_lens;
    }

    void Show()
    {
        if (_isBlending) _blended += Clock.Delta;
        var highest = CameraShot.Highest;
        if (highest && highest != _live) Begin(highest);
        if (_live)
        {
            ViewPoint.Current = Blend(_live.View());
            // What hangs below the camera goes with it.
            Object.Position = ViewPoint.Current.Position;
            Object.Rotation = ViewPoint.Current.Rotation;
        }
        if (_isBlending && _blended >= _blendTime - Clock.Tolerance)
        {
            _isBlending = false;
            OnBlendEnded.Raise(_live!, _previous);
        }
        CallWaiting();
    }

    void Begin(CameraShot shot)
    {
        // A copied shot is often gone by now; only the very first one has no view to blend from.
        bool isFirst = ReferenceEquals(_live, null);
        _previous = _live;
        _live = shot;
        _start = ViewPoint.Current;
        _isBlending = true;
        _blended = 0;
        _blendTime = isFirst ? 0 : BlendTime;
        OnBlendStarted.Raise(shot, _previous);
    }

    ViewPoint Blend(ViewPoint end)
    {
        if (!_isBlending || _blended >= _blendTime) return end;
        float share = Eases.At(Ease.InOutSine, _blended / _blendTime);
        return end with
        {
            Position = Vector3.Lerp(_start.Position, end.Position, share),
            Rotation = Quaternion.Slerp(_start.Rotation, end.Rotation, share),
            FieldOfView = Numbers.Lerp(_start.FieldOfView, end.FieldOfView, share),
        };
    }

    void CallWaiting()
    {
        for (int i = 0; i < _waiting.Count; i++)
        {
            var (shot, _, frame) = _waiting[i];
            bool over = !shot || !shot.IsOn || !_isBlending && _live && (shot == _live || shot.Priority < _live.Priority);
            if (!over || frame == Clock.Frame) continue;
            _due.Add(_waiting[i]);
            _waiting.RemoveAt(i--);
        }
        foreach (var (_, action, _) in _due) action.Raise();
        _due.Clear();
    }
}
