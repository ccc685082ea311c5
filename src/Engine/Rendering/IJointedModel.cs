namespace Quenvar.Engine;

/// <summary>A model of many parts that move against each other, such as a figure. Its places are only asked for when a picture is drawn.</summary>
public interface IJointedModel
{
    /// <summary>Changes whenever a joint may have moved in the world.</summary>
    int PoseVersion { get; }

    /// <summary>Leads from a part's own to world coordinates, for row vectors. The reference counts until the next pose.</summary>
    ref readonly Matrix4x4 PlaceOf(int joint);
}
