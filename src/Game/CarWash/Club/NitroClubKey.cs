namespace _Game.Scripts;

/// <summary>A key of the club on the floor. Its spawner throws it; it can be taken as soon as it lies, and is gone when the scene is left.</summary>
public sealed class NitroClubKey : Component
{
    public Currency currency = null!;

    /// <summary>In the air, or taken.</summary>
    bool _isCollected;

    public bool IsCollected => _isCollected;

    public void OnSpawned()
    {
        SceneManager.onSceneChangeStarted += OnSceneLeft;
        _isCollected = true;
    }

    public void SetCollectable() => _isCollected = false;

    public void Collected()
    {
        _isCollected = true;
        OnDespawned();
        CarWashSceneController.Current.nitroClubProgressBar.AddKey(Position);
        IdleInventory.EarnMoney(1, currency);
    }

    public void OnDespawned()
    {
        SceneManager.onSceneChangeStarted -= OnSceneLeft;
        Pool.Return(this);
    }

    void OnSceneLeft(SceneType left) => OnDespawned();
}

/// <summary>Can take keys where he stands.</summary>
public interface ICanCollectNitroKeys : IHasTransform, ICanTick;

/// <summary>Takes the keys around the player. Owned by his brain in the car wash, which lends it its frames.</summary>
public sealed class NitroClubKeyCollector
{
    const float Radius = 2, Distance = 3;
    const int FramesBetweenLooks = 3;

    readonly Hit[] _hits = new Hit[25];
    ICanCollectNitroKeys _canCollectNitroKeys = null!;

    public void Resolve(ICanCollectNitroKeys player)
    {
        _canCollectNitroKeys = player;
        player.OnTick += Tick;
    }

    public void Tick()
    {
        if (Clock.Frame % FramesBetweenLooks != 0) return;
        int count = Physics.SphereCast(_canCollectNitroKeys.Transform.Position, Radius, Vector3.UnitY, Distance, _hits, NitroClubLayer.Mask);
        for (int i = 0; i < count; i++)
            if (_hits[i].Collider.Find<NitroClubKey>() is var key && key && !key.IsCollected) key.Collected();
    }
}

/// <summary>Keys have a layer of their own, so that looking for them finds nothing else.</summary>
public static class NitroClubLayer
{
    public static readonly int Number = Layers.Add("NitroKey");

    public static int Mask => 1 << Number;
}
