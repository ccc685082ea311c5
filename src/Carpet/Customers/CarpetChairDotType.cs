namespace _Game.Scripts.Carpet;

/// <summary>
/// The kind of customer for whom a chair counts, with the same numbers as <see cref="CarpetCustomerType"/>.
/// Anybody sits on any; the number of chairs says how many of a kind may come.
/// </summary>
public enum CarpetChairDotType { Normal, Vip, Bug, Repair }
