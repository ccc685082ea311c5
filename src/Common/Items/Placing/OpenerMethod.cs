namespace PlovikStudio.ArcadeIdleSystem.Utils;

/// <summary>How the objects of a building appear when it opens.</summary>
public enum OpenerMethod { ScaleUp, ScaleUpDown, ScaleUpAtY, TransformUpRotate, Custom }
