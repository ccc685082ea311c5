using _Game.Scripts.Utilities;

namespace PlovikStudio.Managers;

/// <summary>
/// The stick that steers the player. Any number of features may hold it off, each under its own id;
/// a scene change releases them all. Lives in the managers scene.
/// </summary>
public sealed class InputManager : Singleton<InputManager>
{
    const string JoystickName = "Movement";

    public readonly ActivityHandler activityHandler = new();

    /// <summary>The stick on the screen; looked up by its name unless set.</summary>
    public Stick? joystick;

    /// <summary>Raised when the player first touches the world of a level.</summary>
    public VoidEvent onFirstTouch = new();

    /// <summary>The player has touched the world of this level. Whoever clears it hears of the next touch, too.</summary>
    public bool didFirstTouch;

    /// <summary>Nobody holds the stick off, so the player can be steered.</summary>
    public bool IsPlayerFree => joystick && joystick.Enabled;

    public bool IsJoystickMoving => joystick && joystick.Value != Vector2.Zero;

    public Vector3 GetJoystickInput() => joystick ? new(joystick.Horizontal, 0, joystick.Vertical) : Vector3.Zero;

    /// <summary>Holds the stick off under this id, or ends the hold of the same id.</summary>
    public void SetJoystickActive(bool isActive, int id)
    {
        if (isActive) activityHandler.SetEnabled(id);
        else activityHandler.SetDisabled(id);
        if (joystick) joystick.Enabled = activityHandler.IsActive;
    }

    public void ResetAxis()
    {
        if (joystick) joystick.Release();
    }

    public void OnLevelLoad() => didFirstTouch = false;

    protected override void OnCreate()
    {
        base.OnCreate();
        if (joystick == null)
        {
            var found = Scenes.FindByName(JoystickName);
            if (found) joystick = found.Find<Stick>();
        }
        SceneManager.onSceneChangeStarted += ReleaseAll;
    }

    protected override void OnFrame()
    {
        if (didFirstTouch || UniversalInput.touchCount == 0 || UniversalInput.GetTouch(0).Phase != TouchPhase.Began || Ui.Selected) return;
        didFirstTouch = true;
        onFirstTouch.Raise();
    }

    void ReleaseAll(SceneType left)
    {
        activityHandler.Clear();
        if (joystick) joystick.Enabled = true;
    }
}
