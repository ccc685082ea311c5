namespace _Game.Scripts;

/// <summary>What a character that isn't steered by the player is there for.</summary>
public enum AIBrainType
{
    None, Idle, Worker, SuperWorker, Customer, SelfCustomer, VipCustomer, ShoeCustomer, ShoeWorker, ShoeSelfCustomer, CarpetCustomer, CarpetWorker,
}
