/*
 * One numbered row with a title and a play button, filled by Set for a quest's event or by
 * SetSpiritTalk for a spirit's talk. The row starts nothing itself; a click runs the action that
 * its caller handed over.
 */
namespace Quorel;

/// <summary>An event that can be seen again.</summary>
[Template(Template)]
public sealed class UIButtonQuestEventListController : UIWindowController
{
    public const string Template = DefineResource.PATH_PREFAB_UI_QUEST + "UI_Button_EventList";

    [Child("Text_Number")] private readonly Text mTextNumber = null!;
    [Child("Text_EventTitle")] private readonly Text mTextEventTitle = null!;
    [Child("Button_Play")] private readonly UIButtonController mButtonControllerPlay = null!;

    public void Set(int quest_id, int quest_progress, int number, string event_title, bool enabled, Action<int, int>? action_play)
    {
        mTextNumber.Value = $"{number}.";
        mTextEventTitle.Value = event_title;
        mButtonControllerPlay.SetInteractable(enabled);
        // The ids are captured per row, so one handler can serve a whole list. With a null action
        // a click does nothing.
        mButtonControllerPlay.SetListenerOnClick(() => action_play?.Invoke(quest_id, quest_progress));
    }

    /// <summary>
    /// Unlike Set, this leaves the button's interactable state as it is.
    /// </summary>
    public void SetSpiritTalk(int spirit_talk_id, int index, Action action)
    {
        mTextNumber.Value = $"{index}.";
        mTextEventTitle.Value =
            CSpiritTalkTitleText.GetData(CSpiritTalkData.GetData(spirit_talk_id).mSpiritTalkTitleId).mSpiritTalkTitle ?? "";
        mButtonControllerPlay.SetListenerOnClick(action);
    }
}
