/*
 * Opens windows for quests, obtained things, names and houses, and reads back what the player
 * chose. Opening returns at once, so a script has to wait for the window before it asks for the
 * answer. Without a UI the opening commands do nothing and the answers are 0. The colour filter
 * and the search for a house's site are here as well.
 */
using static Quorel.CPictureBookData;

namespace Quorel;

/// <content>Opens the game's windows; the script waits for them with a command of its own, and then asks for the answers.</content>
public sealed partial class C_Command
{
    internal void _showquestorderui() => mUIManager?.OpenAcceptWindow(EventParam);

    internal void _showquestorderproductionui() => mUIManager?.OpenAcceptProductionWindow(EventParam);

    internal int _getselectquestorder() => mUIManager?.GetOrderAnswer() ?? 0;

    internal void _showquestcompleteui() => mUIManager?.OpenResultWindow(EventParam);

    internal void _showquestcompleteproductionui() => mUIManager?.OpenResultProductionWindow(EventParam);

    internal int _getselectquestcomplete() => mUIManager?.GetResultAnswer() ?? 0;

    internal void _showrequestcompleteui(long requestID) => mUIManager?.OpenRequestResultWindow((int)requestID);

    internal void _show_running_quest_status(long character_id) => mUIManager?.OpenRunningQuest((int)character_id);

    /// <param name="category">0 an item, 1 furniture, 2 nothing, 3 the egg of a land.</param>
    internal void _showobtainwindowui(long category, long id, long num)
    {
        // A negative argument opens no window; a num of 0 still does.
        if (category < 0 || id < 0 || num < 0) return;
        PICTURE_BOOK? book = category switch
        {
            0 => PICTURE_BOOK.ITEM,
            1 => PICTURE_BOOK.FURNITURE,
            3 => PICTURE_BOOK.EGG,
            _ => null,
        };
        // Only things with a book can be new, so category 2 is not. Missing player data gives
        // null, which is not equal to false and so counts as not new either.
        bool isNew = book is { } pages && mPlayerDataManager?.IsDiscovered(pages, (int)id) == false;
        mUIManager?.OpenObtainWindow((int)category, (int)id, 0, (int)num, isNew);
    }

    /// <summary>
    /// The same count for which _wait_ui_close waits until it falls below 1.
    /// </summary>
    internal int _ui_get_number() => mUIManager?.CountOpenedMessageTalkWindow() ?? 0;

    /// <summary>
    /// Colours and alpha are percent, the time hundredths: alpha 50 and fadeTime 200 give 0.5 over
    /// 2 seconds.
    /// </summary>
    internal void _setfilter(long colorR, long colorG, long colorB, long alpha, long fadeTime) =>
        mUIManager?.SetFilter(colorR * 0.01f, colorG * 0.01f, colorB * 0.01f, alpha * 0.01f, fadeTime * TIME_CORRECT);

    internal void _stopfilter(long fadeTime) => mUIManager?.StopFilter(fadeTime * TIME_CORRECT);

    internal void _show_name_input_ui() => mUIManager?.OpenNameInputUI(EventParam.mMode);

    internal void _show_townname_input_ui() => mUIManager?.OpenTownNameInputUI(EventParam.mMode);

    internal void _show_carpenter_map_ui(long charaID)
    {
        // The map stays closed when an event is replayed.
        if (EventParam.mMode != DefineEvent.MODE.REPLAY) mBgManager?.OpenCarpenterWindow((int)charaID);
    }

    internal void _show_realestate_ui() => mCommonTalkEventManager?.OpenSettleMapWindow();

    internal void _show_dialog_item_comsume(
        long requestID, long request_category, long need_id, long pre_have_num, long post_have_num) =>
        mUIManager?.ShowDialogItemConsume((int)requestID, (int)request_category, (int)need_id, (int)pre_have_num, (int)post_have_num);

    /// <summary>The site of the house in which a character's people live; a house of the event's backdrop goes first.</summary>
    internal int _get_carpenter_house_anchor(long character_id)
    {
        int species = CCharacterData.GetData((int)character_id).mCharacterSpecies;
        if (mBgManager?.GetDictionarySetTownBuilding() is { } placed)
        {
            foreach (var (site, house) in placed)
            {
                // A negative building id marks a site without a house, which is passed over.
                if (house.mBuildingId >= 0 && house.mCharacterSpeciesId == species) return site;
            }
        }
        foreach (int site in CTownBuildingAnchorData.mTownBuildingAnchorDataStructDic.Keys)
        {
            // Asks whether the site is built on before reading its house; without player data no
            // site matches and the answer is -1.
            if (mPlayerDataManager?.IsBuilding(site) == true && mPlayerDataManager.GetBuildingParam(site).mCharacterSpeciesId == species)
                return site;
        }
        return None;
    }
}
