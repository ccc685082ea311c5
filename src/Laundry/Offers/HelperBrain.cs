namespace Quenvar.Laundry;

/// <summary>Somebody who waves from his place until his offer is taken, and works from then on. Hears the offer's channel while he is on.</summary>
public abstract class HelperBrain : WalkingBrain, IGameEventListener<object?>
{
    const int AvoidancePriority = 51;

    static readonly Wait WaveWait = Wait.Seconds(4);

    /// <summary>The offer by which the helper is hired.</summary>
    public NonConsumableRewardOffer rewardOffer = null!;

    protected bool IsDestinationReach => Agent.HasArrived;

    public override void ResolveDependencies()
    {
        Character.LoadData();
        Agent = Find<GroundAgent>()!;
        Agent.Priority = AvoidancePriority;
        ResolveAnimatorDependencies();
        var kind = (WorkerItem)Character.characterItem;
        TakeGait(kind);
        Agent.Speed = Character.PersistData.movementSpeed;
        rewardOffer.Init();
    }

    /// <summary>Called when any lasting offer was taken; the helper starts working if it was his.</summary>
    public void OnEventRaised(object? offer)
    {
        if (offer is not NonConsumableRewardOffer taken || taken.idleItem.id != Character.characterItem.id) return;
        aiState = AIState.Idle;
        StartWorking();
    }

    protected abstract void StartWorking();

    protected override void OnCreate() => ResolveDependencies();

    protected override void OnEnable()
    {
        rewardOffer.onRewardOffer?.RegisterListener(this);
        if (!rewardOffer.IsUnlocked) StartRoutine(Wave());
    }

    protected override void OnDisable() => rewardOffer.onRewardOffer?.UnregisterListener(this);

    protected override void OnPhysicsStep() => OnMovementTick.Raise(Agent.Velocity);

    protected IEnumerator Wave()
    {
        aiState = AIState.HandWave;
        while (aiState == AIState.HandWave)
        {
            if (CharacterAnimatorController is WorkerAnimationController animator) animator.SetAIStateTrigger();
            yield return WaveWait;
        }
    }
}
