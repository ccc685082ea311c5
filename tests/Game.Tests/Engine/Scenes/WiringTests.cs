/*
 * Checks that required fields left empty are logged by their path while the builder is still
 * running. The shelf is left bare and must give three errors; the cupboard is filled and must give
 * none.
 */
namespace Quenvar.Tests;

public sealed class WiringTests
{
    [Fact]
    public void What_a_builder_has_left_out_is_told_before_the_scene_lives()
    {
        using var world = new HeadlessWorld();
        foreach (string missing in new[] { "label", "lamp.bulb", "boards" }) world.ExpectError($"shelf/Shelf.{missing} is missing");
        world.Load(Build);
    }

    static IEnumerable<float> Build(LoadedScene scene)
    {
        Scenes.CreateInactive("shelf").Add<Shelf>();
        Scenes.Create("cupboard").Add<Shelf>(shelf =>
        {
            shelf.label = "full";
            shelf.note = null;
            shelf.lamp.bulb = shelf.Object;
            shelf.boards = [shelf.Object];
        });
        WiringCheck.LogMissingFields(scene);
        yield return 1;
    }

    sealed class Shelf : Component
    {
        public string label = null!;
        public string? note;
        /// <summary>
        /// An array counts as missing when an element is null, even though the array itself exists.
        /// The nullable note and the Unwired owner are not reported.
        /// </summary>
        public SceneObject[] boards = [null!];
        public readonly Lamp lamp = new();

        [Unwired("Whoever sorts it.")]
        public SceneObject owner = null!;
    }

    sealed class Lamp
    {
        public SceneObject bulb = null!;
    }
}
