namespace _Game.Scripts;

/// <summary>The packs of the shop. Their numbers are kept.</summary>
public enum BundleType { Pack1, Pack2, FairyPack, BarbiePack, BarbieKenPack, WorkerBoost = 7 }
