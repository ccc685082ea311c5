namespace _Game.Scripts.Carpet;

/// <summary>A customer of the carpet shop, who walks from place to place as the controller says and sits down on chairs.</summary>
public sealed class CarpetCustomerBrain : LineCustomerBrain<CarpetLineDot>
{
    const float LastStepSeconds = 0.5f, SitSeconds = 0.25f, SeatOffset = -0.6f;

    static readonly int SittingFlag = NameHash.Of("IsSitting");

    public CarpetCustomerType carpetCustomerType;

    /// <summary>Signs above the customer's head: until his carpet is clean, and from then on.</summary>
    public SceneObject sadFx = null!, happyFx = null!;

    /// <summary>Holds all figures of the customer, which sit down together.</summary>
    public SceneObject model = null!;

    /// <summary>Carpets that he takes home: as many as he has brought, or the one for which he came back with empty hands.</summary>
    public int CarpetCount => CustomerStacker.collectOnSpawn ? LaundryRemoteConfig.Current.carpetCustomerStackCapacity : 1;

    public override void OnSpawn()
    {
        base.OnSpawn();
        sadFx.Active = true;
        happyFx.Active = false;
    }

    public override void OnDespawn()
    {
        CustomerStacker.collectOnSpawn = true;
        base.OnDespawn();
    }

    public override void SetDot(CarpetLineDot dot)
    {
        if (Dot) Dot.hasCustomerArrived = false;
        base.SetDot(dot);
        IsLeaving = dot.carpetLineDotType == CarpetLineDotType.EndDot;
    }

    public override void Movement()
    {
        if (Dot!.carpetLineDotType == CarpetLineDotType.PickUpDot)
        {
            sadFx.Active = false;
            happyFx.Active = true;
        }
        base.Movement();
    }

    /// <summary>Lets the customer go on, because he is done where he stands or sits.</summary>
    public void GetOutOfCurrentLine()
    {
        Tweens.Kill(Object);
        Tweens.Kill(model);
        Sit(false);
        model.LocalPosition = default;
        CarpetCustomerController.Instance.MoveLine(Dot!.carpetLineDotType, this);
    }

    /// <summary>Takes the customer's last half step while he turns.</summary>
    protected override void Stop()
    {
        base.Stop();
        Object.MoveTo(Dot!.Position with { Y = Position.Y }, LastStepSeconds);
    }

    protected override void OnRotateComplete()
    {
        Dot!.hasCustomerArrived = true;
        if (Dot.carpetLineDotType == CarpetLineDotType.PickUpDot) CleanManager.InvokeOnCustomerGetsInPickUp(this);
        else if (Dot.carpetLineDotType == CarpetLineDotType.ChairDot)
        {
            Sit(true);
            model.LocalMoveZTo(SeatOffset, SitSeconds);
        }
    }

    void Sit(bool isSitting)
    {
        if (CharacterAnimatorController) CharacterAnimatorController.SetAnimBool(SittingFlag, isSitting);
    }
}
