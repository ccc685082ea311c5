namespace _Game.Scripts;

/// <summary>Who brings a carpet.</summary>
public enum CarpetCustomerType { Normal, Vip, Bug, Repair }
