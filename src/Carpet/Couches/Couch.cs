namespace _Game.Scripts;

public enum CouchStates
{
    /// <summary>The couch is on its way, in the truck or on the road.</summary>
    OnRoad,
    Dirty, Foamed, Clean,
}

/// <summary>
/// A couch that the player foams and rinses spot by spot; the last ones follow by themselves. The line brings it and says when it can be worked on,
/// the machines find spots on it and finish them. Its forward direction points away from the people.
/// </summary>
public abstract class Couch : Component
{
    /// <summary>Most units between a machine and a spot that it can reach.</summary>
    const float MachineReach = 8;

    const float SpotHeight = 10, SwellingShare = 0.035f, BarSeconds = 0.2f, ShrinkSeconds = 0.25f, ShineSeconds = 0.3f;

    /// <summary>Size of a spot along the world's x and z.</summary>
    public float squareWidth, squareHeight;

    /// <summary>The spots that are to be cleaned. Of those as near as each other the first one is worked on.</summary>
    public CouchCleanableSpot[] cleanableSpots = [];

    public CouchFoamHandler couchFoamHandler = null!;
    public CouchShaderUpdater couchShaderUpdater = null!;

    /// <summary>Bars above the couch that show how far rinsing and foaming are.</summary>
    public ProgressUI wateringProgressUI = null!, foamingProgressUI = null!;

    /// <summary>Particles over the couch: dirt while it is dirty, and glitter once it is clean.</summary>
    public ParticleEmitter dirtParticle = null!, glitterParticle = null!;

    /// <summary>Square below the couch that lights up when it is clean, from the first colour to the second.</summary>
    public RoundedSquare spriteRenderer = null!;
    public (Rgba From, Rgba To) gradient;

    public event Action<CouchStates>? onCouchStateChanged;

    public event Action<Couch>? onCouchCleaned;

    /// <summary>Raised every frame.</summary>
    public event Action? onTick;

    float _foamedShareToFinish = 0.9f, _rinsedShareToFinish = 0.9f;

    /// <summary>Lies between the side of the couch where people stand and the other one.</summary>
    Plane _couchPlane;

    /// <summary>Key under which the configuration lists what is paid for this kind of couch.</summary>
    public abstract string CouchKey { get; }

    public CouchStates CouchState { get; private set; } = CouchStates.Dirty;

    /// <summary>Makes the couch as dirty as it is delivered.</summary>
    public void Reset()
    {
        foreach (var spot in cleanableSpots) spot.state = CouchCleanableSpot.States.Dirty;
        couchFoamHandler.Reset();
        SetState(CouchStates.OnRoad);
        glitterParticle.SetFlowing(false);
        couchShaderUpdater.SetShadersToDirty();
        spriteRenderer.Object.Active = false;
        dirtParticle.SetFlowing(true);
        foamingProgressUI.HideUI();
    }

    /// <summary>Lets the cleaning begin, because the couch has arrived where that is done.</summary>
    public void SetCouchDirty()
    {
        foamingProgressUI.ShowUI();
        var away = Object.Forward.Normalised();
        _couchPlane = new(away, -Vector3.Dot(away, Position));
        SetState(CouchStates.Dirty);
    }

    /// <summary>Puts the couch where it is cleaned, as far done as the player had left it.</summary>
    /// <param name="spots">The states of all spots, in their order.</param>
    public void Restore(CouchCleanableSpot.States[] spots)
    {
        SetCouchDirty();
        foreach (var (spot, state) in cleanableSpots.Zip(spots))
        {
            if (state == CouchCleanableSpot.States.Foamed) Foam(spot);
            else if (state == CouchCleanableSpot.States.Watered) Rinse(spot);
        }
        bool isFoamed = !spots.Contains(CouchCleanableSpot.States.Dirty);
        float foam = GetProgressState(CouchCleanableSpot.States.Foamed), water = GetProgressState(CouchCleanableSpot.States.Watered);
        couchShaderUpdater.OnFoam();
        Object.LocalScale = new(1 + SwellingShare * (isFoamed ? 1 : foam));
        foamingProgressUI.SetProgressBar(foam);
        if (!isFoamed) return;
        dirtParticle.SetFlowing(false);
        foamingProgressUI.HideUI();
        wateringProgressUI.SetProgressBar(water);
        wateringProgressUI.ShowUI();
        SetCouchToFoamed();
    }

    /// <summary>Finds the nearest spot in a state that lies in a direction, at any height.</summary>
    public bool TryGettingSpot(Vector3 position, Vector3 direction, CouchCleanableSpot.States state, out CouchCleanableSpot? found)
    {
        found = null;
        direction = direction.Normalised();
        float minDistance = MachineReach * MachineReach;
        foreach (var spot in cleanableSpots)
        {
            if (spot.state != state) continue;
            var middle = PlaceOf(spot);
            float distance = Vector3.DistanceSquared(middle, position);
            if (distance >= minDistance) continue;
            if (!Box.Around(middle, new(squareWidth, SpotHeight, squareHeight)).RayHits(position, direction, out _)) continue;
            minDistance = distance;
            found = spot;
        }
        return found != null;
    }

