namespace Quenvar.Playthrough;

/// <summary>Plays with nothing but what a player has: a stick and taps.</summary>
abstract class Bot
{
    /// <summary>Close enough to a goal to stop.</summary>
    const float ArrivalDistance = 0.25f;

    /// <summary>Called before every frame.</summary>
    public abstract void Play(PlayerHands hands);

    /// <summary>
    /// When a person plays instead, the bot has no hands: it only sets out what there is to see, until this is true and the person begins.
    /// </summary>
    public virtual bool HasSetOut =>
        Scenes.IsAnyLoaded && !Scenes.FindByName("SplashPicture") && !(SceneManager.Instance && SceneManager.Instance.isSceneChanging);

    /// <summary>Long rests belong to what it does. With others they are an error.</summary>
    public virtual bool MayRest => false;

    /// <summary>Nothing is left to do, so that the run ends early.</summary>
    public virtual bool IsDone => false;

    /// <summary>Figures of its own for the table at the end.</summary>
    public virtual IEnumerable<(string Name, float Value)> Figures => [];

    /// <summary>Whether the player is somewhere and not behind the doors between two scenes.</summary>
    protected static bool CanPlay => GameManager.Instance && SceneController.Instance && !SceneManager.Instance.isSceneChanging;

    /// <summary>Sets out for a business once the game can be played; true when there.</summary>
    protected static bool Enter(SceneType business)
    {
        if (!CanPlay) return false;
        if (SceneController.activeSceneType == business) return true;
        SceneManager.Instance.ChangeScene(business);
        return false;
    }

    /// <summary>Steers straight towards a place; true once there, with the stick let go.</summary>
    protected static bool Walk(PlayerHands hands, SceneObject walker, Vector3 goal)
    {
        var offset = (goal - walker.Position).Flat();
        bool isThere = offset.Length() < ArrivalDistance;
        hands.Stick = isThere ? Vector2.Zero : new Vector2(offset.X, offset.Z).Normalised();
        return isThere;
    }
}
