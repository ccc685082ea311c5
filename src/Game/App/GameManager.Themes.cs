/*
 * Keeps the shared environment controller, which is null until assigned.
 */
using _Game.Scripts;

namespace PlovikStudio.Managers;

public sealed partial class GameManager
{
    public EnvironmentController environmentController = null!;
}
