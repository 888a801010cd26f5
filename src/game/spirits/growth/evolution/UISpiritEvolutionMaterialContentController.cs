using static Quorel.DefineResource;

namespace Quorel;

/// <summary>One of the things that an evolution takes, with how many are needed and how many there are.</summary>
[Template(Template)]
public sealed class UISpiritEvolutionMaterialContentController : UIWindowController
{
    public const string Template = PATH_PREFAB_UI_SPIRIT + "UI_Button_EvolutionItem";

    [Child("Text_Name")] private readonly Text mTextName = null!;
    [Child("Text_Quantity")] private readonly Text mTextQuantity = null!;
    [Child("Icon/Icon_Item")] private readonly Image mImageIconItem = null!;
    private Colour mTextNameDefaultColor;

    /// <summary>Whether the player has enough of it.</summary>
    public bool IsEnable { get; private set; }

    public override void Initialize()
    {
        base.Initialize();
        mTextNameDefaultColor = mTextName.Colour;
    }

    /// <param name="item_id">Below 0 for nothing, of which there is always enough.</param>
    public void SetStatus(int item_id, int num_need)
    {
        Object.IsActive = item_id >= 0;
        IsEnable = item_id < 0;
        if (IsEnable) return;
        var player = PlayerManager.GetPlayerDataManager()!;
        int have = player.GetItemParamById(item_id).mCount;
        IsEnable = have >= num_need;
        mTextName.Value = Names.Item(item_id) ?? "";
        mTextQuantity.Value = Figures.OutOf(have, num_need);
        mTextName.Colour = mTextQuantity.Colour = IsEnable ? mTextNameDefaultColor : DefineColor.COMMON_NOT_ENOUGH;
        var icons = UIManager.AtlasManager;
        if (player.IsDiscovered(CPictureBookData.PICTURE_BOOK.ITEM, item_id))
            mImageIconItem.Show(icons.GetItemIcon(item_id), icons.GetItemIconMaterial(item_id));
        else
            mImageIconItem.Show(icons.GetItemIconQuestion(), icons.GetItemIconQuestionMaterial());
    }
}
