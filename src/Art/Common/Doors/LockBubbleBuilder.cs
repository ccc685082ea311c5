/*
 * Builds the bubble switched off and gives the host a player whose clips resize it through Grow.
 * "Hidden" has no pose, so it leaves the bubble as it is.
 */
namespace Quenvar.Art;

/// <summary>Adds a padlock in a bubble that pops up over what isn't for sale yet. Its player knows the states "Enable" and "Disable".</summary>
public static class LockBubbleBuilder
{
    const float Height = 3.4f, GrowSeconds = 0.25f;

    static readonly MotionClip[] Clips =
    [
        new("Hidden", 1, loops: true),
        new("Enable", GrowSeconds, pose: static (bubble, at) => Grow(bubble, Eases.At(Ease.OutBack, at / GrowSeconds))),
        new("Disable", GrowSeconds, pose: static (bubble, at) => Grow(bubble, 1 - at / GrowSeconds)),
    ];

    public static MotionClipPlayer Build(SceneObject host)
    {
        var bubble = Scenes.CreateInactive("Padlock", host, made =>
        {
            made.LocalPosition = new(0, Height, 0);
            var speechBubble = Labels.AddBubbleOver(made, Style.Stone, 130, 150);
            Elements.AddIcon(speechBubble.Face.Object, Icons.Padlock).Place(Anchor.Middle, 0, 0, 84, 84);
        });
        // Sits on the host because Grow switches the bubble itself on and off.
        return host.Add<MotionClipPlayer>(player =>
        {
            player.Target = bubble;
            player.Clips = Clips;
        });
    }

    static void Grow(MotionClipPlayer player, float size)
    {
        var bubble = (SceneObject)player.Target!;
        // "Disable" ends at 1 - 0.25 / 0.25 = 0, which switches the bubble off instead of scaling
        // it to nothing.
        bubble.Active = size > 0;
        if (size > 0) bubble.LocalScale = new(size);
    }
}
