/*
 * Turns a PlayerData into lists and back again. Serialize takes the record by reference and copies
 * its deck and maps into lists, mostly through Split; DeSerialize goes the other way with Join,
 * writes into mPlayerData and returns that same object. So mPlayerData and the lists must have
 * been filled, by Serialize or by a reader, before DeSerialize runs. The two methods mirror each
 * other: a map added to the record needs its lists here and a line in both, or it is lost on the
 * way.
 */
namespace Quorel;

/// <summary>
/// The player's record as it is saved, here and on the server: the record itself, and beside it in lists what JSON can't hold,
/// that is its maps and the decks. Entry i of a list of keys belongs to entry i of the values. It is made afresh for each use.
/// </summary>
[SavedRecord]
public sealed class PlayerDataSave
{
    public PlayerData mPlayerData = new();
    /// <summary>
    /// The decks laid end to end, without their bounds; DeSerialize finds these again by dividing
    /// by SPIRIT_EQUIP_NUM.
    /// </summary>
    public List<int> mListSpiritDeck = [];
    public List<int> mListLoveParamKey = [];
    public List<PlayerLoveParameter> mListLoveParamValue = [];
    public List<int> mListBuildingParamKey = [];
    public List<PlayerTownBuildingParameter> mListBuildingParamValue = [];
    /// <summary>
    /// The key of this map is a pair, Id and Color, so it takes two lists; entry i of both and of
    /// the values belong together.
    /// </summary>
    public List<int> mListFurnitureParamKey1 = [];
    public List<int> mListFurnitureParamKey2 = [];
    public List<PlayerFurnitureParameter> mListFurnitureParamValue = [];
    /// <summary>
    /// Each room has one pair of lists for mLayout and another for mLayoutChip. Their types are
    /// alike, so the compiler doesn't notice when two pairs are mixed up.
    /// </summary>
    public List<int> mListFurnitureLayoutRoom1FKey = [];
    public List<PlayerFurnitureLayoutData> mListFurnitureLayoutRoom1FValue = [];
    public List<int> mListFurnitureLayoutChipRoom1FKey = [];
    public List<PlayerFurnitureLayoutData> mListFurnitureLayoutChipRoom1FValue = [];
    public List<int> mListFurnitureLayoutRoom2FKey = [];
    public List<PlayerFurnitureLayoutData> mListFurnitureLayoutRoom2FValue = [];
    public List<int> mListFurnitureLayoutChipRoom2FKey = [];
    public List<PlayerFurnitureLayoutData> mListFurnitureLayoutChipRoom2FValue = [];
    public List<int> mListFurnitureLayoutRoomB1Key = [];
    public List<PlayerFurnitureLayoutData> mListFurnitureLayoutRoomB1Value = [];
    public List<int> mListFurnitureLayoutChipRoomB1Key = [];
    public List<PlayerFurnitureLayoutData> mListFurnitureLayoutChipRoomB1Value = [];
    public List<int> mListLandParamKey = [];
    public List<PlayerLandParameter> mListLandParamValue = [];
    public List<int> mListEventFieldParamKey = [];
    public List<PlayerEventFieldParameter> mListEventFieldParamValue = [];
    public List<int> mListStageParamKey = [];
    public List<PlayerFieldStageParameter> mListStageParamValue = [];
    public List<CTutorialData.TUTORIAL_TYPE> mListTutorialCompleteKey = [];
    public List<bool> mListTutorialCompleteValue = [];
    public List<int> mListQuestValueKey = [];
    public List<int> mListQuestValueValue = [];
    public List<int> mListDisplayStartTimeFurnitureKey = [];
    public List<long> mListDisplayStartTimeFurnitureValue = [];
    public List<int> mListRecipeCookTimeLastKey = [];
    public List<long> mListRecipeCookTimeLastValue = [];
    public List<int> mListFavoriteFurniture1 = [];
    public List<int> mListFavoriteFurniture2 = [];

