namespace Quorel;

/// <summary></summary>
public abstract class CWorldSelectionAreaIconColorEnum : Table<CWorldSelectionAreaIconColorEnum.SWorldSelectionAreaIconColorEnum>
{
    public static TableRows<SWorldSelectionAreaIconColorEnum> mWorldSelectionAreaIconColorEnumStructDic => Rows;

    public struct SWorldSelectionAreaIconColorEnum
    {
        public int mID_AREA_ICON_COLOR;
        public float mIconColorRed;
        public float mIconColorGreen;
        public float mIconColorBlue;
        public float mOutlineColorRed;
        public float mOutlineColorGreen;
        public float mOutlineColorBlue;
        public float mOutlineColorAlpha;
    }
}
