namespace _Game.Scripts;

/// <summary>
/// A stream of water from the nozzle to the spot that is being rinsed, in pieces that follow each other: it takes a moment until the last one
/// arrives. They swell and shrink, as if waves ran through them.
/// </summary>
public sealed class CouchWateringParticleHandler : MachineParticleHandler
{
    const float IdleDistance = 2, ArchHeight = 2.2f, StreamEasing = 20, MinStepDistance = 0.1f, ArrivalDistance = 0.5f, SwellEasing = 5,
        FirstSizeShare = 0.1f, BehindEndShare = 1.01f;

    /// <summary>Seconds after which the waves' time begins anew, as large numbers are too coarse for them.</summary>
    const double WaveTimeWrap = 3600;

    /// <summary>Turns a piece of the stream into its direction: pieces are modelled upright.</summary>
    static readonly Quaternion Upright = Quaternion.CreateFromAxisAngle(Vector3.UnitX, MathF.PI / 2);

    /// <summary>The splash at the end of the stream.</summary>
    public ParticleEmitter waterParticle = null!;

    /// <summary>Holds all pieces of the stream.</summary>
    public SceneObject waterCylinder = null!;

    /// <summary>Pieces of the stream, from the nozzle on.</summary>
    public List<SceneObject> bones = [];

    /// <summary>Waves in the stream: how many come in a second, how strong they are, and how far they spread.</summary>
    public float frequency = 6, scaleFactor = 1, offset = 1;

    CouchMachine _couchWateringMachine = null!;

    /// <summary>Where the pieces of the stream are, from the nozzle on.</summary>
    Vector3[] _positions = [];

    /// <summary>Whether the water has arrived where the machine aims.</summary>
    public bool IsReachedTarget { get; private set; }

    protected override ParticleEmitter MachineParticle => waterParticle;

    public override void ResolveDependencies(CouchMachine machine)
    {
        _couchWateringMachine = machine;
        _positions = new Vector3[bones.Count];
    }

    public override void Activate(Couch couch)
    {
        Array.Fill(_positions, _couchWateringMachine.machineEndPoint.Position);
        foreach (var bone in bones) bone.LocalScale = Vector3.Zero;
        IsReachedTarget = false;
        waterCylinder.Active = true;
        base.Activate(couch);
    }

    public override void Deactivate()
    {
        waterCylinder.Active = false;
        base.Deactivate();
    }

    public override void Tick(Vector3 movement)
    {
        var start = _couchWateringMachine.machineEndPoint.Position;
        var end = _couchWateringMachine.CanTarget
            ? start + _couchWateringMachine.Object.Forward * IdleDistance
            : Couch!.PlaceOf(_couchWateringMachine.CurrentTargetSpot!);
        var arch = ((start + end) / 2) with { Y = ArchHeight };
        Flow(start, arch, end);
        IsReachedTarget = !_couchWateringMachine.CanTarget && Vector3.DistanceSquared(_positions[^1], end) < ArrivalDistance * ArrivalDistance;
        waterParticle.Object.Position = _positions[^1];
        ShowStream(behindEnd: Arcs.Quadratic(start, arch, end, BehindEndShare));
    }

    /// <summary>Moves the pieces towards their places on an arc: the nearer to the nozzle, the faster.</summary>
    void Flow(Vector3 start, Vector3 arch, Vector3 end)
    {
        int count = _positions.Length;
        for (int i = 0; i < count; i++)
        {
            var target = Arcs.Quadratic(start, arch, end, i / (count - 1f));
            float distance = Vector3.Distance(_positions[i], target);
            float step = ((1 - i / (float)count) * distance + MinStepDistance) * Clock.Delta * StreamEasing;
            _positions[i] = Vectors.MoveTowards(_positions[i], target, step);
        }
    }

    /// <summary>Shows the pieces where they are, each turned to the next one and as thick as the waves make it.</summary>
    void ShowStream(Vector3 behindEnd)
    {
        int count = bones.Count;
        double wrappedTime = Clock.GameTime % WaveTimeWrap;
        for (int i = 0; i < count; i++)
        {
            float wave = MathF.Sin(MathF.Tau * frequency * (float)(wrappedTime + i * MathF.PI / offset));
            float size = (scaleFactor * wave + 1) * Eases.At(Ease.OutExpo, i / (float)count + FirstSizeShare);
            var next = i + 1 < count ? _positions[i + 1] : behindEnd;
            bones[i].Position = _positions[i];
            bones[i].LocalScale = Vectors.Lerp(bones[i].LocalScale, new(size), SwellEasing * Clock.Delta);
            bones[i].Rotation = Rotations.LookRotation(next - _positions[i], Quaternion.Identity) * Upright;
        }
    }
}
