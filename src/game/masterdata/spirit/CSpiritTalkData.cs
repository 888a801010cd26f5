namespace Quorel;

/// <summary>
/// Talks among one to three spirits. The town offers one as soon as the player has everybody who takes part, in the given form
/// or a later one.
/// </summary>
public abstract class CSpiritTalkData : Table<CSpiritTalkData.SSpiritTalkData>
{
    public static TableRows<SSpiritTalkData> mSpiritTalkDataStructDic => Rows;

    public struct SSpiritTalkData : ICheckedRow
    {
        public int mSPIRIT_TALK_ID;
        [RefersTo<CSpiritData>, OrNone] public int mSpiritId1;
        [RefersTo<CSpiritData>, OrNone] public int mSpiritId2;
        [RefersTo<CSpiritData>, OrNone] public int mSpiritId3;
        [RefersTo<CSpiritTalkTitleText>] public int mSpiritTalkTitleId;

        /// <summary>The file of the lines, a <see cref="CSpiritTalkText"/> for each language.</summary>
        [Asset<TextAsset>(IsTranslated = true)] public string? mTextPath;

        [RefersTo<CSoundBgmResourceData>] public int mSoundBgmResourceId;

        /// <summary>Whose icon announces the talk.</summary>
        [RefersTo<CSpiritData>] public int mIconSpiritId;

        public readonly IEnumerable<(string Column, string Fault)> Faults(ITableLookup tables)
        {
            if (mSpiritId1 < 0 && mSpiritId2 < 0 && mSpiritId3 < 0) yield return (nameof(mSpiritId1), "nobody takes part");
        }
    }
}
