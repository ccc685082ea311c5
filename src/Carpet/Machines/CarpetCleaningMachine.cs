using Quenvar.Art.Carpet;

namespace _Game.Scripts.Carpet.CarpetMachines;

/// <summary>
/// A machine that the player pushes. Hangs on him and is on while he has it; then it works by itself, every frame in which it touches a carpet
/// that waits for it.
/// </summary>
public abstract class CarpetCleaningMachine : Component, ICarpetUpgradeListener
{
    const float HapticAmplitude = 0.22f, HapticFrequency = 0.07f;

    /// <summary>From the first touch of a carpet to its last.</summary>
    const float PitchRise = 0.35f;

    /// <summary>In degrees: at most, for each metre beyond the floor, and a second.</summary>
    const float MostLift = 62, LiftEach = 75, LiftSpeed = 320;

    /// <summary>From the spot to the machine's front edge.</summary>
    const float Front = 0.45f;

    /// <summary>What one look finds at most.</summary>
    const int Most = 25;

    /// <summary>The model; where its spot is, the machine works.</summary>
    public CleanerLook cleaner = null!;

    /// <summary>For a machine that looks different when its player flies.</summary>
    public AladdinSprayVacuumOptimizer? aladdinOptimizer;

    /// <summary>Touches carpets, but does nothing to them.</summary>
    public bool isFrozen;

    /// <summary>The layer on which carpets wait for it.</summary>
    public int layersToClean;

    /// <summary>Heard while it works.</summary>
    public SoundSource audioSource = null!;

    /// <summary>Whether it rests while the player stands.</summary>
    public bool playFxOnlyWhenMoving = true;

    /// <summary>Where it hangs on the player, on foot and on a flying carpet.</summary>
    public Vector3 normalPos, aladdingPos;

    protected readonly Collider[] Results = new Collider[Most];

    bool _hasHittingCarpet;

    /// <summary>Whoever pushes it.</summary>
    protected IMovingCharacter MovingCharacter { get; private set; } = null!;

    /// <summary>Where it touches the floor.</summary>
    public SceneObject CleaningSpot => cleaner.Spot;

    public virtual void OnCarpetUpgradeValuesChanged((CarpetUpgradeType Type, float Value) upgrade) { }

    /// <summary>Lets the model follow the upgrades.</summary>
    public abstract void ChangeSize();

    public void AdjustPos(SkinTypes skin)
    {
        Object.LocalPosition = skin == SkinTypes.Ottoman ? aladdingPos : normalPos;
        aladdinOptimizer?.Optimize(skin);
    }

    /// <summary>One frame of work on what it touches.</summary>
    public abstract void Clean();

    /// <summary>Whether it touches a carpet that waits for it.</summary>
    public abstract bool IsHittedCarpet();

    /// <summary>Lets the machine rest while the player stands. Gets and returns whether it rests.</summary>
    public virtual bool HandleStoppingCondition(bool isPaused)
    {
        bool isMoving = MovingCharacter.IsMoving;
        if (isMoving && !isPaused) return false;
        SetFx(isMoving);
        return !isMoving;
    }

    protected override void OnCreate() => MovingCharacter = FindInParents<IMovingCharacter>()!;

    protected override void OnEnable()
    {
        AdjustPos(PersistManager.Instance.LastSelectedSkinType);
        CarpetUpgradeController.OnCarpetPlayerUpgraded += OnCarpetUpgradeValuesChanged;
        CharacterSwitcher.OnCharacterSwitched += AdjustPos;
        ChangeSize();
    }

    /// <summary>Put back on its stand it is silent at once.</summary>
    protected override void OnDisable()
    {
        CarpetUpgradeController.OnCarpetPlayerUpgraded -= OnCarpetUpgradeValuesChanged;
        CharacterSwitcher.OnCharacterSwitched -= AdjustPos;
        if (_hasHittingCarpet) Leave();
    }

    protected override void OnFrame()
    {
        KeepOffWalls();
        if (!IsHittedCarpet())
        {
            if (_hasHittingCarpet) Leave();
            return;
        }
        if (!_hasHittingCarpet)
        {
            _hasHittingCarpet = true;
            if (playFxOnlyWhenMoving) StartRoutine(WatchMovement());
            SetFx(true);
            CarpetManager.OnCarpetHitStateChanged.Raise(true);
        }
        if (!isFrozen) Clean();
    }

    /// <summary>The station whose cloth it touches, if that lies on its layer.</summary>
    protected CarpetPaint? FindCloth(float radius) =>
        Physics.OverlapSphere(CleaningSpot.Position, radius, Results, layersToClean) > 0 ? Results[0].Find<CarpetPaint>() : null;

    /// <summary>Works on a cloth, and sounds the brighter the nearer that is to its end.</summary>
    protected void WorkOn(CarpetPaint cloth)
    {
        cloth.CountWork();
        audioSource.Pitch = 1 + cloth.Progress * PitchRise;
    }

    /// <summary>All of it: what one sees, hears and feels.</summary>
    protected void SetFx(bool isOn)
    {
        ShowFx(isOn);
        if (!isOn) audioSource.Stop();
        else if (PersistManager.Instance.SoundsEnabled && !audioSource.IsPlaying) audioSource.Play();
    }

    protected void ShowFx(bool isOn)
    {
        cleaner.IsWorking = isOn;
        FeedbackManager.Instance.SetContinuousHaptic(isOn && PersistManager.Instance.HapticsEnabled, HapticAmplitude, HapticFrequency);
    }

    /// <summary>How much larger the model is by now. It grows with every third purchase only.</summary>
    protected static float GrowthOf(CarpetUpgradeType type)
    {
        const int step = 3;
        if (!GameManager.configs.carpetUpgrades.TryGetValue(type, out var upgrade) || upgrade.valuesPerLevel is not { Count: > 0 } values) return 1;
        int level = CarpetUpgradeController.Instance.GetCurrentLevelOfUpgrade(type) / step * step;
        return values[Math.Min(level, values.Count - 1)] / values[0];
    }

    /// <summary>Before a wall it is tipped up rather than pushed through.</summary>
    void KeepOffWalls()
    {
        var spot = CleaningSpot.Position + CleaningSpot.Rotation.Rotate(Vector3.UnitZ) * Front;
        float lift = Navigation.Sample(spot, CleanerModels.Reach * 2) is { } floor
            ? MathF.Min(Vector3.Distance(floor, spot with { Y = floor.Y }) * LiftEach, MostLift)
            : MostLift;
        cleaner.Lift = Numbers.MoveTowards(cleaner.Lift, lift, Clock.Delta * LiftSpeed);
    }

    void Leave()
    {
        _hasHittingCarpet = false;
        SetFx(false);
        CarpetManager.OnCarpetHitStateChanged.Raise(false);
    }

    IEnumerator WatchMovement()
    {
        bool isPaused = false;
        while (_hasHittingCarpet)
        {
            isPaused = HandleStoppingCondition(isPaused);
            yield return Wait.EndOfFrame;
        }
    }
}
