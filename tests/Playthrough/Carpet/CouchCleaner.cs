/*
 * Takes up the couch that is current on the line, leads the player over its spots with the right
 * machine and counts it once it is clean. Update has to run before Work, since it alone picks up
 * the line and the couch; Count lets go of the couch again, which makes room for the next.
 */
namespace Quenvar.Playthrough;

/// <summary>Cleans the couch that waits, and counts those that are done.</summary>
sealed class CouchCleaner
{
    const float WorkDistance = 1.5f;

    readonly PathGuide _guide = new();
    CouchPathHandler? _line;
    Couch? _couch;

    public int CleanedCount { get; private set; }

    public bool IsWanted => _couch && _couch.CouchState is CouchStates.Dirty or CouchStates.Foamed;

    /// <summary>Called once a frame.</summary>
    public void Update()
    {
        if (!_line) _line = Scenes.FindFirst<CouchPathHandler>();
        var couch = _line ? _line.CurrentCouch : null;
        // Passing over a couch already taken up keeps Count from being subscribed to it on every
        // frame.
        if (couch == null || couch == _couch) return;
        _couch = couch;
        couch.onCouchCleaned += Count;
    }

    public void Work(PlayerHands hands)
    {
        if (!IsWanted) return;
        var couch = _couch!;
        // The distance from Dirty gives the machine's type: a dirty couch asks for type 0.
        var machine = Scenes.FindAll<CouchMachine>().Find(it => it.MachineType == (CouchMachine.MachineTypes)(couch.CouchState - CouchStates.Dirty));
        if (!machine) return;
        if (!machine.IsEquipped)
        {
            _guide.Lead(hands, machine.FindInParents<CouchCleaningZone>()!.Object.Parent!.Position);
            return;
        }
        var waiting = couch.CouchState == CouchStates.Dirty ? CouchCleanableSpot.States.Dirty : CouchCleanableSpot.States.Foamed;
        var playerPlace = GameManager.Instance.playerMovement.Position;
        // Only the distance along X decides, so he goes along the couch from spot to spot.
        var next = couch.cleanableSpots.Where(spot => spot.state == waiting).MinBy(spot => MathF.Abs(couch.PlaceOf(spot).X - playerPlace.X));
        if (next != null) _guide.Lead(hands, couch.PlaceOf(next) with { Y = 0, Z = couch.Position.Z - WorkDistance });
    }

    void Count(Couch couch)
    {
        couch.onCouchCleaned -= Count;
        _couch = null;
        CleanedCount++;
    }
}
