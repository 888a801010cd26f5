/*
 * Shows one thing in a row of small parts: picture, name, price, number, size, marks and a button.
 * The owner calls Initialize once the template's parts are bound, picks the layout with one of the
 * SetAnimation methods, fills the entry with SetItem, SetRecipe or SetFurniture, and adds the rest
 * by single setters. These setters are mostly independent and write straight to the parts, so
 * whoever reuses an entry has to set again whatever may differ. The colour and size that the name
 * had at Initialize are remembered, so that warnings and shrunken names can be undone.
 */
using static Quorel.CCommonUiText.COMMON_UI_TEXT;
using static Quorel.DefineColor;

namespace Quorel;

/// <summary>
/// An entry of the list that shops and pickers share: an item, a recipe or a piece of furniture, with whatever the window tells
/// about it. An entry keeps what was set last when it takes over another thing.
/// </summary>
[Template(DefineResource.PATH_PREFAB_UI_COMMON + "UI_ItemList_Common_List")]
public sealed class UIItemListCommonContentController : UIWindowController
{
    /// <summary>
    /// The animator's state names are this prefix and a word such as "Buy", so they must match the
    /// names in the template's animator.
    /// </summary>
    private const string StatePrefix = "UI_ItemList_Common_List_Controller_";

    /// <summary>A name has two lines, less what is lost where they break.</summary>
    private const float NameLines = 1.7f;

    /// <summary>
    /// The paths lead to children of the template; one that is renamed or moved there must be
    /// changed here as well.
    /// </summary>
    [Child] private UIAnimator mAnimator = null!;
    [Child("Button")] private UIButtonController mButtonControllerBase = null!;
    [Child("Button/Name/Text_Name")] private Text mTextName = null!;
    [Child("Button/Name/Sprite_Base")] private Image mImageNameSpriteBase = null!;
    [Child("Button/Money/Text_Num")] private Text mTextMoney = null!;
    [Child("Button/Money/Sprite_Base")] private Image mImageMoneySpriteBase = null!;
    [Child("Button/Size/Text_Num")] private Text mTextSize = null!;
    [Child("Button/Icon_Item")] private Image mImageIconItem = null!;
    [Child("Button/Base/Sprite_Base")] private Image mImageSpriteBase = null!;
    [Child("Button/Base/Sprite_Circle")] private Image mImageSpriteCircle = null!;
    [Child("Button/Number/Sprite_Time")] private SceneObject mTimeIconObject = null!;
    [Child("Button/Number/Text_Num")] private Text mTextNumber = null!;
    [Child("Button/Color")] private SceneObject mIconColorObject = null!;
    [Child("Button/Color/Sprite_BrushSub")] private Image mImageIconColor = null!;
    [Child("Button/Icon_Category")] private Image mImageIconCategory = null!;
    [Child("Button/Sprite_Cursor")] private SceneObject mCursorObject = null!;
    [Child("Button/Toggle_Star")] private UIToggleController mToggleControllerFavorite = null!;
    [Child("Button/Sprite_New")] private Image mImageIconNew = null!;
    /// <summary>
    /// The name's colour at Initialize, which Mark gives back to the name and the price alike.
    /// </summary>
    private Colour mTextColour;
    private float mNameSize;
    private int mIndex;

    public override void Initialize()
    {
        base.Initialize();
        // These parts belong to some kinds of entry only, so they start hidden and the setters
        // that need them switch them on.
        mIconColorObject.IsActive = mImageIconCategory.Object.IsActive = mImageIconNew.Enabled = false;
        mTextSize.Object.IsActive = false;
        // Colour and size are read from the text as it stands. Calling this after a name was
        // marked red or written smaller would make that the new normal.
        mTextColour = mTextName.Colour;
        mNameSize = mTextName.Size;
        mIndex = -1;
    }

    public void SetItem(int item_id)
    {
        var icons = UIManager.AtlasManager;
        mImageIconItem.Show(icons.GetItemIcon(item_id), icons.GetItemIconMaterial(item_id));
        SetItemName(Names.Item(item_id));
    }

    public void SetRecipe(int recipe_id)
    {
        var icons = UIManager.AtlasManager;
        mImageIconItem.Show(icons.GetRecipeIcon(recipe_id), icons.GetRecipeIconMaterial());
        SetItemName(Names.Recipe(recipe_id));
        int category = CRecipeData.GetData(recipe_id).mRecipeCategory;
        // SetItem and SetFurniture do not hide this icon again, so an entry that has shown a
        // recipe keeps it until Initialize runs.
        mImageIconCategory.Object.IsActive = true;
        mImageIconCategory.Show(icons.GetSpriteFromEtcAtlasByName(CRecipeCategoryData.GetData(category).mAtlasName));
    }

    /// <param name="layout_obj_id">Below 0 for "take the present one away".</param>
    /// <param name="color_num">0 for the usual colour, 1 to 3 for the others.</param>
    /// <param name="color_icon">Show the colour beside the picture.</param>
    public void SetFurniture(int layout_obj_id, int color_num, bool color_icon)
    {
        // Set both ways, so that an entry which stood for "take away" gets its picture back when
        // it takes over a real piece.
        mImageIconItem.Object.IsActive = layout_obj_id >= 0;
        if (layout_obj_id < 0)
        {
            SetItemName(UIManager.GetCommonUIText(ID_UI_TEXT_0508009));
            // There is no piece to look up, so it ends before the icon and colour tables are
            // asked; the colour mark stays as it was.
            return;
        }
        var icons = UIManager.AtlasManager;
        mImageIconItem.Show(icons.GetFurnitureIcon(layout_obj_id, color_num), icons.GetFurnitureIconMaterial(layout_obj_id));
        mIconColorObject.IsActive = color_icon;
        if (color_icon) mImageIconColor.Colour = UIManager.GetFurnitureColor(layout_obj_id, color_num);
        SetItemName(Names.Furniture(layout_obj_id));
    }

