/*
 * Puts two components on one object, lets one of them throw in every hook, and checks that both
 * still get the same hooks. The test leads the object through its whole life: it touches a
 * trigger, loses it again and is destroyed. Each component writes to its own list, and the lists
 * are compared at the end.
 */
using System.Runtime.CompilerServices;

namespace Quenvar.Tests;

public sealed class FailingComponentTests
{
    /// <summary>
    /// Has to match the number of hooks that Clumsy overrides.
    /// </summary>
    const int HookCount = 11;

    [Fact]
    public void A_component_that_fails_in_every_hook_stops_neither_itself_nor_its_neighbour()
    {
        using var world = new HeadlessWorld();
        world.ExpectError("clumsy");
        List<string> own = [], others = [];
        var visited = Scenes.Create("visited", null, o =>
        {
            o.Add<PhysicsBody>();
            o.Add<BoxCollider>();
            // Set before the component comes to life, as OnCreate already writes to the list and
            // may fail.
            o.Add<Clumsy>(c => (c.Calls, c.Fails) = (own, true));
            o.Add<Clumsy>(c => c.Calls = others);
        });
        var visitor = Scenes.Create("visitor", null, o => o.Add<BoxCollider>(c => c.IsTrigger = true));
        world.Step(5);
        // Both objects began at the same place, which brought enter and stay; moving the visitor
        // away brings the exit.
        visitor.Position = new(50, 0, 0);
        world.Step(5);
        Scenes.Destroy(visited);
        world.Step(2);

        Assert.Equal(HookCount, own.Count);
        Assert.Equal(own, others);
    }

    /// <summary>Notes every hook it gets, and then may fail there.</summary>
    sealed class Clumsy : Component
    {
        public List<string> Calls = [];
        public bool Fails;

        protected override void OnCreate() => Note();
        protected override void OnEnable() => Note();
        protected override void OnStart() => Note();
        protected override void OnPhysicsStep() => Note();
        protected override void OnFrame() => Note();
        protected override void OnLateFrame() => Note();
        protected override void OnTriggerEnter(Collider other) => Note();
        protected override void OnTriggerStay(Collider other) => Note();
        protected override void OnTriggerExit(Collider other) => Note();
        protected override void OnDisable() => Note();
        protected override void OnDestroy() => Note();

        /// <summary>
        /// The compiler fills in the name of the calling hook. It is noted before the throw and
        /// only once, so the lists hold the order of first calls, however many frames run.
        /// </summary>
        void Note([CallerMemberName] string hook = "")
        {
            if (!Calls.Contains(hook)) Calls.Add(hook);
            if (Fails) throw new InvalidOperationException("clumsy");
        }
    }
}
