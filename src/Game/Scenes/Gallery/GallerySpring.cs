using PlovikStudio.ArcadeIdleSystem.Items;
using PlovikStudio.ArcadeIdleSystem.Storages;
using Quenvar.Content;
using Quenvar.Engine;

namespace Quenvar.Gallery;

/// <summary>Keeps the storage beside it full of clean clothes, from its first frame on.</summary>
public sealed class GallerySpring : Component
{
    const int Endless = 1_000_000;
    const float Flight = 0.3f;

    protected override void OnStart() =>
        StartRoutine(Find<Storage>()!.GenerateItems(Pieces.CleanCloth, Object, Endless, ProduceMethod.JumpOut, Flight));
}
