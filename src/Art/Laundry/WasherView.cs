/*
 * Assembles a washing machine from shared models and animates it as its owner sets it. Build
 * creates the parts and keeps hold of them; the setters reach straight into those parts, so they
 * work only after it. Starting enables the component, and OnFrame then leads the drum's speed
 * towards a goal and derives the poses from speed, angle and time worked. Stopping only changes
 * that goal: OnFrame disables the component once the drum stands still.
 */
namespace Quenvar.Art.Laundry;

/// <summary>
/// A washing machine, 1.6 wide, 1.7 high, 1.5 deep, facing +z. Its owner says whether it works, how far it has been upgraded and when its door
/// stands open. Moves each frame while the drum turns, and sleeps otherwise.
/// </summary>
public sealed class WasherView : Component
{
    /// <summary>
    /// Full speed is reached after 260 / 400 = 0.65 seconds, and turning about from 260 to -260
    /// takes 1.3 seconds.
    /// </summary>
    const float FullDegreesPerSecond = 260, SpinUpDegreesPerSquareSecond = 400, TurnaboutSeconds = 5, ShakeReach = 0.012f;

    static readonly uint[] TrimColours = [Palette.Blue, 0x9A6BF5, 0xFF8A4C];

    readonly SceneObject[] _stars = new SceneObject[3], _extras = new SceneObject[2];
    SceneObject _frame = null!, _clothes = null!, _water = null!, _door = null!;
    MeshView _body = null!, _ring = null!;
    ParticleEmitter _bubbles = null!;
    float _degreesPerSecond, _turnDegrees;
    double _startTime;
    bool _isWorking;

    /// <summary>Whether the machine works, which turns drum and water, shakes it and lets bubbles rise.</summary>
    public bool IsWorking
    {
        get => _isWorking;
        set
        {
            // Setting true again must not reset the start time, or the rhythm of turnabouts would
            // begin anew.
            if (_isWorking == value) return;
            _isWorking = value;
            if (!value)
            {
                _bubbles.Stop();
                return;
            }
            _startTime = Clock.GameTime;
            Enabled = true;
            _bubbles.Play();
        }
    }

    /// <summary>How far the machine has been upgraded, from 0 to 2: its colour, stars and fittings show it.</summary>
    public int Level
    {
        get;
        set
        {
            // Level 0 shows one star and no extra, level 2 three stars and both extras. The clamp
            // keeps the index within the colours.
            field = Math.Clamp(value, 0, TrimColours.Length - 1);
            _body.Tint = _ring.Tint = TrimColours[field];
            for (int i = 0; i < _stars.Length; i++) _stars[i].Active = i <= field;
            for (int i = 0; i < _extras.Length; i++) _extras[i].Active = i < field;
        }
    }

    public bool IsOpen
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            _door.LocalRotateTo(new Vector3(0, value ? WasherModels.OpenDoorDegrees : 0, 0), 0.3f).Ease(value ? Ease.OutBack : Ease.InQuad);
        }
    }

    public static WasherView Build(SceneObject host) => host.Add<WasherView>(washer =>
    {
        washer._frame = host.AddEmpty("Washer", default);
        washer._body = washer._frame.Put(WasherModels.Body, name: "Body").Find<MeshView>()!;
        // Leans back by 0.7 radians, about 40 degrees, like the sloping front, so that clothes and
        // water turning about z stay in the plane of the glass.
        var porthole = washer._frame.AddEmpty("Porthole",
            new(0, WasherModels.PortholeHeight, WasherModels.PortholeZ),
            new(-WasherModels.FaceLeanRadians / Angles.RadiansPerDegree, 0, 0));
        washer._clothes = porthole.Put(WasherModels.Clothes, name: "Clothes");
        washer._water = porthole.Put(WasherModels.Water, name: "Water");
        // The ring's centre lies at x = -0.6 in the door's model, so this shift centres it on the
        // porthole while the hinge stays at the side.
        washer._door = porthole.Put(WasherModels.Door, 0.6f, name: "Door");
        washer._ring = washer._door.Find<MeshView>()!;
        washer._bubbles = washer._frame.AddEmpty("Bubbles", new(0, 1.6f, -0.3f)).AddStream(ParticleLooks.Bubbles, 2.5f);
        var console = washer._frame.AddEmpty("Stars", new(0.1f, 1.5f, -0.14f), new(-WasherModels.FaceLeanRadians / Angles.RadiansPerDegree, 0, 0));
        for (int i = 0; i < 3; i++) washer._stars[i] = console.Put(WasherModels.Star, 0.19f - i * 0.19f, 0, 0.01f, name: "Star");
        for (int i = 0; i < 2; i++) washer._extras[i] = washer._frame.Put(WasherModels.Extras[i], name: "Extra");
        // Comes last, for the setter needs the views, stars and extras made above.
        washer.Level = 0;
    });

    protected override void OnFrame()
    {
        float workedSeconds = (float)(Clock.GameTime - _startTime);
        bool turnsBack = (int)(workedSeconds / TurnaboutSeconds) % 2 == 1;
        float goal = !_isWorking ? 0 : turnsBack ? -FullDegreesPerSecond : FullDegreesPerSecond;
        _degreesPerSecond = Numbers.MoveTowards(_degreesPerSecond, goal, SpinUpDegreesPerSquareSecond * Clock.Delta);
        _turnDegrees = Angles.Wrap(_turnDegrees + _degreesPerSecond * Clock.Delta);
        bool isResting = !_isWorking && _degreesPerSecond == 0;
        if (isResting) Enabled = false;
        // Speed and angle have advanced by now, so a machine coming into sight is up to date. The
        // resting frame goes on even out of sight: its strength of 0 puts the frame back in its
        // exact place before the sleep.
        if (!isResting && !Visibility.IsInSight(Position)) return;

        float strength = MathF.Abs(_degreesPerSecond) / FullDegreesPerSecond;
        _clothes.LocalEulerAngles = new(0, 0, _turnDegrees);
        // At full speed forwards the water rocks 7 degrees either way about a tilt of -6, from -13
        // to 1; backwards the tilt is mirrored.
        _water.LocalEulerAngles = new(0, 0, MathF.Sin(workedSeconds * 5) * 7 * strength - _degreesPerSecond / FullDegreesPerSecond * 6);
        // The absolute value lets the machine hop but never sink below its floor.
        _frame.LocalPosition = new Vector3(MathF.Sin(workedSeconds * 47), MathF.Abs(MathF.Sin(workedSeconds * 39)), 0) * (ShakeReach * strength);
        _frame.LocalEulerAngles = new(0, 0, MathF.Sin(workedSeconds * 43) * 0.5f * strength);
    }
}
