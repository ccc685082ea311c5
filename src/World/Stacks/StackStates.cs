namespace _Game.Scripts;

/// <summary>How full a carried stack is. The order differs from that of storages: never cast one into the other.</summary>
public enum StackStates { Idle, Full, Empty }
