namespace PlovikStudio.ArcadeIdleSystem.Buildings;

/// <summary>A building and the camera that shows it.</summary>
public sealed record BuildingCamMatcher(Building building, CameraShot cmCam);
