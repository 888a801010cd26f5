/*
 * Carries a home to and from its saved form by laying each floor's two dictionaries, layout and
 * chip layout, out as pairs of lists, where entry i of the keys belongs to entry i of the values.
 * Serialize fills the lists before the record is written; after a record is read, DeSerialize
 * rebuilds the dictionaries from them and returns the home.
 */
using Cells = System.Collections.Generic.Dictionary<int, Quorel.PlayerFurnitureLayoutData>;

namespace Quorel;

/// <summary>The form in which a home travels: what its floors hold lies in lists, cells and contents apart.</summary>
[SavedRecord]
public sealed class VisitDataSerializable
{
    /// <summary>
    /// Holds what the lists don't, such as the home's id and the papers on walls and floors.
    /// </summary>
    [Saved] private VisitData mVisitData = new();
    [Saved] private List<int> mListFurnitureLayoutRoom1FKey = [];
    [Saved] private List<PlayerFurnitureLayoutData> mListFurnitureLayoutRoom1FValue = [];
    [Saved] private List<int> mListFurnitureLayoutChipRoom1FKey = [];
    [Saved] private List<PlayerFurnitureLayoutData> mListFurnitureLayoutChipRoom1FValue = [];
    [Saved] private List<int> mListFurnitureLayoutRoom2FKey = [];
    [Saved] private List<PlayerFurnitureLayoutData> mListFurnitureLayoutRoom2FValue = [];
    [Saved] private List<int> mListFurnitureLayoutChipRoom2FKey = [];
    [Saved] private List<PlayerFurnitureLayoutData> mListFurnitureLayoutChipRoom2FValue = [];
    [Saved] private List<int> mListFurnitureLayoutRoomB1Key = [];
    [Saved] private List<PlayerFurnitureLayoutData> mListFurnitureLayoutRoomB1Value = [];
    [Saved] private List<int> mListFurnitureLayoutChipRoomB1Key = [];
    [Saved] private List<PlayerFurnitureLayoutData> mListFurnitureLayoutChipRoomB1Value = [];

    public void Serialize(VisitData visit_data)
    {
        // Keeps the caller's object itself and not a copy, so a later DeSerialize on this instance
        // writes into that same object.
        mVisitData = visit_data;
        (mListFurnitureLayoutRoom1FKey, mListFurnitureLayoutRoom1FValue) = Split(visit_data.mFurnitureLayoutRoom1F.mLayout);
        (mListFurnitureLayoutChipRoom1FKey, mListFurnitureLayoutChipRoom1FValue) = Split(visit_data.mFurnitureLayoutRoom1F.mLayoutChip);
        (mListFurnitureLayoutRoom2FKey, mListFurnitureLayoutRoom2FValue) = Split(visit_data.mFurnitureLayoutRoom2F.mLayout);
        (mListFurnitureLayoutChipRoom2FKey, mListFurnitureLayoutChipRoom2FValue) = Split(visit_data.mFurnitureLayoutRoom2F.mLayoutChip);
        (mListFurnitureLayoutRoomB1Key, mListFurnitureLayoutRoomB1Value) = Split(visit_data.mFurnitureLayoutRoomB1.mLayout);
        (mListFurnitureLayoutChipRoomB1Key, mListFurnitureLayoutChipRoomB1Value) = Split(visit_data.mFurnitureLayoutRoomB1.mLayoutChip);
    }

    public VisitData DeSerialize()
    {
        mVisitData.mFurnitureLayoutRoom1F.mLayout = Join(mListFurnitureLayoutRoom1FKey, mListFurnitureLayoutRoom1FValue);
        mVisitData.mFurnitureLayoutRoom1F.mLayoutChip = Join(mListFurnitureLayoutChipRoom1FKey, mListFurnitureLayoutChipRoom1FValue);
        mVisitData.mFurnitureLayoutRoom2F.mLayout = Join(mListFurnitureLayoutRoom2FKey, mListFurnitureLayoutRoom2FValue);
        mVisitData.mFurnitureLayoutRoom2F.mLayoutChip = Join(mListFurnitureLayoutChipRoom2FKey, mListFurnitureLayoutChipRoom2FValue);
        mVisitData.mFurnitureLayoutRoomB1.mLayout = Join(mListFurnitureLayoutRoomB1Key, mListFurnitureLayoutRoomB1Value);
        mVisitData.mFurnitureLayoutRoomB1.mLayoutChip = Join(mListFurnitureLayoutChipRoomB1Key, mListFurnitureLayoutChipRoomB1Value);
        return mVisitData;
    }

    /// <summary>
    /// A floor without a dictionary gives two empty lists, and so comes back from Join as an empty
    /// dictionary and not as null. Keys and Values run in the same order while the dictionary is
    /// unchanged, which keeps the pairs together.
    /// </summary>
    private static (List<int>, List<PlayerFurnitureLayoutData>) Split(Cells? cells) =>
        cells is null ? ([], []) : ([.. cells.Keys], [.. cells.Values]);

    /// <summary>
    /// Copes with lists that don't match: Zip stops at the shorter one, and DistinctBy keeps the
    /// first entry of a repeated key, on which ToDictionary alone would throw. Keys 5, 5, 7 with
    /// values a, b give just 5 with a.
    /// </summary>
    private static Cells Join(List<int> keys, List<PlayerFurnitureLayoutData> values) =>
        keys.Zip(values).DistinctBy(static c => c.First).ToDictionary(static c => c.First, static c => c.Second);
}
