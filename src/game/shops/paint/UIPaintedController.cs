/*
 * Shows a piece's icon, its colour and how many of that colour the player owns; the paint shop
 * uses one for before and one for after.
 */
using static Quorel.CCommonUiText.COMMON_UI_TEXT;

namespace Quorel;

/// <summary>A piece of furniture in one of its colours, before or after it is painted.</summary>
[Template(DefineResource.PATH_PREFAB_UI_MYTOWN + "Parts/painted")]
[Child("Have/Text_Title", Text = ID_UI_TEXT_0000027)]
public sealed class UIPaintedController : UIWindowController
{
    [Child("Icon_Item")] private readonly Image mImage = null!;
    [Child("Color")] private readonly SceneObject mColour = null!;
    [Child("Color/Sprite_BrushSub")] private readonly Image mImageColor = null!;
    [Child("Have/Text_Number")] private readonly Text mTextHave = null!;

    public void Show(int piece, int colour)
    {
        var icons = UIManager.AtlasManager;
        mImage.Show(icons.GetFurnitureIcon(piece, colour), icons.GetFurnitureIconMaterial(piece));
        // ShowNothing switches the colour off, so it has to be switched on again here.
        mColour.IsActive = true;
        mImageColor.Colour = UIManager.GetFurnitureColor(piece, colour);
        mTextHave.Value = UIManager.GetCommonUIText(ID_UI_TEXT_0001004)
            + PlayerManager.GetPlayerDataManager()!.GetLayoutObjectNum(piece, colour);
    }

    /// <summary>
    /// Used for the after side when there is no other colour or no free piece to paint.
    /// </summary>
    public void ShowNothing()
    {
        mImage.Show(null);
        mColour.IsActive = false;
        mTextHave.Value = "";
    }
}