    public Vector3 PlaceOf(CouchCleanableSpot spot) => Position + spot.position;

    /// <summary>Where a machine aims from its place: straight at the couch.</summary>
    public Vector3 GetTargetPos(Vector3 position) => position + Object.Forward;

    /// <summary>Whether a place, moved forward by the offset, lies behind the couch.</summary>
    public bool IsInPositiveSide(Vector3 position, float offset) => _couchPlane.IsInFront(position + Object.Forward * offset);

    /// <summary>The share of spots in a state.</summary>
    public float GetProgressState(CouchCleanableSpot.States state)
    {
        int count = 0;
        foreach (var spot in cleanableSpots)
            if (spot.state == state) count++;
        return count / (float)cleanableSpots.Length;
    }

    /// <summary>Notes that a spot is under foam. Once hardly any spot is left, the rest follows by itself.</summary>
    public void SetFoamed(CouchCleanableSpot spot)
    {
        Foam(spot);
        FeedbackManager.Instance.GenerateHaptic(amplitude: 0.5f, frequency: 1);
        float progress = GetProgressState(CouchCleanableSpot.States.Foamed);
        foamingProgressUI.ChangeProgressBar(progress, BarSeconds);
        couchShaderUpdater.OnFoam();
        Object.LocalScale = new(1 + SwellingShare * progress);
        if (progress <= _foamedShareToFinish) return;
        foreach (var rest in cleanableSpots)
            if (rest.state != CouchCleanableSpot.States.Foamed) Foam(rest);
        dirtParticle.SetFlowing(false);
        foamingProgressUI.HideUI(onComplete: () => wateringProgressUI.ShowUI(onComplete: SetCouchToFoamed));
    }

    /// <summary>Notes that a spot is rinsed. Once hardly any spot is left, the rest follows by itself.</summary>
    public void SetWatered(CouchCleanableSpot spot)
    {
        Rinse(spot);
        FeedbackManager.Instance.GenerateHaptic(amplitude: 0.25f, frequency: 1);
        SoundManager.Instance.PlayBubbleExplodeSound();
        float progress = GetProgressState(CouchCleanableSpot.States.Watered);
        wateringProgressUI.ChangeProgressBar(progress, BarSeconds);
        couchShaderUpdater.OnWater();
        if (progress <= _rinsedShareToFinish) return;
        foreach (var rest in cleanableSpots)
            if (rest.state != CouchCleanableSpot.States.Watered) Rinse(rest);
        ClearCouch();
    }

    public void SetCouchToFoamed() => SetState(CouchStates.Foamed);

    /// <summary>Ends the cleaning and lets the couch shine.</summary>
    public void ClearCouch()
    {
        CouchState = CouchStates.Clean;
        onCouchCleaned.Raise(this);
        onCouchStateChanged.Raise(CouchStates.Clean);
        Object.ScaleTo(1, ShrinkSeconds);
        wateringProgressUI.HideUI();
        glitterParticle.SetFlowing(true);
        couchShaderUpdater.couchView.Flash();
        Shine();
        FeedbackManager.Instance.GenerateHaptic(amplitude: 1, frequency: 1);
        SoundManager.Instance.PlaySound(SoundType.CleaningComplete);
    }

    protected override void OnCreate()
    {
        var configs = LaundryRemoteConfig.Current.couchCleaningConfigs;
        _foamedShareToFinish = 1 - configs.couchFoamingCompleteness;
        _rinsedShareToFinish = 1 - configs.couchWateringCompleteness;
        couchFoamHandler.ResolveDependencies(this);
        couchShaderUpdater.ResolveDependencies(this);
        couchFoamHandler.GenerateFoamModelDictionary(cleanableSpots, squareHeight, squareWidth);
        Reset();
    }

    protected override void OnFrame() => onTick.Raise();

    void Shine()
    {
        spriteRenderer.Object.Active = true;
        var light = spriteRenderer.Find<MeshView>()!;
        light.Tint = gradient.From;
        light.Override(Material.Emission, 0.3f);
        Tween.To(light, static it => it.Tint, static (it, colour) => it.Tint = colour, gradient.To, ShineSeconds).Ease(Ease.Linear);
    }

    void SetState(CouchStates state)
    {
        CouchState = state;
        onCouchStateChanged.Raise(state);
    }

    void Foam(CouchCleanableSpot spot)
    {
        spot.state = CouchCleanableSpot.States.Foamed;
        couchFoamHandler.ActivateFoamsInRange(spot);
    }

    void Rinse(CouchCleanableSpot spot)
    {
        spot.state = CouchCleanableSpot.States.Watered;
        couchFoamHandler.WaterFoamsInRange(spot);
    }
}

public sealed class SingleCouch : Couch
{
    public override string CouchKey => "single_couch";
}

public sealed class DoubleCouch : Couch
{
    public override string CouchKey => "double_couch";
}

public sealed class TripleCouch : Couch
{
    public override string CouchKey => "triple_couch";
}
