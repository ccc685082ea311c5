namespace _Game.Scripts;

/// <summary>Kinds of customers in the carpet shop.</summary>
public enum CarpetCustomerType { Normal, Vip, Bug, Repair }
