using _Game.Scripts.Carpet;
using _Game.Scripts.Carpet.MapSelectionOnBoarding;

namespace Quenvar.SceneBuilders;

/// <summary>
/// Builds the corners in which the buttons at the screen's rim line up, and the buttons.
/// The configuration says which corner a button goes to, and in what order.
/// </summary>
public static class HudButtonBuilder
{
    const float RimMargin = 32, Width = 128, TopMargin = 330, FootMargin = 40, ColumnGap = 46, RowGap = 16, LineLength = 1100;

    /// <summary>Distance that a sliding button goes until it is out of sight.</summary>
    public const float SlideDistance = Width + 2 * RimMargin;

    const float TabletScale = 0.8f;

    /// <summary>
    /// Adds the corners, without any buttons yet. Below they lie side by side on the pavement, as columns would hide the shop in a narrow window. The
    /// middle one stands further in, so that it never meets the upper one.
    /// </summary>
    public static ButtonCorners AddCorners(SceneObject panel)
    {
        var frame = Elements.AddHolder(panel, "Corners");
        frame.Fill();
        return frame.Object.Add<ButtonCorners>(corners => corners.lines =
        [
            Add<UiRow>(ButtonPositionState.BottomLeft, Anchor.BottomLeft, RimMargin, FootMargin),
            Add<UiRow>(ButtonPositionState.BottomRight, Anchor.BottomRight, -RimMargin, FootMargin),
            Add<UiColumn>(ButtonPositionState.TopLeft, Anchor.TopLeft, RimMargin, -TopMargin),
            Add<UiColumn>(ButtonPositionState.TopRight, Anchor.TopRight, -RimMargin, -TopMargin),
            Add<UiColumn>(ButtonPositionState.MiddleRight, Anchor.Right, -2 * RimMargin - Width, 0),
        ]);

        ButtonLine Add<T>(ButtonPositionState position, Vector2 anchor, float x, float y) where T : UiFlow, new()
        {
            bool isRow = typeof(T) == typeof(UiRow);
            var line = Elements.AddPart<T>(frame.Object, $"{position}", it =>
            {
                it.Spacing = isRow ? RowGap : ColumnGap;
                it.Alignment = isRow ? anchor : new(0.5f, anchor.Y);
            });
            line.Rect.Pivot = anchor;
            line.Place(anchor, x, y, isRow ? LineLength : Width, isRow ? Width : LineLength);
            line.Object.Add<RemoteSpacing>(it =>
            {
                it.layoutGroup = line;
                it.defaultSpacing1 = line.Spacing;
                it.newSpacing2 = line.Spacing / 2;
            });
            line.Object.Add<TabletScaler>(it =>
            {
                it.changePos = false;
                it.tabletScale = new(TabletScale);
            });
            return new(position, line.Object);
        }
    }

    /// <summary>Adds a button that all businesses share.</summary>
    /// <param name="corners">The corners, one of which takes the button.</param>
    /// <param name="type">Type by which the configuration knows the button.</param>
    /// <param name="caption">Text below the button.</param>
    /// <param name="waitsForTutorial">Whether it pops up once the player has learnt the laundry. Others follow rules of their own.</param>
    public static HudButtonParts Add(ButtonCorners corners, ButtonType type, Picture icon, string caption, bool waitsForTutorial = true)
    {
        // The place is switched by the scene, the button in it by its own rule. An empty place is as wide as a full one, so that no button
        // moves away from under the pointer when another one comes.
        var holder = Elements.AddPart<UiColumn>(corners.lines[^1].Object, $"{type}", it => it.Alignment = Anchor.Top);
        holder.Rect.Width = Width;
        holder.Rect.FitsHeight = true;
        corners.buttons.Add(new(type, holder.Object));
        var tile = Buttons.AddHudButton(holder.Object, icon, caption);
        tile.Control.Named($"{type}Button");
        tile.Control.Rect.Height = ButtonCorners.ButtonHeight;
        if (waitsForTutorial)
        {
            var activator = AddActivator(tile);
            holder.Object.Add<ButtonAfterTutorial>(it => it.activator = activator);
        }
        return tile;
    }

