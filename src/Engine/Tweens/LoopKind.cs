namespace Quenvar.Engine;

/// <summary>How a repeated tween goes on: from the start again, back and forth, or further by the same step.</summary>
public enum LoopKind { Restart, Yoyo, Incremental }
