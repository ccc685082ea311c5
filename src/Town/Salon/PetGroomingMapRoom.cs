using PlovikStudio.ArcadeIdleSystem.Utils;

namespace _Game.Scripts;

/// <summary>What there is to see once the pet salon is bought: an arm that brushes to and fro, lamps that nod, and pets on a stroll.</summary>
public sealed class PetGroomingMapRoom : Component, IInitializedByBuilding
{
    const float SwingSeconds = 3, LampSwingDegrees = 30, PauseSeconds = 3, PopSeconds = 0.25f, RollSeconds = 0.7f;

    static readonly Vector3 ArmStartAngles = new(273, 269, 135), ArmEndAngles = new(90, 269, 135);

    public SceneObject movingArm = null!;
    public List<SceneObject> movingLights = [], petRoamingPoints = [];
    public List<PetOfferMovement> petOfferMovements = [];

    /// <summary>Furniture that pops up when the salon is bought.</summary>
    public List<SceneObject> furniture = [];

    /// <summary>Shutters that are closed until the salon is bought, and then roll up to where their origin is.</summary>
    public SceneObject shutters = null!;

    readonly List<Tween> _tweens = [];

    /// <summary>The roaming point given out last. Shared by all pets, so that no two go to the same place.</summary>
    int _pointIndex;

    /// <summary>Takes the next roaming point; each call takes another.</summary>
    public int GetNextRoamingPoint()
    {
        _pointIndex = (_pointIndex + 1) % petRoamingPoints.Count;
        return _pointIndex;
    }

    public void BuildingLoaded(IBuilding building)
    {
        bool isOpen = building.IsUnlocked;
        shutters.Active = !isOpen;
        foreach (var piece in furniture) piece.Active = isOpen;
        foreach (var pet in petOfferMovements) pet.Object.Active = isOpen;
        if (isOpen) Begin();
        else building.OnUnlocked.Add(Open);
    }

    protected override void OnDisable()
    {
        foreach (var tween in _tweens) tween.Kill();
        _tweens.Clear();
    }

    void Open()
    {
        shutters.ScaleYTo(0, RollSeconds).Ease(Ease.InOutSine).OnComplete(() => shutters.Active = false);
        ItemAnimation.ShowObjects(
            hasRandomDelay: true, PopSeconds, onComplete: null, OpenerMethod.ScaleUpDown, particle: null, objectsAfterLeap: null, furniture);
        foreach (var pet in petOfferMovements) pet.Object.Active = true;
        Begin();
    }

    void Begin()
    {
        movingArm.LocalEulerAngles = ArmStartAngles;
        Swing(movingArm, Angles.ToQuaternion(ArmEndAngles));
        foreach (var lamp in movingLights) Swing(lamp, lamp.LocalRotation * Angles.ToQuaternion(new(LampSwingDegrees, 0, 0)));
        foreach (var pet in petOfferMovements)
        {
            pet.OnReachedZone += Rest;
            Send(pet);
        }
    }

    void Swing(SceneObject part, Quaternion end) =>
        _tweens.Add(part.LocalRotateTo(end, SwingSeconds).Ease(Ease.InOutSine).Loops(Tween.EndlessLoops, LoopKind.Yoyo));

    void Rest(PetOfferMovement pet) => CoroutineExecuter.InvokeDelayedInGame(this, PauseSeconds, () => Send(pet));

    void Send(PetOfferMovement pet) => pet.MoveIntoZone(petRoamingPoints[GetNextRoamingPoint()]);
}
