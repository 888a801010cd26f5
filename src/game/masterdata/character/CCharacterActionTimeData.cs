namespace Quorel;

/// <summary>
/// Action files. A model's movements follow each other from its own first row on, in the order of
/// <see cref="CCharacterActionEnum"/>, or of <see cref="CPlayerActionEnum"/> for the player's figure.
/// </summary>
public abstract class CCharacterActionTimeData : Table<CCharacterActionTimeData.SCharacterActionTimeData>
{
    public static TableRows<SCharacterActionTimeData> mCharacterActionTimeDataStructDic => Rows;

    public struct SCharacterActionTimeData
    {
        public int mCHARACTER_ACTION_TIME_ID;

        /// <summary>The flags tell which scenes load the files; without its flag, a figure stands still there.</summary>
        public bool mIsFieldAction;

        public bool mIsTownAction;
        public bool mIsEventAction;
        [Asset<TextAsset>, OrNone] public string? mResourcePath1;

        /// <summary>While the player's figure is a duck.</summary>
        [Asset<TextAsset>, OrNone] public string? mResourcePath2;

        /// <summary>In the dice game.</summary>
        [Asset<TextAsset>, OrNone] public string? mResourcePath3;

        [Asset<TextAsset>, OrNone] public string? mResourcePath4;
    }
}
