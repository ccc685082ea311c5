/*
 * Plays both sides of a second start: Listen registers what the running game does when called, and
 * CallToFront is what the new start asks. The callback's answer comes back to the caller, true if
 * the running game took over and false if the new start should go on by itself. The calls are
 * repeated for a while because the listener may not be ready at once.
 */
using Quenvar.Desktop;

namespace Quenvar.Tests;

/// <summary>What happens when somebody starts the game that runs already.</summary>
public sealed class SingleInstanceTests : WorldWithSaves
{
    const int PatienceMilliseconds = 20_000;

    [Fact]
    public void The_running_game_comes_to_the_front_at_every_further_start()
    {
        int calls = 0;
        _ = SingleInstance.Listen(() => ++calls > 0);
        for (int start = 1; start <= 3; start++)
        {
            Assert.True(SpinWait.SpinUntil(SingleInstance.CallToFront, PatienceMilliseconds), $"Start {start} was not answered");
            Assert.InRange(calls, start, int.MaxValue); // a busy computer may call twice
        }
    }

    [Fact]
    public void A_game_that_is_about_to_end_sends_the_next_start_on_its_own_way()
    {
        int calls = 0;
        _ = SingleInstance.Listen(() => ++calls < 0);
        // A false answer alone proves nothing, since it also comes when nobody listens; the count
        // shows that the callback was really asked.
        Assert.True(SpinWait.SpinUntil(() => !SingleInstance.CallToFront() && calls > 0, PatienceMilliseconds), "Nobody was called");
    }

    [Fact]
    public void Where_no_game_runs_nobody_answers() => Assert.False(SingleInstance.CallToFront());
}
