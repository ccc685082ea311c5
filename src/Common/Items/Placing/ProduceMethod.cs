namespace PlovikStudio.ArcadeIdleSystem.Utils;

/// <summary>How a storage places a new piece.</summary>
public enum ProduceMethod { InPlace, JumpOut, LocalMove, Custom }