    /// <summary>Adds a button that its owner slides in and out, in a holder that keeps its height.</summary>
    public static HudButtonParts AddSliding(ButtonCorners corners, ButtonType type, Picture icon)
    {
        const float captionHeight = 36;
        var holder = Elements.AddHolder(corners.lines[^1].Object, $"{type}");
        corners.buttons.Add(new(type, holder.Object));
        var tile = Buttons.AddHudButton(holder.Object, icon, "");
        holder.Size = tile.Control.Rect.Size + new Vector2(0, captionHeight);
        tile.Control.Named($"{type}Button");
        return tile;
    }

    /// <summary>Puts an element that hangs at the upper right into that corner if no button has its place there.</summary>
    public static void MoveToFreeCorner(SceneObject host)
    {
        var corners = MenuManager.Instance.gamePanel.Object.FindInChildren<ButtonCorners>()!;
        host.Add<UiMoveConditioner>(it =>
        {
            it.target = corners[ButtonPositionState.TopRight];
            it.newPos = new(-RimMargin - Width / 2, -TopMargin - ButtonCorners.ButtonHeight / 2, 0);
        });
    }

    /// <summary>Adds the buttons for the way to the town and for the player's upgrades, which each scene opens and closes.</summary>
    public static void AddGlobalButtons(ButtonCorners corners)
    {
        var map = AddGlobalButton<SceneChangeButton>(corners, ButtonType.SceneChanger, Icons.Map, "MAP", (button, tile) =>
        {
            button.sceneChangerExclamationAnimator = AddMark<SceneChangerExclamationAnimator>(tile);
            button.miniMapSelectionOnboarding = AddMapHint(tile);
        });
        map.onButtonClicked.Add(() => SceneManager.Instance.ChangeCurrentScene());
        var upgrades = AddGlobalButton<UpgradeButton>(corners, ButtonType.CarpetUpgrade, Icons.Bolt, "UPGRADE", (button, tile) =>
        {
            button.upgradeExclamationAnimator = AddMark<UpgradeExclamationAnimator>(tile);
            button.carwashUpgradeExclamationAnimator = AddMark<CarwashUpgradeExclamationAnimator>(tile);
        });
        Scenes.Create("GlobalButtons", build: made => made.Add<GlobalButtonController>(it =>
        {
            it.sceneChangeButton = map;
            it.upgradeButton = upgrades;
        }));
    }

    static T AddGlobalButton<T>(ButtonCorners corners, ButtonType type, Picture icon, string caption, Action<T, HudButtonParts> addHints)
        where T : GlobalButton, new()
    {
        var tile = Add(corners, type, icon, caption, waitsForTutorial: false);
        tile.Control.Named(typeof(T).Name);
        var activator = AddActivator(tile);
        return tile.Control.Object.Add<T>(it =>
        {
            it._buttonActivator = activator;
            addHints(it, tile);
        });
    }

    static ButtonActivator AddActivator(HudButtonParts tile) => tile.Control.Object.Add<ButtonActivator>(it => it.rectTransform = tile.Control.Rect);

    /// <summary>Adds a mark to a button. Each rule has a mark of its own, so that none hides another's.</summary>
    static T AddMark<T>(HudButtonParts tile) where T : ExclamationAnimator, new()
    {
        var mark = Buttons.AddBadge(tile.Control.Object);
        return tile.Control.Object.Add<T>(it => it.questionMark = mark.Ground.Object);
    }

    /// <summary>
    /// Adds a hand that points at the button for the town, from above, where no other button is, and the darkness in which only this one is left.
    /// Windows open above that.
    /// </summary>
    static MiniMapSelectionOnboarding AddMapHint(HudButtonParts tile)
    {
        var hand = Elements.AddIcon(tile.Control.Object, Icons.Hand, isSticker: true).Place(Anchor.Top, 0, 84, 130, 130);
        hand.Rect.TurnDegrees = 180;
        hand.Object.Active = false;
        var layer = Elements.AddLayer("Map hint", Windows.NoteSortingOrder - 1).Object;
        var night = Elements.AddBox(layer, new BoxLook(Style.Ink)).Fill();
        night.TakesPointer = true;
        night.Object.Active = false;
        return layer.Add<MiniMapSelectionOnboarding>(it =>
        {
            it.onboardingHand = hand.Rect;
            it.overlay = night;
            it.frontCanvas = layer;
        });
    }
}
