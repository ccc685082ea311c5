namespace Quenvar.Engine;

/// <summary>Tweens of where scene objects stand, to be called on an object or on any of its components. Their target is the object.</summary>
public static class PoseTweens
{
    extension(EngineObject it)
    {
        public Tween MoveTo(Vector3 point, float seconds) => ChangeVector(it, VectorSlot.Position, point, seconds);
        public Tween MoveXTo(float x, float seconds) => ChangeAxis(it, AxisSlot.Position[0], x, seconds);
        public Tween MoveYTo(float y, float seconds) => ChangeAxis(it, AxisSlot.Position[1], y, seconds);

        /// <summary>Moves to another object and ends where that then stands, however it moves meanwhile.</summary>
        public Tween MoveTo(SceneObject goal, float seconds) => Towards(it.MoveTo(goal.Position, seconds), goal);

        public Tween LocalMoveTo(Vector3 point, float seconds) => ChangeVector(it, VectorSlot.LocalPosition, point, seconds);
        public Tween LocalMoveXTo(float x, float seconds) => ChangeAxis(it, AxisSlot.LocalPosition[0], x, seconds);
        public Tween LocalMoveYTo(float y, float seconds) => ChangeAxis(it, AxisSlot.LocalPosition[1], y, seconds);
        public Tween LocalMoveZTo(float z, float seconds) => ChangeAxis(it, AxisSlot.LocalPosition[2], z, seconds);

        /// <summary>Hops to a point; the height is that above the straight way.</summary>
        public Tween JumpTo(Vector3 point, float height, float seconds) => Jump(it, VectorSlot.Position, point, height, seconds);

        /// <summary>Hops to another object and ends where that then stands, however it moves meanwhile.</summary>
        public Tween JumpTo(SceneObject goal, float height, float seconds) => Towards(it.JumpTo(goal.Position, height, seconds), goal);

        public Tween LocalJumpTo(Vector3 point, float height, float seconds) => Jump(it, VectorSlot.LocalPosition, point, height, seconds);

        public Tween ScaleTo(Vector3 scale, float seconds) => ChangeVector(it, VectorSlot.LocalScale, scale, seconds);
        public Tween ScaleTo(float scale, float seconds) => it.ScaleTo(new Vector3(scale), seconds);
        public Tween ScaleYTo(float y, float seconds) => ChangeAxis(it, AxisSlot.LocalScale[1], y, seconds);
        public Tween ScaleZTo(float z, float seconds) => ChangeAxis(it, AxisSlot.LocalScale[2], z, seconds);

        /// <summary>Turns to a rotation the short way; with full turns, as far as the numbers say, as to 1800.</summary>
        public Tween RotateTo(Vector3 degrees, float seconds, bool makesFullTurns = false) =>
            makesFullTurns ? ChangeVector(it, VectorSlot.Turns, degrees, seconds) : it.RotateTo(Angles.ToQuaternion(degrees), seconds);

        public Tween RotateTo(Quaternion rotation, float seconds) =>
            Tweens.Start(ObjectOf(it), RotationSlot.World, RotationSlot.Pack(rotation), seconds);

        /// <inheritdoc cref="RotateTo(EngineObject, Vector3, float, bool)"/>
        public Tween LocalRotateTo(Vector3 degrees, float seconds, bool makesFullTurns = false) =>
            makesFullTurns ? ChangeVector(it, VectorSlot.LocalTurns, degrees, seconds) : it.LocalRotateTo(Angles.ToQuaternion(degrees), seconds);

        public Tween LocalRotateTo(Quaternion rotation, float seconds) =>
            Tweens.Start(ObjectOf(it), RotationSlot.Local, RotationSlot.Pack(rotation), seconds);

        /// <summary>Pushes the local position out and lets it swing back to where it was.</summary>
        public Tween PunchPosition(Vector3 push, float seconds, int swings = 10, float elasticity = 1) =>
            Punch(it, VectorSlot.LocalPosition, push, seconds, swings, elasticity);

        public Tween PunchScale(Vector3 push, float seconds, int swings = 10, float elasticity = 1) =>
            Punch(it, VectorSlot.LocalScale, push, seconds, swings, elasticity);

        /// <summary>Turns the object by degrees about its own axes and lets it swing back to where it was.</summary>
        public Tween PunchRotation(Vector3 pushDegrees, float seconds, int swings = 10, float elasticity = 1) =>
            Punch(it, RotationSlot.Local, pushDegrees, seconds, swings, elasticity);

        /// <summary>Shakes the object by up to so many degrees about its own axes.</summary>
        public Tween ShakeRotation(Vector3 maxDegrees, float seconds, int swings = 10, float randomness = 90, bool fadesOut = true) =>
            Shake(it, RotationSlot.Local, maxDegrees, seconds, swings, randomness, fadesOut);
    }

    /// <summary>The object that a call means; null if its component is destroyed.</summary>
    static SceneObject? ObjectOf(EngineObject it) => it is Component component && component ? component.Object : it as SceneObject;

    static Tween ChangeVector(EngineObject it, VectorSlot slot, Vector3 end, float seconds) =>
        Tweens.Start(ObjectOf(it), slot, new(end, 0), seconds);

    static Tween ChangeAxis(EngineObject it, AxisSlot slot, float end, float seconds) => Tweens.Start(ObjectOf(it), slot, new(end), seconds);

    static Tween Towards(Tween tween, SceneObject goal)
    {
        tween.ValueNode?.Goal = goal;
        return tween;
    }

    static Tween Jump(EngineObject it, VectorSlot slot, Vector3 end, float height, float seconds)
    {
        var tween = ChangeVector(it, slot, end, seconds);
        if (tween.ValueNode is { } value)
        {
            value.Path = TweenPath.Jump;
            value.Strength = new(0, height, 0);
        }
        return tween;
    }

    static Tween Punch(EngineObject it, TweenSlot slot, Vector3 push, float seconds, int swings, float elasticity)
    {
        var tween = Tweens.Start(ObjectOf(it), slot, default, seconds);
        tween.ValueNode?.Punch(push, swings, elasticity);
        return tween;
    }

    static Tween Shake(EngineObject it, TweenSlot slot, Vector3 reach, float seconds, int swings, float randomness, bool fadesOut)
    {
        var tween = Tweens.Start(ObjectOf(it), slot, default, seconds);
        tween.ValueNode?.Shake(reach, swings, randomness, fadesOut);
        return tween;
    }
}
