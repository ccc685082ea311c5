namespace _Game.Scripts;

/// <summary>Something that jumps to whoever comes near and is his when it arrives.</summary>
public interface ICollectible
{
    /// <summary>It lies there for anybody.</summary>
    bool CanTrack { get; set; }

    /// <summary>It is on its way to somebody.</summary>
    bool CanCollect { get; set; }

    /// <summary>Sends it to somebody, if it lies there for anybody.</summary>
    void StartTracking(SceneObject target, float duration, float jumpPower);

    /// <summary>It has arrived.</summary>
    void GetCollected();
}
