using PlovikStudio.Managers;
using PlovikStudio.Managers.Scene;
using Quenvar.Engine;

namespace _Game.Scripts;

/// <summary>A button that all businesses share.</summary>
public sealed record ScreenButton(ButtonType buttonType, SceneObject go);

/// <summary>A corner of the screen that lines up buttons.</summary>
public sealed record ButtonContainer(ButtonPositionState buttonPositionState, SceneObject go);

/// <summary>
/// Puts the shared buttons into the corners that the configuration names, in its order, and shows each where it is of use. Sits on the heads-up
/// panel, whose builder lists buttons and corners.
/// </summary>
public sealed class IAPUI : Component
{
    public List<ScreenButton> buttons = [];
    public List<ButtonContainer> buttonPositionStateContainersList = [];

    readonly Dictionary<ButtonPositionState, SceneObject> _buttonPositionStateContainersDict = [];
    readonly Dictionary<ButtonType, SceneObject> _buttons = [];

    public void SetScreenButton(ButtonType buttonType, bool isShown)
    {
        _buttons[buttonType].Active = isShown;
        if (MenuManager.Instance) MenuManager.Instance.RefreshButtons();
    }

    protected override void OnCreate()
    {
        foreach (var container in buttonPositionStateContainersList)
            _buttonPositionStateContainersDict.Add(container.buttonPositionState, container.go);
        foreach (var button in buttons) _buttons.Add(button.buttonType, button.go);
        foreach (var (type, position) in GameManager.configs.buttonPositions)
            if (_buttons.TryGetValue(type, out var button)) button.SetParent(_buttonPositionStateContainersDict[position], keepWorldPose: false);
    }

    protected override void OnEnable() => SceneManager.onSceneLoaded += OnSceneLoaded;

    protected override void OnDisable() => SceneManager.onSceneLoaded -= OnSceneLoaded;

    /// <summary>Gifts, quests and themes belong to the laundry; there is nothing to buy on the map.</summary>
    void OnSceneLoaded(SceneType scene)
    {
        if (scene is not (SceneType.Laundry or SceneType.Carpet or SceneType.SceneSelection or SceneType.Carwash)) return;
        bool isLaundry = scene == SceneType.Laundry, isBusiness = scene != SceneType.SceneSelection;
        Show(ButtonType.MysteryBox, isLaundry);
        Show(ButtonType.Quest, isLaundry);
        Show(ButtonType.DailyReward, isLaundry);
        Show(ButtonType.Halloween, isLaundry);
        Show(ButtonType.Clothes, isBusiness);
        Show(ButtonType.Shop, isBusiness);

        void Show(ButtonType type, bool isShown)
        {
            if (_buttons.ContainsKey(type)) SetScreenButton(type, isShown);
        }
    }
}
