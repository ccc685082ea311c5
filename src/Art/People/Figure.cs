namespace Quenvar.Art;

/// <summary>
/// A person's body, dressed and alive. Its clip player tells it every frame after the tweens what to do; the body only follows when a picture
/// is drawn or something lies in its hands. Steps, leans and restlessness follow from how its object really moves, so feet never slide.
/// Whoever owns the character makes it with <see cref="BuildBelow"/>.
/// </summary>
public sealed class Figure : Component, IJointedModel
{
    /// <summary>Height above the ground at which an adult's head and hat end.</summary>
    public const float SignHeight = 1.95f;

    /// <summary>How fast wings beat, if there are any; 1 is calm.</summary>
    public static readonly NameHash WingSpeed = "Speed";

    const float HoldSeconds = 0.14f, StackLeanRadians = 0.2f, WingRadiansPerSecond = 7, WingSwingRadians = 0.3f;

    const float BlinkCycleSeconds = 7.3f;

    /// <summary>Moments of a cycle in which the eyes are shut; the last two are so close that they blink twice.</summary>
    static readonly float[] BlinkTimes = [3.4f, 6.6f, 6.9f];

    static readonly BoneModel Shade = new(shape => shape.At(0, 0.5f, 0).Blob(0.05f, 0.05f, 0.05f));
    static readonly MeshData ShadeMesh = Shade.Mesh.WithFootprints(new Footprint(new(-0.2f, 0, -0.12f), new(0.2f, 0.34f, 0.18f), 1));

    readonly Matrix4x4[] _bones = new Matrix4x4[Skeleton.BoneCount];
    readonly float[] _holdShares = new float[FigureClips.Holds.Length];
    readonly List<MeshView> _views = [];
    Outfit _outfit = null!;
    BodyPose _pose = Art.BodyPose.Standing;
    FigureClips.Change _change = null!;
    float _seconds, _secondsBehind, _goalShare, _wingPhaseRadians;
    int _version, _objectVersion;
    bool _isBent;

    /// <summary>Takes flags such as "IsCarrying" and starts states such as <see cref="FigureClips.Happy"/>.</summary>
    public MotionClipPlayer ClipPlayer { get; private set; } = null!;

    /// <summary>The place on both hands from which carried things stack up. Leans away from the face.</summary>
    public SceneObject Hands { get; private set; } = null!;

    /// <summary>The place above the head and all hats, for signs and feelings.</summary>
    public SceneObject Sign { get; private set; } = null!;

    public FigureMotion Motion { get; } = new();

    public Outfit Outfit
    {
        get => _outfit;
        set
        {
            if (_outfit == value) return;
            _outfit = value;
            Dress();
            Sign.LocalPosition = new(0, SignHeight * value.Build.Scale, 0);
        }
    }

    int IJointedModel.PoseVersion
    {
        get
        {
            Bend();
            return _version;
        }
    }

    /// <summary>Adds a figure to a character, drawn beside others in the same spot. A character can have several; switch off all but one.</summary>
    public static Figure BuildBelow(SceneObject owner, Outfit outfit, string name = "Figure")
    {
        var aside = owner.FindInChildren<AgentModelOffset>(includesInactive: true);
        if (aside == null) Scenes.Create("Aside", owner, o => aside = o.Add<AgentModelOffset>());
        return Build(Scenes.CreateInactive(name, aside!.Object), outfit);
    }

    /// <summary>Turns an object into a figure and switches it on.</summary>
    public static Figure Build(SceneObject model, Outfit outfit)
    {
        bool wasActive = model.Active;
        var figure = model.Add<Figure>();
        figure.Hands = Scenes.Create("Hands", model);
        figure.Sign = Scenes.Create("Sign", model);
        figure.ClipPlayer = model.Add<MotionClipPlayer>(player =>
        {
            player.Target = figure;
            player.Clips = FigureClips.All;
        });
        figure.ClipPlayer.OnClipEnd += figure.ReturnToIdle;
        figure.Outfit = outfit;
        if (!wasActive) model.Active = true;
        return figure;
    }

    /// <summary>Adds something to wear that comes and goes with the object that this returns, whatever the outfit is.</summary>
    public SceneObject AddRemovable(WornGarment garment) => Scenes.Create("Apart", Object, made =>
    {
        foreach (var part in garment.Parts)
            foreach (var bone in part.Bones) Show(made.Add<MeshView>(), part.Model.Mesh, bone, garment);
    });

    /// <summary>Where a bone is in the world.</summary>
    public ref readonly Matrix4x4 PlaceOf(Bone bone) => ref ((IJointedModel)this).PlaceOf((int)bone);

    ref readonly Matrix4x4 IJointedModel.PlaceOf(int joint)
    {
        Bend();
        return ref _bones[joint];
    }

    /// <summary>Goes towards a pose by the weight, which makes a blend out of several frames. The body catches up when somebody looks.</summary>
    internal void ApproachPose(FigureClips.Change change, float seconds, float weight)
    {
        _change = change;
        _seconds = seconds;
        _secondsBehind += Clock.Delta;
        _goalShare += (1 - _goalShare) * weight;
        _isBent = false;
        if (Hands.ChildCount > 0 && Visibility.IsInSight(Position)) PlaceHands();
    }

