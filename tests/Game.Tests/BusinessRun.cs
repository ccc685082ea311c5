namespace Quenvar.Tests;

/// <summary>A whole game in which the player comes to one business.</summary>
public abstract class BusinessRun(SceneType business) : GameRun
{
    protected void Enter(string settings = PlainSettings, float frameSeconds = 1 / 60f)
    {
        Start(settings, frameSeconds);
        Arrive();
    }

    /// <summary>After a start, whose game may go on elsewhere.</summary>
    protected void Arrive()
    {
        WaitAndVisit(business);
        WaitForDoors();
    }
}
