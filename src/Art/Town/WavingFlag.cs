/*
 * Builds a pole and a chain of cloth strips, each the child of the one before, and turns the
 * strips by a sine of the game time. As a child inherits its parent's turn, small swings add up
 * towards the loose end.
 */
namespace Quenvar.Art.Town;

/// <summary>A flag in the wind: strips of cloth that hang on each other. Moves each frame while it is seen.</summary>
public sealed class WavingFlag : Component
{
    const int StripCount = 6;
    const float StripLength = 0.42f, PoleHeight = 5.6f, PaceScale = 5, SwingRadians = 0.36f;

    static readonly MeshData Pole = Shape.Model(pole => pole
        .Paint(Palette.White).At(0, PoleHeight / 2, 0).Capsule(0.09f, PoleHeight, 2, 6)
        .Paint(Palette.Yellow).At(0, PoleHeight + 0.1f, 0).Ball(0.2f, 1, 5, 8));

    /// <summary>
    /// Starts at x = 0, so a strip turns about its edge and not its middle. It is 0.06 longer than
    /// the step to the next strip, which covers the joints.
    /// </summary>
    static readonly MeshData Cloth = Shape.Model(cloth => cloth
        .Paint(Dye.Main).At(StripLength / 2, 0, 0).Box(StripLength + 0.06f, 1.5f, 0.08f, 0.03f)
        .Paint(Palette.Yellow).At(StripLength / 2, 0, 0).Box(StripLength + 0.05f, 0.46f, 0.1f, 0.03f), stands: false);

    readonly SceneObject[] _strips = new SceneObject[StripCount];

    public static void Add(SceneObject parent, Vector3 place, uint colour) => Scenes.Create("Flag", parent, flag =>
    {
        flag.LocalPosition = place;
        flag.Show(Pole);
        flag.Add<WavingFlag>(it =>
        {
            var hold = flag.AddEmpty("Hold", new(0.06f, PoleHeight - 0.85f, 0));
            for (int i = 0; i < StripCount; i++)
            {
                // The new strip becomes the parent of the next, so the order of the array is the
                // order from pole to loose end.
                hold = it._strips[i] = Scenes.Create("Strip", hold, strip => strip.Show(Cloth, colour)).Object;
                if (i > 0) hold.LocalPosition = new(StripLength, 0, 0);
            }
        });
    });

    protected override void OnFrame()
    {
        // Skipping frames loses nothing, since the pose comes from the clock and not from the last
        // pose.
        if (!Visibility.IsInSight(Position)) return;
        // The remainder is taken before the cast, as a large time would be too coarse in a float
        // for smooth motion.
        float waveRadians = (float)(Clock.GameTime % 10000) * PaceScale;
        for (int i = 0; i < StripCount; i++)
        {
            // The first one is tied to the pole: it swings less, and hangs a little.
            float reach = i == 0 ? SwingRadians / 2 : SwingRadians, droop = i == 0 ? -0.06f : 0;
            _strips[i].LocalRotation = Quaternion.CreateFromYawPitchRoll(MathF.Sin(waveRadians - i * 1.1f) * reach, 0, droop);
        }
    }
}
