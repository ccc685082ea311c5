using Quenvar.Art.Carpet;

namespace _Game.Scripts.Carpet.CarpetMachines;

/// <summary>
/// A machine that the player pushes. Hangs on him and is on while he has it; then it works by itself,
/// every frame in which it touches a carpet that waits for it.
/// </summary>
public abstract class CarpetCleaningMachine : Component, ICarpetUpgradeListener
{
    const float HapticAmplitude = 0.22f, HapticFrequency = 0.07f;

    /// <summary>Units from the machine's spot to its front edge and, without upgrades, to its sides.</summary>
    const float FrontDistance = 0.45f, SideDistance = 0.6f;

    /// <summary>Most colliders that one look for carpets finds.</summary>
    const int MaxColliders = 25;

    /// <summary>The machine's model, which also holds the spot where it works.</summary>
    public CarpetMachineView cleaner = null!;

    /// <summary>Changes a machine that looks different when its player flies; null for others.</summary>
    public AladdinSprayVacuumOptimizer? aladdinOptimizer;

    /// <summary>The machine touches carpets, but does nothing to them.</summary>
    public bool isFrozen;

    /// <summary>The layers on which carpets wait for this machine.</summary>
    public int layersToClean;

    /// <summary>Plays the sound of the machine at work.</summary>
    public SoundSource audioSource = null!;

    /// <summary>Whether the machine rests while the player stands.</summary>
    public bool playFxOnlyWhenMoving = true;

    /// <summary>Where the machine hangs on the player, on foot and on a flying carpet.</summary>
    public Vector3 normalPos, aladdingPos;

    protected readonly Collider[] Results = new Collider[MaxColliders];

    bool _isTouchingCarpet;

    /// <summary>The one who pushes the machine.</summary>
    protected IMovingCharacter MovingCharacter { get; private set; } = null!;

    /// <summary>The spot where the machine touches the floor.</summary>
    public SceneObject CleaningSpot => cleaner.CleaningSpot;

    /// <summary>How far the machine reaches to either side of whoever pushes it, and before him.</summary>
    public Vector2 Extent =>
        new(SideDistance * cleaner.Head.LocalScale.X / HundredfoldModels.RestScale, CarpetMachineModels.Reach + FrontDistance);

    public virtual void OnCarpetUpgradeValuesChanged((CarpetUpgradeType Type, float Value) upgrade) { }

    /// <summary>Lets the machine's model follow the upgrades, if there are any for it.</summary>
    public virtual void ChangeSize() { }

    public void AdjustPos(SkinTypes skin)
    {
        Object.LocalPosition = PlayerSkins.RowOf(skin).HasCarpet ? aladdingPos : normalPos;
        aladdinOptimizer?.Optimize(skin);
    }

    /// <summary>Looks whether the machine touches a carpet that waits for it, and remembers that for <see cref="Clean"/>.</summary>
    public abstract bool IsHittedCarpet();

    /// <summary>Does one frame of work on what the machine touches.</summary>
    public abstract void Clean();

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

    /// <summary>Silences the machine at once when it is put back on its stand.</summary>
    protected override void OnDisable()
    {
        CarpetUpgradeController.OnCarpetPlayerUpgraded -= OnCarpetUpgradeValuesChanged;
        CharacterSwitcher.OnCharacterSwitched -= AdjustPos;
        if (_isTouchingCarpet) LeaveCarpet();
    }

    protected override void OnFrame()
    {
        if (!IsHittedCarpet())
        {
            if (_isTouchingCarpet) LeaveCarpet();
            return;
        }
        if (!_isTouchingCarpet)
        {
            _isTouchingCarpet = true;
            if (playFxOnlyWhenMoving) StartRoutine(WatchMovement());
            SetFx(true);
            CarpetManager.InvokeOnCarpetHitStateChanged(true);
        }
        if (!isFrozen) Clean();
    }

    /// <summary>Switches all that one sees, hears and feels of the machine at work.</summary>
    protected void SetFx(bool isOn)
    {
        SetFxWithoutSound(isOn);
        if (!isOn) audioSource.Stop();
        else if (PersistManager.Instance.SoundsEnabled && !audioSource.IsPlaying) audioSource.Play();
    }

    protected void SetFxWithoutSound(bool isOn)
    {
        cleaner.IsWorking = isOn;
        FeedbackManager.Instance.SetContinuousHaptic(isOn && PersistManager.Instance.HapticsEnabled, HapticAmplitude, HapticFrequency);
    }

    /// <summary>How much larger an upgrade has made the machine's model. It grows with every third purchase only.</summary>
    protected static float GrowthOf(CarpetUpgradeType type)
    {
        const int levelsPerGrowth = 3;
        if (CarpetUpgrades.ConfigurationOf(type)?.valuesPerLevel is not { Count: > 0 } values) return 1;
        int level = CarpetUpgradeController.Instance.GetCurrentLevelOfUpgrade(type) / levelsPerGrowth * levelsPerGrowth;
        return values[Math.Min(level, values.Count - 1)] / values[0];
    }

    void LeaveCarpet()
    {
        _isTouchingCarpet = false;
        SetFx(false);
        CarpetManager.InvokeOnCarpetHitStateChanged(false);
    }

    IEnumerator WatchMovement()
    {
        bool isPaused = false;
        while (_isTouchingCarpet)
        {
            isPaused = HandleStoppingCondition(isPaused);
            yield return Wait.EndOfFrame;
        }
    }
}
