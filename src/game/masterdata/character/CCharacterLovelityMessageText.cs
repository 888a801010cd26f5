namespace Quorel;

/// <summary>
/// What characters say to a present, and when they have grown fonder of the player. A line belongs to one of the two.
/// </summary>
public abstract class CCharacterLovelityMessageText : Table<CCharacterLovelityMessageText.SCharacterLovelityMessageText>
{
    public static TableRows<SCharacterLovelityMessageText> mCharacterLovelityMessageTextStructDic => Rows;

    public struct SCharacterLovelityMessageText : ICheckedRow
    {
        [Dense] public int mLovelityMessageID;
        [OneOf<CCharacterLovelityBehaviorData.LOVELITY_BEHAVIOR_ID>, OrNone] public int mLovelityBehaviorId;
        [OneOf<CCharacterMessageStatusEnum.LOVELITY_MESSAGE_STATUS>, OrNone] public int mLovelityMessageStatus;

        /// <summary>The level just reached.</summary>
        [RefersTo<CCharacterLovelityData>, OrNone] public int mLovelityTypeID;

        /// <summary>0 speaks where the character stands, 3 without a picture, others say where the picture is.</summary>
        public int mFaceDisplayType;

        [RefersTo<CCharacterData>, OrNone] public int mCharacterId;
        public string? mText;

        public readonly IEnumerable<(string Column, string Fault)> Faults(ITableLookup tables)
        {
            bool isAnswer = mLovelityBehaviorId >= 0;
            if (isAnswer != mLovelityMessageStatus >= 0)
                yield return (nameof(mLovelityMessageStatus), "answers to presents have a step, others none");
            if (isAnswer && mLovelityTypeID >= 0)
                yield return (nameof(mLovelityTypeID), "an answer to a present belongs to no level");
        }
    }
}
