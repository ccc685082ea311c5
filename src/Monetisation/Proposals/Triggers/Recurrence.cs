namespace Quenvar.Monetisation;

/// <summary>Says whether something that comes every few times is due.</summary>
static class Recurrence
{
    /// <summary>Whether a count is due: at the threshold and then after each further cycle; without a cycle only at the threshold.</summary>
    public static bool Matches(int count, int threshold, int cycle) =>
        count >= threshold && (cycle == 0 ? count == threshold : (count - threshold) % cycle == 0);
}