    /// <summary>Fills the form from a record, which it goes on referring to.</summary>
    public void Serialize(PlayerData data)
    {
        // No copy is made: what changes in the record's own fields later shows here too, while the
        // lists below keep the entries of this moment.
        mPlayerData = data;
        // Cast walks the two-dimensional array row by row, the last index running fastest, which
        // is the order that DeSerialize counts on.
        mListSpiritDeck = [.. data.mArraySpiritDeck.Cast<int>()];
        (mListLoveParamKey, mListLoveParamValue) = Split(data.mDictionaryLoveParam);
        (mListBuildingParamKey, mListBuildingParamValue) = Split(data.mDictionaryBuildingParam);
        // Split would leave the pairs whole as keys, so they are taken apart here. Keys and Values
        // of an unchanged dictionary come in the same order, which keeps the three lists in step.
        // Unlike with Split, the map mustn't be null.
        mListFurnitureParamKey1 = [.. data.mDictionaryFurnitureParam.Keys.Select(k => k.Id)];
        mListFurnitureParamKey2 = [.. data.mDictionaryFurnitureParam.Keys.Select(k => k.Color)];
        mListFurnitureParamValue = [.. data.mDictionaryFurnitureParam.Values];
        var (ground, upper, cellar) = (data.mFurnitureLayoutRoom1F, data.mFurnitureLayoutRoom2F, data.mFurnitureLayoutRoomB1);
        (mListFurnitureLayoutRoom1FKey, mListFurnitureLayoutRoom1FValue) = Split(ground.mLayout);
        (mListFurnitureLayoutChipRoom1FKey, mListFurnitureLayoutChipRoom1FValue) = Split(ground.mLayoutChip);
        (mListFurnitureLayoutRoom2FKey, mListFurnitureLayoutRoom2FValue) = Split(upper.mLayout);
        (mListFurnitureLayoutChipRoom2FKey, mListFurnitureLayoutChipRoom2FValue) = Split(upper.mLayoutChip);
        (mListFurnitureLayoutRoomB1Key, mListFurnitureLayoutRoomB1Value) = Split(cellar.mLayout);
        (mListFurnitureLayoutChipRoomB1Key, mListFurnitureLayoutChipRoomB1Value) = Split(cellar.mLayoutChip);
        (mListLandParamKey, mListLandParamValue) = Split(data.mDictionaryLandParam);
        (mListEventFieldParamKey, mListEventFieldParamValue) = Split(data.mDictionaryEventFieldParam);
        (mListStageParamKey, mListStageParamValue) = Split(data.mDictionaryStageParam);
        (mListTutorialCompleteKey, mListTutorialCompleteValue) = Split(data.mDictionaryTutorialComplete);
        (mListQuestValueKey, mListQuestValueValue) = Split(data.mDictionaryQuestValue);
        (mListDisplayStartTimeFurnitureKey, mListDisplayStartTimeFurnitureValue) = Split(data.mDictionaryDisplayStartTimeFurniture);
        (mListRecipeCookTimeLastKey, mListRecipeCookTimeLastValue) = Split(data.mDictionaryRecipeCookTimeLast);
        // A list and no map, so its order and any repeated entries are kept.
        mListFavoriteFurniture1 = [.. data.mListFavoriteFurniture.Select(f => f.Id)];
        mListFavoriteFurniture2 = [.. data.mListFavoriteFurniture.Select(f => f.Color)];
    }

