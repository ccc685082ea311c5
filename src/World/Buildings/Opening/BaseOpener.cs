using PlovikStudio.ArcadeIdleSystem.Utils;

namespace PlovikStudio.ArcadeIdleSystem.Buildings;

/// <summary>How the objects of the building beside it appear and go. Called by the building; has no hooks.</summary>
public abstract class BaseOpener : Component
{
    public float showItemDuration = 0.25f, showItemDurationJumpObject = 0.25f;

    /// <summary>The building's objects come one by one instead of all at once.</summary>
    public bool canRandomizeDuration = true;

    /// <summary>Raised when everything that was to open stands.</summary>
    public readonly WiredEvent onFinishOpenings = new();

    public void ShowObjects(
        OpenerMethod openerMethod, ParticleEmitter? dirtyPoofParticle, List<SceneObject>? transformJumpObjects, List<SceneObject> objects)
    {
        bool leaps = openerMethod == OpenerMethod.TransformUpRotate;
        ItemAnimation.ShowObjects(canRandomizeDuration, leaps ? showItemDurationJumpObject : showItemDuration, onFinishOpenings, openerMethod,
            leaps ? dirtyPoofParticle : null, leaps ? transformJumpObjects : null, objects);
    }

    public virtual void HideObjects(List<SceneObject> objects) =>
        ItemAnimation.HideObjects(canRandomizeDuration, showItemDuration, onComplete: null, objects);

    public void SetAllObjectsActive(bool isActive, List<SceneObject> objects)
    {
        foreach (var part in objects) part.Active = isActive;
    }

    /// <summary>Switches objects off and on, so that everything on them starts again.</summary>
    public void SetObjectsActiveForCurrentLevel(List<SceneObject> objects)
    {
        SetAllObjectsActive(isActive: false, objects);
        SetAllObjectsActive(isActive: true, objects);
    }
}

/// <summary>Lets a building's objects appear and go in the way that most buildings use.</summary>
public sealed class DefaultOpener : BaseOpener;
