namespace Quenvar.SceneBuilders;

/// <summary>Puts bars over things that take time.</summary>
static class ProgressBarProps
{
    /// <summary>Adds a small bar, for machines that stand close together.</summary>
    public static ProgressUI AddSmallBar(SceneObject parent, Vector3 place) => AddBar(parent, place, Style.Green, width: 150, height: 26);

    /// <summary>Adds a bar, hidden until its owner shows it.</summary>
    public static ProgressUI AddBar(
        SceneObject parent, Vector3 place, Tone tone, Picture? icon = null, float width = 210, float height = 44) =>
        Scenes.Create("Progress", parent, made =>
        {
            made.LocalPosition = place;
            var content = made.AddEmpty("Content", Vector3.Zero);
            var board = Labels.AddBoard(content, width + height, height * 1.8f);
            var gauge = Gauges.AddBar(board, tone, height: height);
            gauge.Ground.Place(Anchor.Middle, 0, 0, width, height);
            gauge.Ground.Box = Gauges.DarkLook;
            if (icon is not null) Elements.AddIcon(gauge.Ground.Object, icon, isSticker: true).Place(Anchor.Left, 0, 0, height * 1.6f, height * 1.6f);
            gauge.Fill.FillShare = 0;
            content.Active = false;
            return made.Add<ProgressUI>(bar =>
            {
                bar.content = content;
                bar.fillBarImage = gauge.Fill;
            });
        });
}
