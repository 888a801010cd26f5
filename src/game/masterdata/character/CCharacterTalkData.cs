namespace Quorel;

/// <summary>The scripts of a character's conversations in the town.</summary>
public abstract class CCharacterTalkData : Table<CCharacterTalkData.SCharacterTalkData>
{
    public static TableRows<SCharacterTalkData> mCharacterTalkDataStructDic => Rows;

    public struct SCharacterTalkData
    {
        public int mCHARACTER_TALK_ID;
        [Asset<TextAsset>] public string? mCommonTalkFile;

        /// <summary>After a present.</summary>
        [Asset<TextAsset>, OrNone] public string? mLovelityGiftFile;

        /// <summary>After a new level of affection.</summary>
        [Asset<TextAsset>, OrNone] public string? mLovelityRankFile;

        /// <summary>When the character looks for a house.</summary>
        [Asset<TextAsset>, OrNone] public string? mIntroduceEventFile;
    }
}
