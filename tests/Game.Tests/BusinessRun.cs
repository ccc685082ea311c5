namespace Quenvar.Tests;

/// <summary>A whole game in which the player has come to one business.</summary>
public abstract class BusinessRun(SceneType business) : GameRun
{
    protected void Enter(string settings = PlainSettings, float frameSeconds = 1 / 60f)
    {
        Start(settings, frameSeconds);
        WaitAndVisit(business);
        World.Run(0.5f);
    }
}
