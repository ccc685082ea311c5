using Quenvar.Engine;

namespace _Game.Scripts;

// Short moves of the body that others ask for.
public abstract partial class PlayerBrain
{
    public enum Action { Jump, LocalMoveY, Move, Lock }

    const float JumpHeight = 2.8f, JumpPower = 1, LiftTime = 0.45f, StepTime = 0.2f;

    /// <summary>Starts a move. Without the value or target that it needs, nothing happens.</summary>
    public void DoAction(Action action, float? value = null, SceneObject? target = null)
    {
        var model = Character.characterModel;
        if (model == null) return;
        Tweens.Complete(model);
        if (action == Action.Jump) Jump(model);
        else if (action == Action.LocalMoveY && value is { } height) model.LocalMoveYTo(height, LiftTime);
        else if (action is Action.Move or Action.Lock && target) StepTo(target, turns: action == Action.Lock);
    }

    static void Jump(SceneObject model)
    {
        float height = model.LocalPosition.Y;
        model.LocalJumpTo(model.LocalPosition with { Y = height + JumpHeight }, JumpPower, LiftTime).OnComplete(() => model.LocalMoveYTo(height, StepTime));
    }

    /// <summary>Goes through the agent, which keeps the body on the ground.</summary>
    void StepTo(SceneObject target, bool turns)
    {
        var goal = target.Position with { Y = playerMovement.Position.Y };
        var step = Tween.To(playerMovement, static body => body.Position, static (body, point) => body.agent.PlaceAt(point), goal, StepTime);
        if (!turns) return;
        step.Ease(Ease.InOutQuad);
        playerMovement.Object.RotateTo(target.Rotation, StepTime).Ease(Ease.InOutQuad);
    }
}
