/*
 * Gives the fields on a land's map an icon colour and an outline colour for each of the cases in
 * ID_AREA_ICON_COLOR.
 */
namespace Quorel;

/// <summary>The colours of fields on the map of a land, from 0 to 255.</summary>
public abstract class CWorldSelectionAreaIconColorEnum : Table<CWorldSelectionAreaIconColorEnum.SWorldSelectionAreaIconColorEnum>
{
    public static TableRows<SWorldSelectionAreaIconColorEnum> mWorldSelectionAreaIconColorEnumStructDic => Rows;

    public enum ID_AREA_ICON_COLOR
    {
        ID_AREA_ICON_COLOR_NOT_CLEAR,
        ID_AREA_ICON_COLOR_CLEAR,
        ID_AREA_ICON_COLOR_CONNECT,
        /// <summary>
        /// The count of the colours above, 3, and no colour itself.
        /// </summary>
        MAX,
    }

    public struct SWorldSelectionAreaIconColorEnum
    {
        [Named] public int mID_AREA_ICON_COLOR;
        /// <summary>
        /// A float, yet on the scale up to 255: full red is 255, not 1.
        /// </summary>
        [Within(0, 255)] public float mIconColorRed;
        [Within(0, 255)] public float mIconColorGreen;
        [Within(0, 255)] public float mIconColorBlue;
        [Within(0, 255)] public float mOutlineColorRed;
        [Within(0, 255)] public float mOutlineColorGreen;
        [Within(0, 255)] public float mOutlineColorBlue;
        [Within(0, 255)] public float mOutlineColorAlpha;
    }
}
