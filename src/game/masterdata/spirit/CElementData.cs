namespace Quorel;

/// <summary>The elements: their icons and names, and the grounds for pictures of spirits.</summary>
public abstract class CElementData : Table<CElementData.SElementData>
{
    public static TableRows<SElementData> mElementDataStructDic => Rows;

    public enum ELEMENT
    {
        /// <summary>None; a spirit without a second element has it as that.</summary>
        NORMAL,
        FIRE,
        WATER,
        WIND,
        LIGHT,
        DARK,
        MAX,
    }

    public struct SElementData
    {
        [Named] public int mELEMENT;
        [EtcIcon] public string? mElementIconName;

        /// <summary>Behind the large picture of a spirit; LIGHT's also stands behind whoever speaks for an empty deck.</summary>
        [Asset<SpriteSheet>] public string? mBgImagePath;

        [RefersTo<CElementNameText>] public int mNameId;
    }
}
