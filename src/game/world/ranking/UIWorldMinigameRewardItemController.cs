/*
 * Fills one entry of the reward window from a prize record: the record draws its own icon into the
 * image, then supplies the values for the two texts, which are bound by their paths in the prefab.
 */
namespace Quorel;

/// <summary>Something that the player has won.</summary>
[Template(Template)]
public sealed class UIWorldMinigameRewardItemController : UIWindowController
{
    public const string Template = DefineResource.PATH_PREFAB_UI_WORLD + "UI_Minigame_RewardItem_01";

    [Child("Icon_Item")] private readonly Image mImageItemIcon = null!;
    [Child("Name/Text_ItemName")] private readonly Text mTextItemName = null!;
    [Child("Name/Text_Num")] private readonly Text mTextRewardNum = null!;

    public void SetInfo(in CFieldMinigameRankPrizeData.SFieldMinigameRankPrizeData prize)
    {
        prize.ShowIcon(mImageItemIcon);
        mTextItemName.Value = prize.Name();
        mTextRewardNum.Value = prize.Number();
    }
}
