using Quenvar.Art.Carpet;

namespace _Game.Scripts.Carpet.CarpetMachines;

/// <summary>The machine that lays dabs of foam on carpets, which go on swelling behind it.</summary>
public sealed class CarpetFoamerMachine : CarpetClothMachine
{
    /// <summary>The share of dabs that are heard.</summary>
    const float PopShare = 0.3f;

    /// <summary>Radius of the brush, and of a dab at first and in the end.</summary>
    public float foamerRadius = 0.5f, startRadius = 0.3f, endRadius = 1;

    /// <summary>Seconds in which a dab swells.</summary>
    public float scaleDuration = 2;

    /// <summary>The share of a dab that is firm; the rest is its soft edge.</summary>
    public float hardness = 0.2f;

    /// <summary>Seconds from dab to dab, and since the last one.</summary>
    float _dabPause = 1, _secondsSinceDab;

    public override void OnCarpetUpgradeValuesChanged((CarpetUpgradeType Type, float Value) upgrade)
    {
        if (upgrade.Type != CarpetUpgradeType.FoamSize) return;
        endRadius = upgrade.Value;
        ChangeSize();
    }

    public override void ChangeSize() => cleaner.Head.LocalScale = new(
        HundredfoldModels.RestScale * MathF.Min(LaundryRemoteConfig.Current.foamerMachineMaxScale, GrowthOf(CarpetUpgradeType.FoamSize)));

    /// <summary>Ends what is seen of the work while the player stands, but not its sound, as foam keeps coming.</summary>
    public override bool HandleStoppingCondition(bool isPaused)
    {
        bool isMoving = MovingCharacter.IsMoving;
        if (isMoving && !isPaused) return false;
        SetFxWithoutSound(isMoving);
        return !isMoving;
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        _dabPause = LaundryRemoteConfig.Current.foamHitCoolDown;
    }

    protected override void OnEnable()
    {
        endRadius = CarpetUpgradeController.Instance.GetCurrentValueOfUpgrade(CarpetUpgradeType.FoamSize);
        base.OnEnable();
    }

    protected override CarpetCloth? FindTouchedCloth() => FindClothWithin(foamerRadius);

    protected override void Work(CarpetCloth cloth, Vector3 lastSpot)
    {
        KeepWorkingOn(cloth);
        _secondsSinceDab += Clock.Delta;
        if (_secondsSinceDab <= _dabPause) return;
        _secondsSinceDab = 0;
        if (GameRandom.Cosmetic.Float(0, 1) < PopShare) SoundManager.Instance.PlayBubbleExplodeSound();
        cloth.LayDab(CleaningSpot.Position, new Vector2(startRadius, endRadius), scaleDuration, 1 - hardness);
    }
}