    /// <summary>
    /// Changes the letters but not their size, so FitItemName has to follow each new name that may
    /// be long.
    /// </summary>
    public void SetItemName(string? name) => mTextName.Value = name!;

    /// <summary>Writes a long name smaller, and any other as large as the template has it.</summary>
    public void FitItemName(LetterSizeChecker checker)
    {
        // The checker gets the width of both lines as one: a text 200 wide allows 340.
        bool isKnown = checker.FontSizeDown(mTextName.Value, mTextName.Rect.Size.X * NameLines, LetterSizeChecker.TableSize, out int size);
        // The size found may only shrink the name: with a template size of 24, a result of 20
        // gives 20 and one of 30 gives 24. Where the checker has no answer, the template's size is
        // used.
        mTextName.Size = isKnown ? Math.Min(size, mNameSize) : mNameSize;
    }

    /// <summary>
    /// Switches the parent of the text, which also holds the belt behind the name, so both vanish
    /// together.
    /// </summary>
    public void SetItemNameEnable(bool b) => mTextName.Object.Parent!.IsActive = b;

    /// <summary>
    /// Writes to the same text as SetTime and SetNumNone, so the last call of the three wins.
    /// </summary>
    public void SetNum(int num) => mTextNumber.Value = UIManager.GetCommonUIText(ID_UI_TEXT_0001004) + num;

    public void SetNumNone() => mTextNumber.Value = "";

    /// <summary>The room that a thing takes, like 2×3.</summary>
    public void SetSize(int size_x, int size_z)
    {
        // Initialize hides the size, and the first call shows it for good; no other method here
        // hides it.
        mTextSize.Object.IsActive = true;
        mTextSize.Value = size_x + UIManager.GetCommonUIText(ID_UI_TEXT_0001004) + size_z;
    }

    public void SetMoney(int money) => mTextMoney.Value = money.ToStringMoney();

    /// <param name="time">Minutes.</param>
    public void SetTime(int time) => mTextNumber.Value = Figures.Minutes(time);

    /// <summary>
    /// SetTime writes the figures only, so the clock beside them has to be switched here.
    /// </summary>
    public void SetTimeIconActive(bool b) => mTimeIconObject.IsActive = b;

    public void SetNewIconEnable(bool b) => mImageIconNew.Enabled = b;

    public void SetCursorEnable(bool b) => mCursorObject.IsActive = b;

    public void SetFavoriteEnable(bool b) => mToggleControllerFavorite.Object.IsActive = b;

    public void SetFavorite(bool b) => mToggleControllerFavorite.SetOn(b);

    public void SetFavoriteFuncOnValueChanged(Action<bool> func) => mToggleControllerFavorite.SetListenerOnClick(func);

    public void SetButtonEnable(bool b) => mButtonControllerBase.SetEnable(b);

    public void SetButtonEventListener(Action func) => mButtonControllerBase.SetListenerOnClick(func);

    /// <summary>
    /// Only tints the picture and its base. Whether the entry can be pressed is up to
    /// SetButtonEnable.
    /// </summary>
    public void SetIconColorDisable(bool b)
    {
        mImageIconItem.Colour = b ? ITEM_ICON_DISABLE : ITEM_ICON_ENABLE;
        mImageSpriteBase.Colour = b ? ITEM_ICON_BASE_DISABLE : ITEM_ICON_BASE_ENABLE;
        mImageSpriteCircle.Colour = b ? ITEM_ICON_CIRCLE_DISABLE : ITEM_ICON_CIRCLE_ENABLE;
    }

    public void SetMoneyColorDisable() => Mark(mImageMoneySpriteBase, mTextMoney, isShort: true);

    public void SetMoneyColorEnable() => Mark(mImageMoneySpriteBase, mTextMoney, isShort: false);

    public void SetNameColorDisable() => Mark(mImageNameSpriteBase, mTextName, isShort: true);

    public void SetNameColorEnable() => Mark(mImageNameSpriteBase, mTextName, isShort: false);

    public void SetAnimationBuy() => mAnimator.Play(StatePrefix + "Buy");

    public void SetAnimationSell() => mAnimator.Play(StatePrefix + "Sell");

    public void SetAnimationRecipe() => mAnimator.Play(StatePrefix + "Recipe");

    public void SetAnimationSet() => mAnimator.Play(StatePrefix + "Set");

    public void SetAnimationHave() => mAnimator.Play(StatePrefix + "Have");

    /// <summary>
    /// Kept for the owner, to tell which entry this is; nothing here acts on it. It is -1 until
    /// set.
    /// </summary>
    public void SetIndex(int index) => mIndex = index;

    public int GetIndex() => mIndex;

    /// <summary>Tells in red that the player is short of gold or material.</summary>
    private void Mark(Image belt, Text text, bool isShort)
    {
        belt.Colour = isShort ? ITEM_BELT_DISABLE : ITEM_BELT_ENABLE;
        // When short, the text takes the same colour as the belt. Otherwise it returns to the
        // remembered colour, not to a constant, so the template decides how it looks.
        text.Colour = isShort ? ITEM_BELT_DISABLE : mTextColour;
    }
}
