namespace Quenvar.Playthrough;

/// <summary>Breaks up the golden carpet and picks up its money.</summary>
sealed class GoldenCarpetBreaker
{
    readonly PathGuide _guide = new();

    /// <summary>He is there, or on his way in or out.</summary>
    public static bool IsPlayerThere => Scenes.FindFirst<GoldenCarpetController>() is var golden && golden && golden.container.Active;

    public void Work(PlayerHands hands)
    {
        if (GameManager.Instance.cameraFader.fadeLock) return;
        var playerPlace = GameManager.Instance.playerMovement.Position;
        var places = Scenes.FindAll<GoldenCarpetPart>().Where(static part => part.Position.Y < 0.5f).Select(static part => part.Position)
            .Concat(Scenes.FindAll<PickableResourceItem>().Select(static money => money.Position)).ToList();
        if (places.Count > 0) _guide.Lead(hands, places.MinBy(place => (place - playerPlace).Length()));
    }
}
