namespace Quenvar.Playthrough;

/// <summary>
/// Goes from mat to mat in one business and points at the next one, to read what they are called. What is for sale is his once he has read it,
/// so that more comes on offer.
/// </summary>
sealed class MatTourBot(SceneType business) : Bot
{
    const int FramesAtMat = 60, FramesToBuy = 50;
    const float Beside = 0.5f;

    readonly HashSet<string> _read = [];
    MatName? _mat;
    int _frames;

    public override IEnumerable<(string Name, float Value)> Figures => [("mats_read", _read.Count)];

    public override void Play(PlayerHands hands)
    {
        if (PersistManager.Instance) PersistManager.Instance.IsOnboardingDone = true;
        if (!Enter(business)) return;
        int frame = _frames++ % FramesAtMat;
        var next = MatName.All.FirstOrDefault(mat => !_read.Contains(mat.title));
        if (frame == 0 && next)
        {
            _mat = next;
            _read.Add(next.title);
            PlayerMovement.Current.agent.PlaceAt(next.Position + Vector3.UnitX * (next.size.X / 2 * next.Object.Scale.X + Beside));
        }
        if (frame == FramesToBuy)
        {
            var sold = _mat ? _mat.FindInParents<Building>() : null;
            if (!sold || sold.IsUnlocked) sold = next ? null : Scenes.FindAll<Building>().Find(building => !building.IsUnlocked);
            if (sold) sold.UnlockBuildingWithSave();
        }
        if (frame == 0 || !next) return;
        var place = CameraRig.WorldToScreen(next.Position);
        hands.HoldPointer(new(place.X, place.Y));
        hands.ReleasePointer();
    }
}
