/*
 * Assembles the walker from body, health, movement, figure and the sign with his count, and
 * returns the CourseRules that tie them together. The rules are added last because they are handed
 * the other parts. The caller still has to give them their level and platform.
 */
namespace Quenvar.Playthrough;

/// <summary>Whom one plays in a level: a body with one collider, as every collider on it would count as another touch.</summary>
static class CourseWalker
{
    const float Speed = 6;

    public static CourseRules Build(SceneObject root) => Scenes.Create("Walker", root, made =>
    {
        made.Tag = Player.ObjectTag;
        made.LocalPosition = new(0, 0, 0.8f);
        made.Add<Player>();
        made.Add<PhysicsBody>();
        made.Add<CapsuleCollider>(it =>
        {
            // Centred at half its height, so the capsule stands on the floor.
            it.Centre = new(0, 0.9f, 0);
            it.Radius = 0.3f;
            it.Height = 1.8f;
        });
        var health = made.Add<UnitHealth>(it =>
        {
            it.resetHP = true;
            // The sign of the lives in LevelPanels shows this health, so one point of damage is
            // one life.
            it.startingHP = CourseRules.Lives;
        });
        var agent = made.Add<GroundAgent>();
        var movement = made.Add<PlayerMovement>(it => it.agent = agent);
        // Comes after the agent has been assigned, so that it is there when the movement looks for
        // what it needs.
        movement.ResolveDependencies();
        movement.SetSpeed(Speed);
        var figure = Figure.BuildBelow(made, Townspeople.MainCharacter);
        // Hangs on the figure, so it goes along with him, and faces the camera however he turns.
        var sign = figure.Sign.AddEmpty("Soaps", new(0, 0.55f, 0)).Add<WorldPanel>(panel =>
        {
            panel.IsBillboard = true;
            panel.Size = new(170, 100);
        });
        var text = Elements.AddText(sign.Content, "0", Style.Outlined(70, Palette.Rose, 0.11f, 0.05f)).Fill();
        return made.Add<CourseRules>(run =>
        {
            run.movement = movement;
            run.health = health;
            run.figure = figure;
            run.soapText = text;
            run.bubbles = made.AddEmpty("Bubbles", new(0, 1, 0)).Add<ParticleEmitter>(burst =>
                burst.Look = ParticleLooks.Bubbles with { Speed = 2, ScatterSpeed = 2 });
        });
    });
}
