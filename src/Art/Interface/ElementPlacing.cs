namespace Quenvar.Art;

/// <summary>Short ways to say where an element of the interface lies. They return the element, so that calls chain.</summary>
public static class ElementPlacing
{
    /// <summary>Puts the middle of the element at a distance from a spot of its parent; y points up.</summary>
    public static T Place<T>(this T part, Vector2 anchor, float x, float y, float width, float height) where T : UiPart
    {
        Place(part.Rect, anchor, x, y, width, height);
        return part;
    }

    public static UiRect Place(this UiRect rect, Vector2 anchor, float x, float y, float width, float height)
    {
        rect.Anchor = anchor;
        rect.Size = new(width, height);
        rect.AnchoredPosition = new(x, y);
        return rect;
    }

    /// <summary>Lets the element cover its parent up to these margins.</summary>
    public static T Fill<T>(this T part, float left = 0, float bottom = 0, float right = 0, float top = 0) where T : UiPart
    {
        part.Rect.Fill(left, bottom, right, top);
        return part;
    }

    /// <summary>Lays the element as a strip as wide as the parent, so far above its lower edge.</summary>
    public static T AtFoot<T>(this T part, float above, float height, float sideMargin = 0) where T : UiPart
    {
        var rect = part.Rect;
        rect.AnchorMin = Anchor.BottomLeft;
        rect.AnchorMax = Anchor.BottomRight;
        rect.OffsetMin = new(sideMargin, above);
        rect.OffsetMax = new(-sideMargin, above + height);
        return part;
    }

    /// <summary>Lays the element as a strip as wide as the parent, so far below its upper edge.</summary>
    public static T AtHead<T>(this T part, float below, float height, float sideMargin = 0) where T : UiPart
    {
        AtHead(part.Rect, below, height, sideMargin);
        return part;
    }

    public static UiRect AtHead(this UiRect rect, float below, float height, float sideMargin = 0)
    {
        rect.AnchorMin = Anchor.TopLeft;
        rect.AnchorMax = Anchor.TopRight;
        rect.OffsetMin = new(sideMargin, -below - height);
        rect.OffsetMax = new(-sideMargin, -below);
        return rect;
    }

    public static T Named<T>(this T part, string name) where T : UiPart
    {
        part.Object.Name = name;
        return part;
    }
}
