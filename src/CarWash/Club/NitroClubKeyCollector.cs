namespace _Game.Scripts;

/// <summary>Somebody who can take keys of the club where he stands.</summary>
public interface ICanCollectNitroKeys : IHasTransform, ICanTick;

/// <summary>Takes the keys around the player. Owned by his brain in the car wash, which lends it its frames.</summary>
public sealed class NitroClubKeyCollector
{
    const float SearchRadius = 2, SearchHeight = 3;
    const int FramesBetweenLooks = 3;

    readonly CastHit[] _hits = new CastHit[25];
    ICanCollectNitroKeys _player = null!;

    public void Resolve(ICanCollectNitroKeys player)
    {
        _player = player;
        player.OnTick += Tick;
    }

    public void Tick()
    {
        if (Clock.Frame % FramesBetweenLooks != 0) return;
        int count = Physics.SphereCast(_player.Transform.Position, SearchRadius, Vector3.UnitY, SearchHeight, _hits, NitroKeyLayer.Mask);
        for (int i = 0; i < count; i++)
        {
            var key = _hits[i].Collider.Find<NitroClubKey>();
            if (key && !key.IsCollected) key.Collected();
        }
    }
}
