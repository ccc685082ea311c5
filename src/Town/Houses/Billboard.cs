namespace PlovikStudio.Ads;

public enum BillboardType { Banner, Video }

/// <summary>What a billboard in town shows; channels count from 1.</summary>
public sealed class BillboardData
{
    public bool active;
    public BillboardType type;
    public int channel = -1;
}

/// <summary>One face of a billboard, with a picture for each channel and one for none.</summary>
public sealed record BillboardObjects(SceneObject root, SceneObject noChannel, SceneObject channelsGroup)
{
    const int Channels = 3;

    public void SetChannel(int channel)
    {
        bool isValid = channel is >= 1 and <= Channels;
        noChannel.Active = !isValid;
        channelsGroup.Active = isValid;
        if (!isValid) return;
        for (int i = 0; i < channelsGroup.ChildCount; i++) channelsGroup.Child(i).Active = i + 1 == channel;
    }
}

/// <summary>A board in the world with a still and a moving face. Hidden until it is told what to show.</summary>
public sealed class Billboard : Component
{
    public string billboardId = "";
    public BillboardObjects banner = null!, video = null!;

    public void SetData(BillboardData? data)
    {
        if (data is not { active: true })
        {
            Object.Active = false;
            return;
        }
        Object.Active = true;
        var face = data.type switch
        {
            BillboardType.Banner => banner,
            BillboardType.Video => video,
            _ => throw new ArgumentOutOfRangeException(nameof(data), data.type, "type"),
        };
        banner.root.Active = face == banner;
        video.root.Active = face == video;
        face.SetChannel(data.channel);
    }
}
