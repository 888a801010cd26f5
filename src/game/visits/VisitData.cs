namespace Quorel;

/// <summary>A home as it is shown to others: which one it is, and what stands on its three floors.</summary>
[SavedRecord]
public sealed class VisitData
{
    public int mMyHomeId;
    public PlayerFurnitureLayoutParameter mFurnitureLayoutRoom1F;
    public PlayerFurnitureLayoutParameter mFurnitureLayoutRoom2F;
    public PlayerFurnitureLayoutParameter mFurnitureLayoutRoomB1;
}
