namespace _Game.Scripts;

/// <summary>The heads-up panel, with notes that can fly to the counter from wherever something lies. Shown by the menu manager.</summary>
public sealed class GamePanel : Panel
{
    const float SpreadRadius = 100, SpawnSeconds = 0.1f, RestSeconds = 0.3f, FlySeconds = 0.75f, ShrinkSeconds = 0.3f;

    public UiButton settingsButton = null!;

    /// <summary>Where notes fly: the icon of the money counter.</summary>
    public SceneObject referances = null!;

    public Template<UiImage> moneyImage = null!;

    /// <summary>Holds the flying notes; covers the screen.</summary>
    public UiRect moneys = null!;

    public void SettingsButtonTapped()
    {
        MenuManager.Instance.GamePanelSettingsButtonTapped(this);
        FeedbackManager.Instance.PlaySound();
    }

    /// <summary>Does nothing: businesses have no levels that could be shown.</summary>
    public void UpdateLevelIndex(string text, int displayingLevelIndex) { }

    /// <summary>Shows notes that fly from a place in the world to the counter. They pay nothing.</summary>
    public void CreateCoinUI(int spriteCount, SceneObject spawnPoint)
    {
        if (IsActiveAndEnabled && spriteCount > 0) StartRoutine(CreateCoins(spriteCount, moneys.Canvas!.FromWorld(spawnPoint.Position)));
    }

    /// <summary>Removes the notes that were under way when the panel is hidden.</summary>
    protected override void OnDisable()
    {
        foreach (var note in moneys.Object.Children) Scenes.Destroy(note);
    }

    IEnumerator CreateCoins(int count, Vector2 middle)
    {
        var notes = new List<UiImage>(count);
        var pause = Wait.Seconds(SpawnSeconds / count);
        for (int i = 0; i < count; i++)
        {
            var note = moneyImage.Create(moneys.Object);
            note.Rect.AnchoredPosition = middle + GameRandom.Cosmetic.InUnitCircle() * SpreadRadius;
            notes.Add(note);
            yield return pause;
        }
        yield return Wait.Seconds(RestSeconds);
        foreach (var note in notes)
            note.Object.MoveTo(referances, FlySeconds).OnComplete(() =>
                note.Object.ScaleTo(0, ShrinkSeconds).OnComplete(() => Scenes.Destroy(note.Object)));
    }
}
