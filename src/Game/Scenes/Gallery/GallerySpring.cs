using PlovikStudio.ArcadeIdleSystem.Storages;
using PlovikStudio.ArcadeIdleSystem.Utils;
using Quenvar.Engine;

namespace Quenvar.Gallery;

/// <summary>Keeps the storage beside it full of its kind, from its first frame on.</summary>
public sealed class GallerySpring : Component
{
    const int Endless = 1_000_000;
    const float Flight = 0.3f;

    protected override void OnStart()
    {
        var storage = Find<Storage>()!;
        StartRoutine(storage.GenerateItems(storage.currencies[0].template!, Object, Endless, ProduceMethod.JumpOut, Flight));
    }
}
