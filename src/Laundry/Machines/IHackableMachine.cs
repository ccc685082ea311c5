namespace PlovikStudio.ArcadeIdleSystem.Buildings;

/// <summary>A conveyor that a boost can speed up for a while.</summary>
public interface IHackableMachine
{
    void Hack(float speed);

    void RevertHack();
}
