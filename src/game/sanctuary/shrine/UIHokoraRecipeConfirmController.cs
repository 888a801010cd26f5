/*
 * Fills one window with a recipe's pictures, name, time, price and materials, and lets its button
 * work only while the player can afford all of it. SetStatus does this in one pass from the gold
 * and items held at that moment, so it has to be called again when those change. The click action
 * comes separately through SetFuncButtonCreate; nothing here spends gold or items.
 */
using static Quorel.CCommonUiText.COMMON_UI_TEXT;
using static Quorel.CUiCommonAtlasData;

namespace Quorel;

/// <summary>A recipe with what it uses up, what it costs and how long it takes. It can be made when nothing is missing.</summary>
[Child("Right/Text_Time", Text = UI_TEXT_MATERIAL_TIME)]
[Child("Right/Text_Title", Text = ID_UI_TEXT_0000021)]
[Child("Button_Create/Text_Button", Text = ID_UI_TEXT_0000025)]
public sealed class UIHokoraRecipeConfirmController : UIWindowController
{
    [Child("Left/Icon_Item")] private readonly Image mImageIconRecipe = null!;
    [Child("Left/Icon_Category")] private readonly Image mImageIconCategory = null!;
    [Child("Left/Sprite_Favorite")] private readonly Image mImageFavorite = null!;
    [Child("Left/Text_ItemName")] private readonly Text mTextRecipeName = null!;
    [Child("Right/Time/Text_Value")] private readonly Text mTextTime = null!;
    [Child("Right/Money/Text_Value")] private readonly Text mTextMoney = null!;
    [Child("Right/Material_", Count = 6)] private readonly UICarpenterMaterialController[] mUIMaterialController = null!;
    [Child("Button_Create", Sound = CCommonSoundDefine.COMMON_SOUND_ENUM.COMMON_SE_ENTER_01)]
    private readonly UIButtonController mButtonControllerCreate = null!;

    public void SetFuncButtonCreate(Action action) => mButtonControllerCreate.SetListenerOnClick(action);

    /// <summary>What a tutorial points at.</summary>
    public SceneObject GetButtonCreate() => mButtonControllerCreate.Object;

    public void SetStatus(PlayerDataManager player_data_manager, int recipe_id)
    {
        var icons = UIManager.AtlasManager;
        var growth = ShrineRecipes.GrowthOf(recipe_id);
        mImageIconRecipe.Show(icons.GetRecipeIcon(recipe_id), icons.GetRecipeIconMaterial());
        mImageIconCategory.Show(icons.GetSpriteFromEtcAtlasByName(
            CRecipeCategoryData.GetData(CRecipeData.GetData(recipe_id).mRecipeCategory).mAtlasName));
        mImageFavorite.Show(icons.GetSpriteFromCommonAtlas(player_data_manager.IsFavoriteRecipe(recipe_id)
            ? ICON_COMMON.SPRITE_STAR_ON_02 : ICON_COMMON.SPRITE_STAR_OFF_02));
        mTextRecipeName.Value = Names.Recipe(recipe_id) ?? "";
        mTextTime.Value = Figures.Minutes(growth.mGrowthTime);

        // Having exactly the price is enough: 500 gold pays for 500. hasMaterials starts true, so
        // a recipe without materials lacks none.
        bool canPay = player_data_manager.GetGold() >= growth.mGrowthCost, hasMaterials = true;
        mTextMoney.Value = growth.mGrowthCost.ToStringMoney();
        mTextMoney.Colour = canPay ? Palette.Get("ink") : DefineColor.COMMON_NOT_ENOUGH;
        var materials = ShrineRecipes.MaterialsOf(recipe_id);
        for (int i = 0; i < mUIMaterialController.Length; i++)
        {
            // SetStatus may run again for another recipe, so slots past the material list must be
            // switched off, or they would keep showing an earlier recipe's material. With three
            // materials, indices 3 to 5 are hidden.
            mUIMaterialController[i].Object.IsActive = i < materials.Count;
            if (i >= materials.Count) continue;
            mUIMaterialController[i].Show(materials[i], UIItemHintManager.Tell);
            // One shortage settles it: owning 5 where 3 are needed and then 1 where 2 are needed
            // gives false, and later slots can't turn it back.
            hasMaterials &= player_data_manager.GetItemParamById(materials[i].item_id).mCount >= materials[i].num;
        }
        mButtonControllerCreate.SetInteractable(canPay && hasMaterials);
    }
}
