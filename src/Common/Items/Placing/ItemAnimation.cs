namespace PlovikStudio.ArcadeIdleSystem.Utils;

/// <summary>How pieces get into their place, and how whatever a building opens pops into view or goes.</summary>
public static class ItemAnimation
{
    const float DropSeconds = 0.3f, SunkHeight = -1, LeapHeight = 1, LeapDegrees = 350;

    /// <summary>Seconds by which objects that come or go one by one are late.</summary>
    const float MinDelay = 0.1f, MaxShowDelay = 0.5f, MaxHideDelay = 0.35f;

    /// <summary>The size, as a share of its own, with which something begins that rises from the ground.</summary>
    static readonly Vector3 FlatShare = new(0.8f, 0.05f, 0.8f);

    /// <summary>Stops whatever moves the item and leads it to a local position. The turn runs beside the returned tween.</summary>
    public static Tween ApplyProduceMethod(
        ResourceItem item, Vector3 position, float seconds, ProduceMethod method, bool autoRotate, float jumpPower = 1)
    {
        Tweens.Kill(item.Object);
        if (method == ProduceMethod.InPlace)
        {
            var scale = item.Object.LocalScale;
            item.Object.LocalPosition = position;
            item.Object.LocalRotation = Quaternion.Identity;
            return item.ScaleTo(scale, seconds).From(Vector3.Zero);
        }
        if (method is not (ProduceMethod.JumpOut or ProduceMethod.LocalMove or ProduceMethod.Custom)) return default;
        if (autoRotate) item.LocalRotateTo(Quaternion.Identity, seconds).Ease(Ease.Linear);
        var motion = method == ProduceMethod.JumpOut ? item.LocalJumpTo(position, jumpPower, seconds) : item.LocalMoveTo(position, seconds);
        return motion.Ease(Ease.Linear);
    }

    /// <summary>
    /// Opens those of the objects that are closed or closing. The event follows the last of them in the list; <c>Custom</c> never raises it.
    /// </summary>
    public static void ShowObjects(
        bool hasRandomDelay, float showItemDuration, WiredEvent? onComplete, OpenerMethod method,
        ParticleEmitter? particle, List<SceneObject>? objectsAfterLeap, List<SceneObject> objects)
    {
        var closed = objects.FindAll(static sceneObject => sceneObject && (!sceneObject.Active || AuthoredPose.GetOrAdd(sceneObject).IsClosing));
        if (closed.Count == 0) onComplete?.Raise();
        for (int i = 0; i < closed.Count; i++)
        {
            float delay = hasRandomDelay ? GameRandom.Cosmetic.Float(MinDelay, MaxShowDelay) : 0;
            var opening = Open(closed[i], method, showItemDuration, delay, particle, objectsAfterLeap);
            if (onComplete != null && i == closed.Count - 1) opening.OnComplete(onComplete.Raise);
        }
    }

    /// <summary>Sinks and shrinks those of the objects that are open, and switches them off.</summary>
    public static void HideObjects(bool hasRandomDelay, float hideItemDuration, WiredEvent? onComplete, List<SceneObject> objects)
    {
        var open = objects.FindAll(static sceneObject => sceneObject && sceneObject.Active && !AuthoredPose.GetOrAdd(sceneObject).IsClosing);
        if (open.Count == 0) onComplete?.Raise();
        for (int i = 0; i < open.Count; i++)
        {
            var sceneObject = open[i];
            bool isLast = i == open.Count - 1;
            var authored = AuthoredPose.GetOrAdd(sceneObject);
            authored.IsClosing = true;
            Tweens.Kill(sceneObject);
            sceneObject.ScaleTo(Vector3.Zero, hideItemDuration).Ease(Ease.Linear);
            float delay = hasRandomDelay ? GameRandom.Cosmetic.Float(MinDelay, MaxHideDelay) : 0;
            sceneObject.LocalMoveYTo(SunkHeight, DropSeconds).Ease(Ease.OutBack).Delay(delay).OnComplete(() =>
            {
                authored.IsClosing = false;
                sceneObject.Active = false;
                if (isLast) onComplete?.Raise();
            });
        }
    }

    static Tween Open(
        SceneObject sceneObject, OpenerMethod method, float seconds, float delay, ParticleEmitter? particle, List<SceneObject>? objectsAfterLeap)
    {
        var authored = AuthoredPose.GetOrAdd(sceneObject);
        Tweens.Kill(sceneObject);
        authored.IsClosing = false;
        sceneObject.LocalScale = authored.Scale;
        sceneObject.LocalPosition = sceneObject.LocalPosition with { Y = authored.Height };
        sceneObject.Active = true;
        switch (method)
        {
            case OpenerMethod.ScaleUp:
                return sceneObject.ScaleTo(authored.Scale, seconds).From(Vector3.Zero).Ease(Ease.OutQuint).Delay(delay);
            case OpenerMethod.ScaleUpDown:
                var grow = sceneObject.ScaleTo(authored.Scale, seconds).From(Vector3.Zero).Ease(Ease.OutBack).Delay(delay);
                var rise = sceneObject.LocalMoveYTo(authored.Height, DropSeconds).From(SunkHeight).Ease(Ease.OutBack).Delay(delay);
                return seconds >= DropSeconds ? grow : rise; // whichever ends last
            case OpenerMethod.ScaleUpAtY:
                return sceneObject.ScaleTo(authored.Scale, seconds).From(authored.Scale * FlatShare).Ease(Ease.OutQuint);
            case OpenerMethod.TransformUpRotate:
                return Leap(sceneObject, authored, seconds * 2, particle, objectsAfterLeap);
            default:
                return default;
        }
    }

    /// <summary>Lets an object leap up with a turn and come down again. The returned tween is the way up.</summary>
    static Tween Leap(SceneObject sceneObject, AuthoredPose authored, float seconds, ParticleEmitter? particle, List<SceneObject>? objectsAfterLeap)
    {
        float groundHeight = sceneObject.Position.Y;
        sceneObject.LocalRotateTo(authored.EulerAngles + new Vector3(0, 0, LeapDegrees), seconds, makesFullTurns: true).Ease(Ease.OutCirc);
        return sceneObject.MoveYTo(groundHeight + LeapHeight, seconds).Ease(Ease.OutCirc).OnComplete(() =>
        {
            sceneObject.LocalRotateTo(authored.EulerAngles, seconds).Ease(Ease.InCirc);
            sceneObject.MoveYTo(groundHeight, seconds).Ease(Ease.InCirc).OnComplete(() =>
            {
                if (particle) particle.Play();
                foreach (var appearing in objectsAfterLeap ?? []) appearing.Active = true;
            });
        });
    }
}
