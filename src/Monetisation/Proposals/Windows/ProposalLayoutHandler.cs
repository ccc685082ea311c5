namespace _Game.Scripts;

/// <summary>Arranges a window for what it proposes.</summary>
public interface IProposalLayoutHandler
{
    void SetLayout(ProposePopupBox box);

    /// <summary>Brings the parts of the window in, one after the other.</summary>
    void TweenOpen();
}

/// <summary>The icons of proposals in one business.</summary>
public sealed record MapSpriteConnector(SceneType sceneType, Dictionary<string, Picture> spriteContainers);

/// <summary>
/// Fills a proposal's window with title, picture and up to as many lines as its table has entries. Sits on the window, which calls it.
/// </summary>
public sealed class ProposalLayoutHandler : Component, IProposalLayoutHandler
{
    const float PopSeconds = 0.35f, BuyDelay = 0.25f, SwingSeconds = 2;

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

    /// <summary>Where the buy button and each line lie, for one number of lines.</summary>
    public readonly record struct RectCountContainer(Vector2 buyButtonPosition, RectPlaceContainer[] rectPlaceContainer);

    public readonly record struct RectPlaceContainer(Vector2 position, Vector2 size);

    public void SetLayout(ProposePopupBox box)
    {
        foreach (var line in _activeDescriptionRects)
        {
            line.OnDespawned();
            Pool.Return(line);
        }
        _activeDescriptionRects.Clear();
        headerText.Text = box.header;
        offerIcon.Picture = box.icon;
        offerIcon.Rect.Place(Anchor.Middle, box.rectPosition.X, box.rectPosition.Y, box.rectSize.X, box.rectSize.Y);
        if (box.descriptions.Count == 0) return;
        var iconSet = Array.Find(mapSpriteConnectors, set => set.sceneType == SceneController.activeSceneType) ?? mapSpriteConnectors[0];
        var icons = iconSet.spriteContainers;
        var places = rectCountContainers[Math.Min(box.descriptions.Count, rectCountContainers.Length) - 1];
        for (int i = 0; i < places.rectPlaceContainer.Length; i++)
        {
            var (text, container) = (box.descriptions[i], places.rectPlaceContainer[i]);
            var line = Pool.Take(descriptionRectPrefab, layoutParent.Object);
            // Without this a line that comes from the pool would stay where it lay before.
            layoutParent.LayoutNow();
            line.OnSpawned(uiColorDarker);
            var icon = text.sprite is null ? null : icons.GetValueOrDefault(text.sprite);
            line.SetDescription(icon, text.text ?? "", text.size);
            line.rectTransform.Place(Anchor.Top, container.position.X, container.position.Y, container.size.X, container.size.Y);
            _activeDescriptionRects.Add(line);
        }
        buttonRect.AnchoredPosition = places.buyButtonPosition;
    }

    public void TweenOpen()
    {
        for (int i = 0; i < _activeDescriptionRects.Count; i++) _activeDescriptionRects[i].TweenOpen(i);
        foreach (var part in (ReadOnlySpan<SceneObject>)[buttonRect.Object, closeButtonRect.Object, offerIcon.Object]) Tweens.Kill(part);
        buttonRect.Object.LocalScale = closeButtonRect.Object.LocalScale = Vector3.Zero;
        offerIcon.Rect.TurnDegrees = -1;
        offerIcon.PunchRotation(new(0, 0, 2), SwingSeconds, swings: 1).Ease(Ease.Linear).Loops(Tween.EndlessLoops, LoopKind.Incremental);
        Pop(buttonRect, BuyDelay).OnComplete(() => Pop(closeButtonRect, 0));
    }

    static Tween Pop(UiRect part, float delay) => part.ScaleTo(1, PopSeconds).Ease(Ease.OutBack).Delay(delay).Real();
}
