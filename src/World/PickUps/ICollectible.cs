namespace _Game.Scripts;

/// <summary>Something that jumps to whoever comes near and belongs to him when it arrives.</summary>
public interface ICollectible
{
    /// <summary>The thing lies there for anybody.</summary>
    bool CanTrack { get; set; }

    /// <summary>The thing is on its way to somebody.</summary>
    bool CanCollect { get; set; }

    /// <summary>Sends the thing to somebody, if it lies there for anybody.</summary>
    void StartTracking(SceneObject target, float seconds, float jumpPower);

    /// <summary>Called when the thing has arrived.</summary>
    void GetCollected();
}
