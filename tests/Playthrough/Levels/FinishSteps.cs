/*
 * Builds the staircase on which a won level ends, along with the camera shot for it. Build adds
 * one block per score to the platform in rising order, and CourseRules climbs them in that order.
 * Each block consists of two halves with a sign apiece, a trigger above them and feedbacks that
 * play the landing: confetti, a pop and a bounce of both halves.
 */
namespace Quenvar.Playthrough;

/// <summary>The steps behind a level, from "1x" up to "10x" in all colours.</summary>
static class FinishSteps
{
    const float StepDepth = 2.3f, StepHeight = 0.5f, HalfWidth = 3.5f;

    /// <summary>
    /// The top is at y = 0, so a step's own position is where the walker's feet land. The 3 below
    /// it hide the space under the stairs.
    /// </summary>
    static readonly MeshData Box = Shape.Model(box => box
        .Paint(Dye.Main, shine: 0.3f).At(0, -1.5f, 0).Box(HalfWidth, 3, StepDepth - 0.08f, 0.14f), stands: false);

    static readonly ParticleLook Confetti = new(ParticleShape.Confetti)
    {
        Colours = [Palette.Rose, Palette.Yellow, Palette.Clean, Palette.Violet, Palette.White], Size = 0.22f, EndSize = 0.18f, LifeSeconds = 1.3f,
        Speed = 5, ScatterSpeed = 2.4f, Gravity = 8, TurnsPerSecond = 1.5f,
    };

    public static HighScorePlatform Build(SceneObject root, float z) => Scenes.Create("Steps", root, host =>
    {
        host.LocalPosition = new(0, 0, z);
        var platform = host.Add<HighScorePlatform>(it =>
        {
            it.speedFactor = 0.1f;
            it.virtualCam = Scenes.Create("View", host, view => view.Add<CameraShot>(shot =>
            {
                shot.FollowOffset = new(0, 9, -11);
                shot.FieldOfViewDegrees = CourseCamera.FieldOfViewDegrees;
                // Follow is read when the camera is placed and not here, so it must be set before
                // the shot is used.
                shot.CorrectPosition = eye => CourseCamera.Fit(eye, shot.Follow!);
            }));
        });
        for (int score = platform.minScore; score <= platform.maxScore; score++)
        {
            // Spreads the colours evenly by whole-number division. With scores 1 to 10 and five
            // colours, 1 and 2 get the first and 10 gets 9 * 5 / 10 = 4, the last.
            var colour = platform.colors[(score - platform.minScore) * platform.colors.Count / platform.maxScore];
            platform.blocks.Add(Add(host, score, colour with { A = 255 }));
        }
        return platform;
    });

    static HighScoreBlock Add(SceneObject host, int score, Rgba colour) => Scenes.Create($"Step {score}", host, made =>
    {
        // Step 1 is at height 0.5 and Z = 1.55, step 10 at 5 and 22.25. Half a depth is taken off
        // because the position is the middle of a step.
        made.LocalPosition = new(0, score * StepHeight, (score - 0.5f) * StepDepth + 0.4f);
        made.Add<BoxCollider>(box =>
        {
            box.Centre = new(0, 0.5f, 0);
            // Shallower than the step, so the triggers of neighbouring steps don't touch.
            box.Size = new(HalfWidth * 2, 1, StepDepth * 0.8f);
            box.IsTrigger = true;
        });
        var burst = made.AddEmpty("Burst", new(0, 0.2f, 0)).Add<ParticleEmitter>(it =>
        {
            it.Look = Confetti;
            it.StartCount = 14;
        });
        var block = made.Add<HighScoreBlock>(it =>
        {
            it.leftBox = AddHalf(made, -1);
            it.rightBox = AddHalf(made, 1);
            it.feedbacks = new();
            // The burst is made before the block because this closure needs it; the halves are
            // read only on landing.
            it.feedbacks.feedbacks.Add(new(() => Land(it, burst), () => FeedbackManager.Instance.GenerateHaptic(HapticType.SoftImpact)));
        });
        block.Set(score, colour);
        return block;
    });

    static SceneObject AddHalf(SceneObject step, int side) => Scenes.Create("Half", step, half =>
    {
        // Each half is 3.5 wide with its middle at 1.75, so the two meet at x = 0.
        half.LocalPosition = new(side * HalfWidth / 2, 0, 0);
        half.Put(Box);
        var sign = half.AddEmpty("Sign", new(side * 0.35f, 0.03f, 0), new(-90, 180, 0)).Add<WorldPanel>(panel => panel.Size = new(220, 180));
        Elements.AddText(sign.Content, "", Style.Outlined(130, Style.Ink, 0.07f, 0.04f)).Fill();
    });

    static void Land(HighScoreBlock block, ParticleEmitter burst)
    {
        burst.Play();
        SoundManager.Instance.PlaySound(SoundType.Pop);
        foreach (var half in (ReadOnlySpan<SceneObject>)[block.leftBox, block.rightBox])
        {
            // Ends a bounce still under way, so that the new one alone moves the half from -0.35
            // back to its resting height of 0.
            Tweens.Kill(half);
            half.LocalMoveYTo(0, 0.5f).From(-0.35f).Ease(Ease.OutElastic);
        }
    }
}
