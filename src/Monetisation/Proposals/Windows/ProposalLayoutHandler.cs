namespace _Game.Scripts;

/// <summary>Arranges a window for what it proposes.</summary>
public interface IProposalLayoutHandler
{
    void SetLayout(ProposePopupBox box);

    /// <summary>Brings the parts of the window in, one after the other.</summary>
    void TweenOpen();
}

/// <summary>
/// Fills a proposal's window with title, picture and up to as many lines as its table has entries. Sits on the window, which calls it.
/// </summary>
public sealed class ProposalLayoutHandler : Component, IProposalLayoutHandler
{
    /// <summary>Where the buy button and each line lie, for one number of lines.</summary>
    public readonly record struct RectCountContainer(Vector2 buyButtonPosition, RectPlaceContainer[] rectPlaceContainer);

    public readonly record struct RectPlaceContainer(Vector2 position, Vector2 size);

    const float PopSeconds = 0.35f, BuyDelay = 0.25f, SwingSeconds = 2, SwingStartDegrees = -1, SwingDegrees = 2;

    /// <summary>Icons for the lines in each business. The first set stands in for businesses without icons of their own.</summary>
    public MapSpriteConnector[] mapSpriteConnectors = [];

    public UiText headerText = null!;
    public UiImage offerIcon = null!;
    public UiRect layoutParent = null!;
    public Template<ProposalDescriptionRect> descriptionRectPrefab = null!;
    public UiRect buttonRect = null!;
    public UiRect closeButtonRect = null!;

    public UIColorDarker uiColorDarker = null!;

    /// <summary>Where the button and the lines lie: first for one line, then for two, and so on.</summary>
    public RectCountContainer[] rectCountContainers = [];

    readonly List<ProposalDescriptionRect> _activeDescriptionRects = [];

    public void SetLayout(ProposePopupBox box)
    {
        RemoveLines();
        headerText.Text = box.header;
        offerIcon.Picture = box.icon;
        offerIcon.Rect.Place(Anchor.Middle, box.rectPosition.X, box.rectPosition.Y, box.rectSize.X, box.rectSize.Y);
        if (box.descriptions.Count == 0) return;
        var iconSet = Array.Find(mapSpriteConnectors, set => set.sceneType == SceneController.activeSceneType) ?? mapSpriteConnectors[0];
        var layout = rectCountContainers[Math.Min(box.descriptions.Count, rectCountContainers.Length) - 1];
        for (int i = 0; i < layout.rectPlaceContainer.Length; i++)
            AddLine(box.descriptions[i], layout.rectPlaceContainer[i], iconSet.spriteContainers);
        buttonRect.AnchoredPosition = layout.buyButtonPosition;
    }

    public void TweenOpen()
    {
        for (int i = 0; i < _activeDescriptionRects.Count; i++) _activeDescriptionRects[i].TweenOpen(i);
        foreach (var part in (ReadOnlySpan<SceneObject>)[buttonRect.Object, closeButtonRect.Object, offerIcon.Object]) Tweens.Kill(part);
        buttonRect.Object.LocalScale = closeButtonRect.Object.LocalScale = Vector3.Zero;
        offerIcon.Rect.TurnDegrees = SwingStartDegrees;
        offerIcon.PunchRotation(new(0, 0, SwingDegrees), SwingSeconds, swings: 1).Ease(Ease.Linear).Loops(Tween.EndlessLoops, LoopKind.Incremental);
        Pop(buttonRect, BuyDelay).OnComplete(() => Pop(closeButtonRect, delay: 0));
    }

    void RemoveLines()
    {
        foreach (var line in _activeDescriptionRects)
        {
            line.OnDespawned();
            Pool.Return(line);
        }
        _activeDescriptionRects.Clear();
    }

    void AddLine(ProposeDescriptionContainer description, RectPlaceContainer place, Dictionary<string, Picture> icons)
    {
        var line = Pool.Take(descriptionRectPrefab, layoutParent.Object);
        // Without this a line that comes from the pool would stay where it lay before.
        layoutParent.LayoutNow();
        line.OnSpawned(uiColorDarker);
        var icon = description.sprite is null ? null : icons.GetValueOrDefault(description.sprite);
        line.SetDescription(icon, description.text ?? "", description.size);
        line.rectTransform.Place(Anchor.Top, place.position.X, place.position.Y, place.size.X, place.size.Y);
        _activeDescriptionRects.Add(line);
    }

    static Tween Pop(UiRect part, float delay) => part.ScaleTo(1, PopSeconds).Ease(Ease.OutBack).Delay(delay).InRealTime();
}
