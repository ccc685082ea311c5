namespace PlovikStudio.ArcadeIdleSystem.Zones.Abstracts;

/// <summary>Marks what a snap zone can serve.</summary>
public interface IZoneResolver;
