/*
 * Adds up standing time on the floor mark, then plays a sound and opens the window once. Walker
 * and Window must be set before the first contact, and the mark must be on hand when the zone is
 * created.
 */
namespace Quenvar.Playthrough;

/// <summary>Fills while somebody stands still in it and then opens the window. Hears its own contacts.</summary>
sealed class GalleryZone : Component
{
    const float SecondsToFill = 1;

    public GalleryWalker Walker = null!;
    public GalleryWindow Window = null!;

    FloorMark _mark = null!;
    bool _isDone;

    protected override void OnCreate() => _mark = Find<FloorMark>()!;

    protected override void OnTriggerStay(Collider other)
    {
        if (_isDone || !Walker.IsStanding) return;
        // Walking pauses the filling without emptying it. A step of 0.02 seconds adds 0.02, so
        // about 50 steps fill the mark.
        _mark.FilledShare = MathF.Min(1, _mark.FilledShare + Clock.Delta / SecondsToFill);
        if (_mark.FilledShare < 1) return;
        _isDone = true;
        Walker.Find<SoundSource>()!.PlayOneShot(SoundTable.FindSound("ZoneUnlock"));
        Window.Show();
    }

    protected override void OnTriggerExit(Collider other)
    {
        // After a full mark, the zone has to be left before it can open the window again.
        _mark.FilledShare = 0;
        _isDone = false;
    }
}
