namespace _Game.Scripts;

/// <summary>Lists the obstacles that there were on its first frame. Belongs into scenes that are made of levels.</summary>
public sealed class ObstacleManager : Singleton<ObstacleManager>
{
    public List<Obstacle> obstacles = [];

    protected override void OnStart() => obstacles = Scenes.FindAll<Obstacle>();
}