    protected override void OnEnable() => Motion.Restart();

    void CatchUp()
    {
        if (_goalShare == 0) return;
        Motion.Advance(Position, Object.Forward, _outfit.Build.Scale, _secondsBehind);
        _wingPhaseRadians = (_wingPhaseRadians + MathF.Max(1, ClipPlayer.GetFloat(WingSpeed)) * WingRadiansPerSecond * _secondsBehind) % MathF.Tau;
        var goal = _change(MovingPoses.Travel(Motion), _seconds);
        if (_outfit[BodySlot.Tool] is not null) goal = HoldingPoses.HoldTool(goal);
        for (int i = 0; i < _holdShares.Length; i++)
        {
            var hold = FigureClips.Holds[i];
            _holdShares[i] = Numbers.MoveTowards(_holdShares[i], ClipPlayer.GetBool(hold.Flag) ? 1 : 0, _secondsBehind / HoldSeconds);
            if (_holdShares[i] > 0) goal = Art.BodyPose.Mix(goal, hold.Change(goal, Motion.LivedSeconds), Numbers.Smooth(_holdShares[i]));
        }
        _pose = _goalShare < 1 ? Art.BodyPose.Mix(_pose, goal, _goalShare) : goal;
        _secondsBehind = 0;
        _goalShare = 0;
    }

    void ReturnToIdle() => ClipPlayer.Trigger(FigureClips.Idle);

    void PlaceHands()
    {
        CatchUp();
        float scale = _outfit.Build.Scale;
        var sway = Motion.Sway;
        Hands.LocalPosition = Skeleton.BetweenHands(_pose, _outfit.Build) * GetSquashedScale(1) + new Vector3(0, 0.04f, 0.14f) * scale;
        Hands.LocalRotation = Quaternion.CreateFromYawPitchRoll(0, StackLeanRadians + sway.Y, -sway.X);
    }

    void Bend()
    {
        int version = Object.PoseVersion;
        if (_isBent && version == _objectVersion) return;
        _isBent = true;
        _objectVersion = version;
        _version++;
        CatchUp();
        var pose = _pose;
        var lean = Motion.LeanRadians;
        pose.HipsTurn += new Vector4(lean.Y * 0.5f, 0, -lean.X, MathF.Sin(_wingPhaseRadians) * WingSwingRadians);
        pose.Chest += new Vector4(lean.Y, 0, -lean.X * 0.5f, 0);
        pose.Head += new Vector4(-lean.Y, 0, lean.X, pose.Head.W * (GetEyeOpening(Motion.LivedSeconds) - 1));
        Skeleton.Bend(pose, _outfit.Build, Matrix4x4.CreateScale(GetSquashedScale(_outfit.Build.Scale)) * Object.Matrix, _bones);
    }

    Vector3 GetSquashedScale(float scale)
    {
        float flat = Motion.Squash;
        return new Vector3(1 + flat * 0.5f, 1 - flat, 1 + flat * 0.5f) * scale;
    }

    /// <summary>Shuts the eyes for a moment now and then.</summary>
    static float GetEyeOpening(float livedSeconds)
    {
        float secondsToBlink = BlinkCycleSeconds;
        foreach (float time in BlinkTimes) secondsToBlink = MathF.Min(secondsToBlink, MathF.Abs(livedSeconds % BlinkCycleSeconds - time));
        return 1 - Numbers.Smooth(1 - secondsToBlink * 12);
    }

    /// <summary>Puts the outfit on. Views are used again, so that a figure from the pool changes its clothes for free.</summary>
    void Dress()
    {
        int used = 0;
        Show(ref used, ShadeMesh, Bone.Ground, garment: null);
        for (var slot = BodySlot.Body; slot <= BodySlot.Bag; slot++)
        {
            foreach (var part in _outfit.PartsOf(slot))
                foreach (var bone in part.Bones) Show(ref used, part.Model.Mesh, bone, _outfit[slot]);
        }
        for (int i = used; i < _views.Count; i++) _views[i].Mesh = null;
        _isBent = false;
    }

    void Show(ref int used, MeshData mesh, Bone bone, WornGarment? garment)
    {
        if (used == _views.Count) _views.Add(Object.Add<MeshView>());
        Show(_views[used++], mesh, bone, garment);
    }

    void Show(MeshView view, MeshData mesh, Bone bone, WornGarment? garment)
    {
        view.Follow(this, (int)bone);
        view.Mesh = mesh;
        if (garment is null) return;
        view.Override(Material.BaseColor, (Rgba)garment.Main, 0);
        view.Override(Material.BaseColor, (Rgba)garment.Trim, 1);
        view.Override(Material.BaseColor, (Rgba)garment.Extra, 2);
        view.Override(Material.BaseColor, (Rgba)_outfit.Skin, 3);
    }
}
