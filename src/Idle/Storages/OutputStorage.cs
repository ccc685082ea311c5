namespace PlovikStudio.ArcadeIdleSystem.Storages;

/// <summary>A storage that stacks take from.</summary>
public class OutputStorage : Storage;
