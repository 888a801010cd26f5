namespace Quorel;

/// <summary>The peoples of the world, and how their houses in the town are marked and furnished.</summary>
public abstract class CCharacterSpeciesEnum : Table<CCharacterSpeciesEnum.SCharacterSpeciesEnum>
{
    public static TableRows<SCharacterSpeciesEnum> mCharacterSpeciesEnumStructDic => Rows;

    public enum CHARACTER_SPECIES
    {
        REDCAP, ELF, TOMMEL, DWARF, GNOME, FAIRY, GREMLIN, VORKS, SAHAGIN, PIXIE, GEKKO, ORK, ALOE, KUAZO, TONTTU,
        OGRE, SYLPH, TAOCHIN, TEKATE, KING, TORIBITO, ENIGUMA, PEANUTS, LIARMASH, BEATLEMAN, KOROPOKKUR, PHATOM,
        HULIJING, GOBLIN = 101, MOONMAN, TINTAL, SATYRUS, CANDLE, JABBERWOCKY, PALCO, NIEBEL, MAX,
    }

    public struct SCharacterSpeciesEnum : ICheckedRow
    {
        public int mCHARACTER_SPECIES;

        /// <summary>Whether houses of this people count among those that the town has room for.</summary>
        public bool mSettleFlag;

        [Asset<SceneObject>, OrNone] public string? mSignboardResourcePath;
        [EtcIcon, OrNone] public string? mSignboardIconName;

        /// <summary>The rooms of a house of the first level; those of higher levels follow.</summary>
        [RefersTo<CCharacterSpeciesRoomLayoutData>, OrNone] public int mRoomLayoutId;

        /// <summary>What wakes a tired villager up again.</summary>
        [RefersTo<CItemData>, OrNone] public int mChargeVitItem;

        [RefersTo<CCharacterSpeciesNameText>] public int mCaracterSpeciesNameId;

        /// <summary>How far pictures of this people are moved to the right in the villager menu.</summary>
        public float mCharacterListDistance;

        /// <summary>The same where companions are chosen.</summary>
        public float mSelectionPartyDistance;

        public readonly IEnumerable<(string Column, string Fault)> Faults(ITableLookup tables)
        {
            if (mRoomLayoutId < 0)
            {
                if (mSettleFlag) yield return (nameof(mRoomLayoutId), "a people that settles has rooms");
                yield break;
            }
            var layouts = tables.Rows<CCharacterSpeciesRoomLayoutData.SCharacterSpeciesRoomLayoutData>();
            int levels = 1;
            foreach (var building in tables.Rows<CTownBuildingData.STownBuildingData>().Values)
            {
                if (building.mBuildingCategory == (int)CTownBuildingCategoryData.BUILDING_CATEGORY.VILLAGER)
                    levels = Math.Max(levels, building.mBuildingLv);
            }
            for (int i = 1; i < levels; i++)
            {
                if (!layouts.ContainsKey(mRoomLayoutId + i))
                    yield return (nameof(mRoomLayoutId), $"there are no rooms {mRoomLayoutId + i} for a house of level {i + 1}");
            }
        }
    }
}
