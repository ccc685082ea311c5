/*
 * Moves a pooled customer through the shop one dot at a time. SetDot reserves a place and must
 * come before Movement, which sends the agent there; OnFrame notices the arrival and lets Stop
 * align the customer, mark the dot and seat him if it is a chair. GetOutOfCurrentLine undoes the
 * sitting and asks the controller for the next move. When the dot was an end dot, OnFrame cleans
 * the customer up and returns him to the pool instead.
 */
using System.Numerics;
using PlovikStudio.ArcadeIdleSystem.Characters;
using PlovikStudio.Managers;
using Quenvar.Engine;

namespace _Game.Scripts.Carpet;

/// <summary>
/// A customer of the carpet shop, who walks from place to place as the controller says, turns there, sits down on chairs, and goes back to the
/// pool at the exit.
/// </summary>
public sealed class CarpetCustomerBrain : CharacterBrain, INavmeshUser, IMovingCharacter, IHasCustomerStacker
{
    const float StoppingDistance = 0.5f, TurnSeconds = 0.5f, SitSeconds = 0.25f, SeatBehind = -0.6f;

    static readonly int IsSitting = NameHash.Of("IsSitting");

    public CarpetCustomerType carpetCustomerType;

    /// <summary>Where it stands, or is on the way to.</summary>
    public CarpetLineDot? carpetRoadDot;

    /// <summary>Above its head, before it gets its carpet and after.</summary>
    public SceneObject sadFx = null!, happyFx = null!;

    CustomerModelSelector _customerModelSelector = null!;
    bool _isLeaving;

    /// <summary>
    /// Constant even while the agent walks; the real velocity goes out through OnMovementTick each
    /// frame.
    /// </summary>
    public bool IsMoving => false;
    public SceneObject Transform => Object;
    public Vector3 AppliedMovementVector => Vector3.Zero;
    public override Action<Vector3>? OnMovementTick { get; set; }
    public Action<float>? OnSpeedChange { get; set; }
    public float AnimationSpeed { get; set; } = 1;
    public NavAgent Agent { get; private set; } = null!;
    public IdleStack IdleStack => CustomerStacker;
    public CustomerStacker CustomerStacker { get; set; } = null!;

    /// <summary>
    /// Being within the stop distance is not enough: the agent must also have no path left or stand
    /// perfectly still, so a customer who is still gliding in has not arrived.
    /// </summary>
    public bool IsDestinationReach =>
        Agent.Enabled && Agent.DistanceLeft <= Agent.StopDistance && (!Agent.HasPath || Agent.Velocity == Vector3.Zero);

    SceneObject Model => _customerModelSelector.Object;

    public override void ResolveDependencies()
    {
        _customerModelSelector = FindInChildren<CustomerModelSelector>(inactive: true)!;
        // The cast throws unless the character's stacker is a CustomerStacker.
        CustomerStacker = (CustomerStacker)Stacker!;
        Agent = Find<NavAgent>()!;
        ResolveAnimatorDependencies();
        // Comes before the speed is set below, which is read from PersistData.
        Character.LoadData();
        CustomerStacker.ResolveDependencies();
        Agent.Speed = Character.PersistData.movementSpeed;
        Agent.Acceleration = ((PlovikStudio.ArcadeIdleSystem.Items.WorkerItem)Character.characterItem).acceleration;
    }

    public void OnSpawn()
    {
        _customerModelSelector.PickRandom();
        CustomerStacker.SetCharacterItems();
        CustomerStacker.CollectInStart();
        Agent.StopDistance = StoppingDistance;
        sadFx.Active = true;
        happyFx.Active = false;
    }

    public void OnDespawn()
    {
        CustomerStacker.collectOnSpawn = true;
        _isLeaving = false;
        CustomerStacker.Clear();
        CustomerStacker.InitFields();
    }

    /// <summary>Leaves the place it has and takes another.</summary>
    public void SetDot(CarpetLineDot dot)
    {
        // The old place is freed before the new one is taken. Given the same dot again, the
        // customer thus leaves it occupied but not yet arrived at.
        if (carpetRoadDot)
        {
            carpetRoadDot.isOccupied = false;
            carpetRoadDot.hasCustomerArrived = false;
        }
        carpetRoadDot = dot;
        dot.isOccupied = true;
        // Decides what OnFrame does on arrival: stop at the dot, or go back to the pool.
        _isLeaving = dot.carpetLineDotType == CarpetLineDotType.EndDot;
    }

    /// <summary>Walks to its place.</summary>
    public void Movement()
    {
        if (carpetRoadDot!.carpetLineDotType == CarpetLineDotType.PickUpDot)
        {
            sadFx.Active = false;
            happyFx.Active = true;
        }
        // Ends a move or turn still running from Stop, which would pull against the agent.
        Tweens.Kill(Object);
        Agent.GoTo(carpetRoadDot.Position);
        aiState = AIState.Run;
    }

    /// <summary>It is done where it stands, and goes on.</summary>
    public void GetOutOfCurrentLine()
    {
        // Object carries the move and turn, Model the slide onto the seat; they are separate tween
        // targets, so both have to be killed.
        Tweens.Kill(Object);
        Tweens.Kill(Model);
        Sit(false);
        // Takes back the shift onto the seat, or the model would walk on 0.6 behind its own
        // object.
        Model.LocalPosition = Vector3.Zero;
        CarpetCustomerController.Instance.MoveLine(carpetRoadDot!.carpetLineDotType, this);
    }

    protected override void OnCreate() => ResolveDependencies();

    protected override void OnFrame()
    {
        OnMovementTick.Raise(Agent.Velocity);
        // Both ways of arriving set the state to Idle, so one walk is handled once, though the
        // distance test stays true in later frames.
        if (aiState != AIState.Run || !IsDestinationReach) return;
        if (!_isLeaving)
        {
            Stop();
            return;
        }
        carpetRoadDot = null;
        aiState = AIState.Idle;
        OnDespawn();
        Pool.Return(Character);
    }

    /// <summary>Takes the last half step while it turns.</summary>
    void Stop()
    {
        // The agent lets go of its path first, since tweens move the object from here on.
        Agent.DropPath();
        Tweens.Kill(Object);
        aiState = AIState.Idle;
        // The callback below runs half a second later and uses this local, whatever the field
        // holds by then.
        var dot = carpetRoadDot!;
        // Covers the up to 0.5 that the agent stopped short. Only X and Z come from the dot; the
        // height stays the customer's own.
        Object.MoveTo(dot.Position with { Y = Position.Y }, TurnSeconds);
        Object.RotateTo(dot.Rotation, TurnSeconds).OnComplete(() =>
        {
            // Set only after the turn, so a dot can be occupied for a while before its customer
            // counts as arrived.
            dot.hasCustomerArrived = true;
            if (dot.carpetLineDotType == CarpetLineDotType.PickUpDot) CleanManager.OnCustomerGetsInPickUp.Raise(this);
            if (dot.carpetLineDotType != CarpetLineDotType.ChairDot) return;
            Sit(true);
            Model.LocalMoveZTo(SeatBehind, SitSeconds);
        });
    }

    void Sit(bool isSitting)
    {
        if (CharacterAnimatorController is var animator && animator) animator.SetAnimBool(IsSitting, isSitting);
    }
}
