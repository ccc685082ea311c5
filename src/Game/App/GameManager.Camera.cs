/*
 * Exposes the camera handler, which is null until assigned, through a read-only property.
 */
using _Game.Scripts;

namespace PlovikStudio.Managers;

public sealed partial class GameManager
{
    public CameraHandler cameraHandler = null!;

    public CameraHandler CameraHandler => cameraHandler;
}
