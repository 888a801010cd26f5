namespace Quorel;

/// <summary>A second reader of the lines that <see cref="CSpiritTalkText"/> reads; no scene uses it.</summary>
public abstract class CSpiritTalkText_9_01_033_1 : Table<CSpiritTalkText_9_01_033_1.SSpiritTalkText_9_01_033_1>
{
    public static TableRows<SSpiritTalkText_9_01_033_1> mSpiritTalkText_9_01_033_1StructDic => Rows;

    public struct SSpiritTalkText_9_01_033_1
    {
        [Dense] public int mSPIRIT_TALK_MESSAGE_ID_9_01_033_1;
        [Within(1, 3)] public int mSpiritIndex;
        public string? mText;
    }
}
