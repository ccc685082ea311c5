namespace _Game.Scripts.Carpet;

/// <summary>Whom a chair is for. Anybody sits on any; their number says how many of a kind may come.</summary>
public enum CarpetChairDotType { Normal, Vip, Bug, Repair }
