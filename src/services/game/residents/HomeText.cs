namespace Quorel.Services;

/// <summary>The fields of a home that a resident has, under the names by which games read them.</summary>
[SavedRecord]
internal sealed class HomeText
{
    public Rooms mVisitData = new();
    public List<int> mListFurnitureLayoutRoom1FKey = [];
    public List<PlayerFurnitureLayoutData> mListFurnitureLayoutRoom1FValue = [];
    public List<int> mListFurnitureLayoutRoom2FKey = [];
    public List<PlayerFurnitureLayoutData> mListFurnitureLayoutRoom2FValue = [];
    public List<int> mListFurnitureLayoutRoomB1Key = [];
    public List<PlayerFurnitureLayoutData> mListFurnitureLayoutRoomB1Value = [];

    [SavedRecord]
    internal sealed class Rooms
    {
        public int mMyHomeId;
        public PlayerFurnitureLayoutParameter mFurnitureLayoutRoom1F;
        public PlayerFurnitureLayoutParameter mFurnitureLayoutRoom2F;
        public PlayerFurnitureLayoutParameter mFurnitureLayoutRoomB1;
    }
}
