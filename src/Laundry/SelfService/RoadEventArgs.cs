namespace _Game.Scripts;

/// <summary>A customer who washes for himself has stopped at his machine, or goes on.</summary>
public sealed record RoadEventArgs(
    LaundrySelfServiceRoadController laundrySelfServiceRoadController, FootRoad laundrySelfServiceRoad, bool isStopped, CameraShot? tutorialCam);
