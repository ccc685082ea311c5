namespace _Game.Scripts;

/// <summary>How a VIP looks. The numbers are the order of its models.</summary>
public enum VipCustomerType { Maverick, Starlet, Headliner }
