namespace _Game.Scripts;

/// <summary>Kinds of customers in the carpet shop. Stands here because each carpet knows whose it is.</summary>
public enum CarpetCustomerType { Normal, Vip, Bug, Repair }
