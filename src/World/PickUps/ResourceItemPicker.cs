namespace _Game.Scripts;

/// <summary>Attracts whatever can be picked up around it, every few frames. Stands on the player where things lie about.</summary>
public sealed class ResourceItemPicker : Component
{
    const int FramesBetweenChecks = 5, MaxResults = 100;

    /// <summary>The layers on which things to pick up are looked for.</summary>
    public int targetMask = PhysicsLayers.AllMask;

    public float radius = 2.5f, jumpPower = 1, jumpDuration = 0.3f;

    /// <summary>Nothing is picked up, because somebody keeps the player busy.</summary>
    public bool checkLock;

    readonly Collider[] _results = new Collider[MaxResults];

    public void CheckRange()
    {
        int count = Physics.OverlapSphere(Position, radius, _results, targetMask);
        for (int i = 0; i < count; i++)
        {
            var found = _results[i].Find<ICollectible>();
            if (found.IsAlive() && found.CanTrack) found.StartTracking(Object, jumpDuration, jumpPower);
        }
    }

    protected override void OnFrame()
    {
        if (!checkLock && Clock.Frame % FramesBetweenChecks == 0) CheckRange();
    }
}