    /// <summary>
    /// Completes the record that was read. Lists that don't fit together raise an <see cref="ArgumentException"/>.
    /// </summary>
    public PlayerData DeSerialize()
    {
        var data = mPlayerData;
        // The array's size sets the count, not the list's: a shorter list raises an
        // ArgumentOutOfRangeException, and what a longer one has more is passed over.
        for (int i = 0; i < data.mArraySpiritDeck.Length; i++)
        {
            // With three spirits to a deck, entry 4 goes to deck 4 / 3 = 1, place 4 % 3 = 1.
            data.mArraySpiritDeck[i / DefineSpirit.SPIRIT_EQUIP_NUM, i % DefineSpirit.SPIRIT_EQUIP_NUM] = mListSpiritDeck[i];
        }
        data.mDictionaryLoveParam = Join(mListLoveParamKey, mListLoveParamValue);
        data.mDictionaryBuildingParam = Join(mListBuildingParamKey, mListBuildingParamValue);
        // Zip stops at the shorter list of keys, so a missing Id or Color drops that key without
        // an error; Join then passes over the values left at the end.
        data.mDictionaryFurnitureParam =
            Join([.. mListFurnitureParamKey1.Zip(mListFurnitureParamKey2)], mListFurnitureParamValue);
        // The rooms themselves come with mPlayerData and must exist there; only their maps are put
        // in.
        data.mFurnitureLayoutRoom1F.mLayout = Join(mListFurnitureLayoutRoom1FKey, mListFurnitureLayoutRoom1FValue);
        data.mFurnitureLayoutRoom1F.mLayoutChip = Join(mListFurnitureLayoutChipRoom1FKey, mListFurnitureLayoutChipRoom1FValue);
        data.mFurnitureLayoutRoom2F.mLayout = Join(mListFurnitureLayoutRoom2FKey, mListFurnitureLayoutRoom2FValue);
        data.mFurnitureLayoutRoom2F.mLayoutChip = Join(mListFurnitureLayoutChipRoom2FKey, mListFurnitureLayoutChipRoom2FValue);
        data.mFurnitureLayoutRoomB1.mLayout = Join(mListFurnitureLayoutRoomB1Key, mListFurnitureLayoutRoomB1Value);
        data.mFurnitureLayoutRoomB1.mLayoutChip = Join(mListFurnitureLayoutChipRoomB1Key, mListFurnitureLayoutChipRoomB1Value);
        data.mDictionaryLandParam = Join(mListLandParamKey, mListLandParamValue);
        data.mDictionaryEventFieldParam = Join(mListEventFieldParamKey, mListEventFieldParamValue);
        data.mDictionaryStageParam = Join(mListStageParamKey, mListStageParamValue);
        data.mDictionaryTutorialComplete = Join(mListTutorialCompleteKey, mListTutorialCompleteValue);
        data.mDictionaryQuestValue = Join(mListQuestValueKey, mListQuestValueValue);
        data.mDictionaryDisplayStartTimeFurniture = Join(mListDisplayStartTimeFurnitureKey, mListDisplayStartTimeFurnitureValue);
        data.mDictionaryRecipeCookTimeLast = Join(mListRecipeCookTimeLastKey, mListRecipeCookTimeLastValue);
        // Here too the longer list's surplus is dropped, as Zip raises no error for it.
        data.mListFavoriteFurniture = [.. mListFavoriteFurniture1.Zip(mListFavoriteFurniture2)];
        return data;
    }

    /// <summary>
    /// A null map gives two empty lists, from which Join makes an empty map, so null doesn't
    /// survive the way there and back.
    /// </summary>
    private static (List<TKey>, List<TValue>) Split<TKey, TValue>(Dictionary<TKey, TValue>? map) where TKey : notnull =>
        map is null ? ([], []) : ([.. map.Keys], [.. map.Values]);

    /// <summary>
    /// More keys than values, or a key that occurs twice, raise an ArgumentException or one derived
    /// from it; surplus values are ignored. Two keys with three values give a map of two.
    /// </summary>
    private static Dictionary<TKey, TValue> Join<TKey, TValue>(List<TKey> keys, List<TValue> values) where TKey : notnull
    {
        var map = new Dictionary<TKey, TValue>(keys.Count);
        // Add and not the indexer, as that would let a repeated key overwrite the earlier entry in
        // silence.
        for (int i = 0; i < keys.Count; i++) map.Add(keys[i], values[i]);
        return map;
    }
}
