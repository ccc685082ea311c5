namespace Quenvar.Playthrough;

/// <summary>
/// Goes from zone to zone in one business and points at the next one, to read what they are called.
/// What is for sale is his once he has read it, so that more comes on offer.
/// </summary>
sealed class ZoneTourBot(SceneType business) : Bot
{
    const int FramesAtZone = 60, FramesBeforePurchase = 50;
    const float BesideDistance = 0.5f;

    readonly HashSet<string> _read = [];
    ZoneName? _zone;
    int _frames;

    public override IEnumerable<(string Name, float Value)> Figures => [("zones_read", _read.Count)];

    public override void Play(PlayerHands hands)
    {
        if (PersistManager.Instance) LaundryLesson.Remember();
        if (!Enter(business)) return;
        int frame = _frames++ % FramesAtZone;
        var next = ZoneName.AllShown.FirstOrDefault(zone => !_read.Contains(zone.title));
        if (frame == 0 && next)
        {
            _zone = next;
            _read.Add(next.title);
            float distance = next.size.X / 2 * next.Object.Scale.X + BesideDistance;
            GameManager.Instance.playerMovement.agent.PlaceAt(next.Position + Vector3.UnitX * distance);
        }
        if (frame == FramesBeforePurchase)
        {
            var sold = _zone ? _zone.FindInParents<Building>() : null;
            if (!sold || sold.IsUnlocked) sold = next ? null : Scenes.FindAll<Building>().Find(building => !building.IsUnlocked);
            if (sold) sold.UnlockBuildingWithSave();
        }
        if (frame == 0 || !next) return;
        var place = CameraRig.WorldToScreen(next.Position);
        hands.HoldPointer(new(place.X, place.Y));
        hands.ReleasePointer();
    }
}
