/*
 * Lists a minigame's prizes in a fixed set of slots. SetInfo takes the rows from MinigamePrize.Of,
 * lets each slot show one of them and hides the slots left over.
 */
using static Quorel.CCommonUiText.COMMON_UI_TEXT;

namespace Quorel;

/// <summary>What can be won in a minigame, and down to which place.</summary>
[Child("Message/Text_Message", Text = ID_UI_TEXT_0602020)]
public sealed class UIWorldMinigamePrizeListController : UIWindowController
{
    [Child("Title/Text_Title")] private readonly Text mTextTitle = null!;
    [Child("Button_Close", Sound = CCommonSoundDefine.COMMON_SOUND_ENUM.COMMON_SE_CANCEL)]
    private readonly UIButtonControllerAndroidReturn UIButtonControllerClose = null!;
    /// <summary>
    /// The number of slots is set by Count; SetInfo goes by the array's length.
    /// </summary>
    [Child("Prize/Prize_", Count = 5)] private readonly UIWorldMinigamePrizeController[] prizes = null!;

    public void SetCloseAction(Action action) => UIButtonControllerClose.SetListenerOnClick(action);

    public void SetInfo(int minigame_id)
    {
        mTextTitle.Value = MinigameTexts.Title(minigame_id) + UIManager.GetCommonUIText(ID_UI_TEXT_0602017);
        int count = 0;
        foreach (var prize in MinigamePrize.Of(minigame_id))
        {
            // Tested before the slot is used, so a sixth prize is logged and left out instead of
            // running past the array.
            if (count == prizes.Length)
            {
                SystemLog.OutputLogError($"The list of prizes has room for {count} only.");
                break;
            }
            prizes[count++].Show(prize);
        }
        // Runs after a full list too, and switches slots on again that a shorter list had hidden.
        // With 3 prizes, slots 0 to 2 show and 3 and 4 do not.
        for (int i = 0; i < prizes.Length; i++) prizes[i].Object.IsActive = i < count;
    }
}
