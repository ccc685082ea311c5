namespace Quenvar.Desktop;

/// <summary>
/// One seamless picture for stains and foam on all surfaces. Red: where mud collects, each value as often as any other, so that half of them
/// covers half of a thing. Green: the height of bubbles. Blue: the light on them. Alpha: fine grain for the edges between looks.
/// </summary>
static class Grime
{
    public const int Side = 128;

    public static byte[] Paint()
    {
        var random = new Random(7);
        float[] mud = new float[Side * Side], bubbles = new float[Side * Side], grain = new float[Side * Side];
        for (int i = 0; i < 30; i++) Drop(random, mud, 10 + 16 * random.NextSingle(), (there, rest) => there + rest * rest);
        for (int i = 0; i < 22; i++) Drop(random, mud, 4 + 4 * random.NextSingle(), (there, rest) => there + rest * 0.7f);
        for (int i = 0; i < 300; i++)
        {
            float radius = 6 + 10 * MathF.Pow(random.NextSingle(), 2);
            Drop(random, bubbles, radius, (there, rest) => MathF.Max(there, MathF.Sqrt(rest) * radius / 16));
        }
        for (int i = 0; i < 700; i++) Drop(random, grain, 3 + 5 * random.NextSingle(), (there, rest) => there + rest * (i % 2 * 2 - 1));
        float[] order = [.. mud.Order()];
        var picture = new byte[Side * Side * 4];
        for (int i = 0; i < Side * Side; i++)
        {
            float Height(int dx, int dy) => bubbles[(i / Side + dy + Side) % Side * Side + (i + dx + Side) % Side];
            float light = 0.55f + (Height(1, 0) - Height(-1, 0)) * 0.7f + (Height(0, -1) - Height(0, 1)) * 0.9f + (Height(0, 0) - 0.5f) * 0.9f;
            var channels = new Vector4(Array.BinarySearch(order, mud[i]) / (float)order.Length, bubbles[i], light, 0.5f + grain[i] * 0.3f);
            channels = Vector4.Clamp(channels, Vector4.Zero, Vector4.One) * 255;
            for (int channel = 0; channel < 4; channel++) picture[i * 4 + channel] = (byte)channels[channel];
        }
        return picture;
    }

    /// <summary>Lets a round drop fall anywhere; what leaves the picture comes in again on the other side.</summary>
    /// <param name="add">Takes what is there and what is left of the drop, 1 in its middle and 0 at its edge.</param>
    static void Drop(Random random, float[] heights, float radius, Func<float, float, float> add)
    {
        int middleX = random.Next(Side), middleY = random.Next(Side), reach = (int)radius;
        for (int y = -reach; y <= reach; y++)
            for (int x = -reach; x <= reach; x++)
            {
                float rest = 1 - (x * x + y * y) / (radius * radius);
                ref float height = ref heights[(middleY + y + Side) % Side * Side + (middleX + x + Side) % Side];
                if (rest > 0) height = add(height, rest);
            }
    }
}
