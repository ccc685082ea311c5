namespace _Game.Scripts.Carpet;

/// <summary>Somebody who washes his carpet for himself: he puts it into a machine and waits until that sends him away.</summary>
public sealed class CarpetSelfCustomerBrain : ShoeSelfCustomerBrain
{
    const float LeaveDelay = 0.5f;

    /// <summary>Sends the customer home. Called by the machine once he has his carpet back.</summary>
    public override void Exit() => CoroutineExecuter.InvokeDelayed(this, LeaveDelay, base.Exit);

    /// <summary>Does nothing: full hands alone don't send this customer away.</summary>
    protected override void CheckStacker() { }

    protected override void OnRotateComplete()
    {
        if (!Dot!.isMachineDot || Dot.machine is not SelfCarpetMachine machine) return;
        machine.carpetSelfCustomerBrain = this;
        CustomerStacker.DropResourceItem(machine.inputStorage);
    }
}
