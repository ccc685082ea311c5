namespace Quenvar.SceneBuilders;

/// <summary>Where everything in the lounge stands, behind the laundry and as wide as that.</summary>
static class LoungePlan
{
    public const int RowCount = 6;

    public const float Left = LaundryPlan.Left, Right = LaundryPlan.Right, Front = LaundryPlan.Back, Back = Front + RowCount * FloorModels.TileSize;

    /// <summary>x of the door in the wall to the laundry, clear of the last machine.</summary>
    public const float DoorX = 7.2f;

    public static readonly Vector3
        Middle = new((Left + Right) / 2, 0, (Front + Back) / 2),
        BuyZonePlace = new(DoorX, 0, Front - 1.5f),

        /// <summary>Where the golden washer stands, with a sofa on each side behind it.</summary>
        StagePlace = Middle + new Vector3(0, 0, 0.9f),
        LeftSofaPlace = new(StagePlace.X - 3.1f, 0, Back - 1.3f),
        RightSofaPlace = new(StagePlace.X + 3.1f, 0, Back - 1.3f),

        BathPlace = new(Left + 3.1f, 0, Back - 3.3f),
        BarPlace = new(Right - 2.5f, 0, Back - 1.8f),

        /// <summary>The first of the trophies; the others follow to the right.</summary>
        TrophiesPlace = new(Left + 1.8f, 0, Back - 1);
}
