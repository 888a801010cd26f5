namespace Quorel;

/// <summary>What a tree's model can do. Each model has as many rows in a row of the table of action times.</summary>
public abstract class CFieldTreeActionEnum : Table<CFieldTreeActionEnum.SFieldTreeActionEnum>
{
    public static TableRows<SFieldTreeActionEnum> mFieldTreeActionEnumStructDic => Rows;

    public enum FIELD_TREE_ACTION
    {
        IDLE_01,
        IDLE_02,
        DAMAGE_01,
        DEATHRIGHT_01,
        DEATHLOOP_01,
        MAX,
    }

    public struct SFieldTreeActionEnum
    {
        [Dense, Named] public int mFIELD_TREE_ACTION;
        public int mOffset;
    }
}
