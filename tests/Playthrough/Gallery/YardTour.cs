/*
 * Puts its object at one of eight places by game time and aims a following camera shot, made in
 * OnCreate, from there.
 */
using System.Numerics;
using Quenvar.Engine;
using Quenvar.Places;

namespace Quenvar.Playthrough;

/// <summary>Takes a visitor from place to place, with the camera behind.</summary>
sealed class YardTour : Component
{
    const float Stay = 7.5f;

    static readonly Vector3[] Places =
    [
        new(26.6f, 0, 3), new(-8.4f, 0, -6.5f), new(4.2f, 0, -6.2f), new(-24.3f, 0, -6.4f), new(20.9f, 0, -6), new(-2.2f, 0, -11.6f),
        new(-3.5f, 0, 15.2f), new(-13.6f, 0, -12.8f),
    ];

    CameraShot _shot = null!;

    protected override void OnCreate() => Scenes.Create("Shot", build: made => _shot = made.Add<CameraShot>(shot =>
    {
        shot.Follow = Object;
        shot.Distance = CarWashPlan.CameraDistance;
        shot.FieldOfView = CarWashPlan.CameraLens;
        shot.Priority = 1;
    }));

    protected override void OnFrame()
    {
        // The half added shortens the first stay to 3.75 seconds; the others last 7.5, and a full
        // circle takes 60.
        Position = Places[(int)(Clock.GameTime / Stay + 0.5) % Places.Length];
        // Runs from -1 at the left edge to 1 at the right, so the camera looks straight ahead in
        // the middle.
        float way = Numbers.InverseLerp(CarWashPlan.Left, CarWashPlan.Right, Position.X) * 2 - 1;
        _shot.Object.EulerAngles = new(CarWashPlan.CameraPitch, way * CarWashPlan.CameraTurn, 0);
    }
}
