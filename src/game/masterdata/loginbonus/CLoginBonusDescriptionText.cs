/*
 * Keeps campaign titles as texts under a number; CLoginBonusData demands one for each bonus that
 * doesn't loop.
 */
namespace Quorel;

/// <summary>The titles of login campaigns.</summary>
public abstract class CLoginBonusDescriptionText : Table<CLoginBonusDescriptionText.SLoginBonusDescriptionText>
{
    public static TableRows<SLoginBonusDescriptionText> mLoginBonusDescriptionTextStructDic => Rows;

    public struct SLoginBonusDescriptionText
    {
        public int mLOGIN_BONUS_DESCRIPTION_ID;
        public string? mLOGIN_BONUS_DESCRIPTION;
    }
}
