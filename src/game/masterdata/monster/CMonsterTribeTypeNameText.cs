/*
 * Pairs each tribe with its name, using the order of CMonsterTribeTypeEnum's tribes as the key.
 */
namespace Quorel;

/// <summary>The names of the tribes; the key is the tribe itself.</summary>
public abstract class CMonsterTribeTypeNameText : Table<CMonsterTribeTypeNameText.SMonsterTribeTypeNameText>
{
    public static TableRows<SMonsterTribeTypeNameText> mMonsterTribeTypeNameTextStructDic => Rows;

    /// <summary>
    /// The values start at 0 while the names start at 001, so BEAST_TYPE, 0, meets 001. A new tribe
    /// must take the same place in both enums.
    /// </summary>
    public enum MONSTER_TRIBE_TYPE_NAME_ID
    {
        ID_MONSTER_TRIBE_TYPE_NAME_001,
        ID_MONSTER_TRIBE_TYPE_NAME_002,
        ID_MONSTER_TRIBE_TYPE_NAME_003,
        ID_MONSTER_TRIBE_TYPE_NAME_004,
        ID_MONSTER_TRIBE_TYPE_NAME_005,
        ID_MONSTER_TRIBE_TYPE_NAME_006,
        ID_MONSTER_TRIBE_TYPE_NAME_007,
        ID_MONSTER_TRIBE_TYPE_NAME_008,
        MAX,
    }

    public struct SMonsterTribeTypeNameText
    {
        [Named] public int mMONSTER_TRIBE_TYPE_NAME_ID;
        public string? mMonsterTrybeTypeName;
    }
}
