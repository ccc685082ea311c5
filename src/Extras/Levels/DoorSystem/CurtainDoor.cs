namespace _Game.Scripts;

/// <summary>A door that draws its curtains aside.</summary>
public sealed class CurtainDoor : DoorSystem.Door
{
    const float DrawSeconds = 0.35f, DrawnScale = 0.23f;

    /// <summary>The curtains, each of which hangs from its outer edge.</summary>
    public List<SceneObject> curtains = [];

    public override void OpenGates() => Draw(new(DrawnScale, 1, 1));

    public override void CloseGates() => Draw(Vector3.One);

    void Draw(Vector3 scale)
    {
        foreach (var curtain in curtains)
        {
            Tweens.Kill(curtain);
            curtain.ScaleTo(scale, DrawSeconds);
        }
    }
}
