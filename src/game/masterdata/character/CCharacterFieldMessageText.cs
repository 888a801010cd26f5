namespace Quorel;

/// <summary>
/// What villagers say on a stage: to begin with, when they find nothing, and when they do, for the three kinds of things
/// that their skill finds.
/// </summary>
public abstract class CCharacterFieldMessageText : Table<CCharacterFieldMessageText.SCharacterFieldMessageText>
{
    public static TableRows<SCharacterFieldMessageText> mCharacterFieldMessageTextStructDic => Rows;

    public struct SCharacterFieldMessageText
    {
        public int mCHARACTER_FIELD_MESSAGE_ID;
        public string? mStartMessage1;
        public string? mStartMessage2;
        public string? mNormalMessage1;
        public string? mNormalMessage2;
        public string? mNormalMessage3;
        public string? mNormalMessage4;
        public string? mNormalMessage5;
        public string? mNormalMessage6;
        public string? mNormalMessage7;
        public string? mNormalMessage8;
        public string? mNormalMessage9;
        public string? mNormalMessage10;
        public string? mItemCategory1GetMessage1;
        public string? mItemCategory1GetMessage2;
        public string? mItemCategory1GetMessage3;
        public string? mItemCategory2GetMessage1;
        public string? mItemCategory2GetMessage2;
        public string? mItemCategory2GetMessage3;
        public string? mItemCategory3GetMessage1;
        public string? mItemCategory3GetMessage2;
        public string? mItemCategory3GetMessage3;
        [OrNone] public string? mDyingMessage1;
        [OrNone] public string? mDyingMessage2;
    }
}
