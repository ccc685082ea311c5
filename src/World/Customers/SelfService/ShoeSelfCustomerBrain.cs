namespace _Game.Scripts;

/// <summary>Somebody who washes his shoes for himself: feeds them to a machine, gets them back clean and goes.</summary>
public class ShoeSelfCustomerBrain : LineCustomerBrain<SelfRoadDot>
{
    /// <summary>Distance at which the exit counts as reached: nobody sees the customer from there on.</summary>
    const float ExitDistance = 7;

    static readonly Wait HandWait = Wait.Seconds(0.35f), LeaveWait = Wait.Seconds(0.5f);

    public override void SetDot(SelfRoadDot dot)
    {
        base.SetDot(dot);
        var machine = dot.ShoeMachine;
        if (machine) machine.currentCustomer = this;
    }

    public override void OnDespawn()
    {
        CustomerStacker.onItemAdded -= CheckStacker;
        base.OnDespawn();
    }

    /// <summary>Sends the customer home with his shoes done; the others move up.</summary>
    public virtual void Exit()
    {
        var line = SelfCustomerController.Instance;
        Agent.StopDistance = ExitDistance;
        SetDot(line.selfCustomerRoad.exitPoint);
        IsLeaving = true;
        Movement();
        line.MoveLine();
    }

    protected override void Stop()
    {
        if (Dot!.isMachineDot)
        {
            CustomerStacker.onItemAdded -= CheckStacker;
            CustomerStacker.onItemAdded += CheckStacker;
        }
        base.Stop();
    }

    protected override void OnRotateComplete()
    {
        var machine = Dot!.ShoeMachine;
        if (machine) StartRoutine(Feed(machine));
    }

    /// <summary>Looks whether the customer may go: once his hands are full again, he has all his shoes back.</summary>
    protected virtual void CheckStacker()
    {
        if (CustomerStacker.HasFulled || CustomerStacker.CurrentStackState != StackStates.Full) return;
        CustomerStacker.HasFulled = true;
        CustomerStacker.onItemAdded -= CheckStacker;
        StartRoutine(Leave());
    }

    IEnumerator Feed(ShoeSelfMachine machine)
    {
        for (int left = CustomerStacker.allResItems.Count; left > 0; left--)
        {
            CustomerStacker.DropResourceItem(machine.inputStorage);
            yield return HandWait;
        }
    }

    IEnumerator Leave()
    {
        yield return LeaveWait;
        Exit();
    }
}
