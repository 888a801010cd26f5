using static Quorel.CCommonSoundDefine.COMMON_SOUND_ENUM;
using static Quorel.CCommonUiText.COMMON_UI_TEXT;

namespace Quorel;

/// <summary>All spirits of the player, and how many there are of all kinds.</summary>
[Child("SpiritNum/Text_Spirit", Text = UI_TEXT_SPIRIT_STOCK_NUMBER)]
[Child("Button_OK/Text_OK", Text = UI_TEXT_SPIRIT_MOVE_TO_ORGANIZE)]
public sealed class UISpiritListController : UISpiritIconListController
{
    [Child("SpiritNum/Text_SpiritNum")] private readonly Text mTextSpiritNum = null!;
    [Child("Button_OK", Sound = COMMON_SE_ENTER_01)] private readonly UIButtonController mButtonControllerOrganize = null!;

    /// <summary>Counts the spirits, evolved ones as one kind with their first form.</summary>
    public void SetStatus(PlayerDataManager player_data_manager)
    {
        int kinds = 0;
        foreach (var spirit in CSpiritData.mSpiritDataStructDic.Values)
        {
            if (spirit.mEvoLevel == 1 && Chapter.IsOpen(spirit.mChapterId, spirit.mChapterIdEn)) kinds++;
        }
        mTextSpiritNum.Value = Figures.OutOf(player_data_manager.GetSpiritStockNum(), kinds);
    }

    public void SetFuncButtonOrganize(Action? action) => mButtonControllerOrganize.SetListenerOnClick(action);

    protected override void ProcessCreateIcon(UIButtonSpiritIconController icon) => icon.SetStatusMiniEnable(true);
}
