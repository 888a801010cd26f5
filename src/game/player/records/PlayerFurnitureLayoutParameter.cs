namespace Quorel;

/// <summary>A floor of the player's home: its papers, and what stands on its cells.</summary>
[SavedRecord]
public struct PlayerFurnitureLayoutParameter
{
    public int mWallPaperFurnitureId;
    public int mWallPaperFurnitureColor;
    public int mFloorPaperFurnitureId;
    public int mFloorPaperFurnitureColor;
    public Dictionary<int, PlayerFurnitureLayoutData>? mLayout;
    public Dictionary<int, PlayerFurnitureLayoutData>? mLayoutChip;

    public void Initialize()
    {
        mWallPaperFurnitureId = -1;
        mWallPaperFurnitureColor = 0;
        mFloorPaperFurnitureId = -1;
        mFloorPaperFurnitureColor = 0;
        mLayout = [];
        mLayoutChip = [];
    }
}
