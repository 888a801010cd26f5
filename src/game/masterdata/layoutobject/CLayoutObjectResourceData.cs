/*
 * Gives a layout object its model, motion, icons and textures: CLayoutObjectData refers to a row
 * by mResourceId. A row has one look that must have a colour and three more that may be missing,
 * each with a colour, an icon and a texture. Faults checks that the looks fit together; whether a
 * model or a first texture is needed depends on the object's category, so CLayoutObjectData checks
 * that.
 */
namespace Quorel;

/// <summary>What layout objects look like, in up to four colours.</summary>
public abstract class CLayoutObjectResourceData : Table<CLayoutObjectResourceData.SLayoutObjectResourceData>
{
    public static TableRows<SLayoutObjectResourceData> mLayoutObjectResourceDataStructDic => Rows;

    public struct SLayoutObjectResourceData : ICheckedRow
    {
        public int mLAYOUT_OBJ_RESOURCE_ID;
        [Asset<SceneObject>, OrNone] public string? mResourcePath;
        [Asset<MotionClip>, OrNone] public string? mAnimResourcePath;

        /// <summary>The colour of the first look; the three others can be painted over it, as far as they are there.</summary>
        [OneOf<CLayoutObjectColorCategoryData.LAYOUT_OBJ_COLOR_CATEGORY>, NotEmpty] public int mObjectColorNomal;

        /// <summary>In the atlas of the object's number, like those of the other colours.</summary>
        public string? mIconAtlasNameNomal;

        [Asset<Texture>, OrNone] public string? mTexturePathNomal;
        [OneOf<CLayoutObjectColorCategoryData.LAYOUT_OBJ_COLOR_CATEGORY>, OrNone] public int mObjectColorChange1;
        [OrNone] public string? mIconAtlasNameChange1;
        [Asset<Texture>, OrNone] public string? mTexturePathChange1;
        [OneOf<CLayoutObjectColorCategoryData.LAYOUT_OBJ_COLOR_CATEGORY>, OrNone] public int mObjectColorChange2;
        [OrNone] public string? mIconAtlasNameChange2;
        [Asset<Texture>, OrNone] public string? mTexturePathChange2;
        [OneOf<CLayoutObjectColorCategoryData.LAYOUT_OBJ_COLOR_CATEGORY>, OrNone] public int mObjectColorChange3;
        [OrNone] public string? mIconAtlasNameChange3;
        [Asset<Texture>, OrNone] public string? mTexturePathChange3;

        public readonly IEnumerable<(string Column, string Fault)> Faults(ITableLookup tables)
        {
            (int Colour, string? Icon, string? Texture, string Column)[] looks =
            [
                (mObjectColorChange1, mIconAtlasNameChange1, mTexturePathChange1, nameof(mObjectColorChange1)),
                (mObjectColorChange2, mIconAtlasNameChange2, mTexturePathChange2, nameof(mObjectColorChange2)),
                (mObjectColorChange3, mIconAtlasNameChange3, mTexturePathChange3, nameof(mObjectColorChange3)),
            ];
            // Starts with the first look's colour, so that a change to that same colour counts as
            // a repeat too.
            var colours = new HashSet<int> { mObjectColorNomal };
            foreach (var (colour, icon, texture, column) in looks)
            {
                // A negative colour means that the look isn't there, so its icon and texture
                // aren't checked.
                if (colour < 0) continue;
                // Add returns false for a colour already in the set. With first look 0 and changes
                // 3, 3 and -1, the fault falls on mObjectColorChange2, the later of the two.
                if (!colours.Add(colour)) yield return (column, "there is a look of this colour already");
                if (icon is null || texture is null) yield return (column, "a colour has an icon and a texture");
            }
        }
    }
}
