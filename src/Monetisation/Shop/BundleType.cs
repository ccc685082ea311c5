namespace _Game.Scripts;

/// <summary>The packs of the shop. Values are kept.</summary>
public enum BundleType { Pack1, Pack2, FairyPack, BarbiePack, BarbieKenPack, WorkerBoost = 7 }
