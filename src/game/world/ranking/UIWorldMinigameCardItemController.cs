/*
 * Fills one card with a user's profile and the figures behind the score. The attributes on the
 * class set the fixed captions, those on the fields bind the parts that change, and SetInfo writes
 * all of these at once. Portrait, level and medal go through the base class. The card keeps
 * neither the rank nor the user, so it can be filled again with another pair.
 */
using static Quorel.CCommonUiText.COMMON_UI_TEXT;

namespace Quorel;

/// <summary>The card of somebody in the ranking: who it is, and how the score came about.</summary>
[Template(DefineResource.PATH_PREFAB_UI_WORLD + "UI_Minigame_CardItem_01")]
[Child(Card + "Name_Town/Text_Title", Text = ID_UI_TEXT_FRIEND_MENU_TOWN_NAME)]
[Child(Card + "Information/Status/Title/Text_Title", Text = ID_UI_TEXT_0602011)]
[Child(Parts + "Step/Text_Title", Text = ID_UI_TEXT_0602008)]
[Child(Parts + "Turn/Text_Title", Text = UI_TEXT_FIELD_TURN)]
[Child(Parts + "Increase/Text_Title", Text = ID_UI_TEXT_0602014)]
[Child(Card + "Rank/Text_Title", Text = ID_UI_TEXT_0602005)]
[Child(Card + "HighScore/Text_Title", Text = ID_UI_TEXT_0602009)]
[Child(Card + "UserID/Text_Title", Text = ID_UI_TEXT_FRIEND_MENU_USERID)]
public sealed class UIWorldMinigameCardItemController : UIMinigameUserController
{
    /// <summary>
    /// Paths below the template's root. They are constants because attribute arguments must be
    /// known at compile time; a renamed node in the prefab needs the same change here.
    /// </summary>
    private const string Card = "/Card_Controller/", Parts = Card + "Information/Status/Details/";

    [Child(Card + "CharacterImage/Icon_Character")] private readonly Image mImageCharacterIcon = null!;
    [Child(Card + "Sprite_Medal")] private readonly Image mImageMedalIcon = null!;
    [Child(Card + "Text_Time")] private readonly Text mTextLoginTime = null!;
    [Child(Card + "Name_Character/Text_Level")] private readonly Text mTextUserLevel = null!;
    [Child(Card + "Name_Character/Text_Name")] private readonly Text mTextUserName = null!;
    [Child(Card + "Name_Town/Text_Name")] private readonly Text mTextTownName = null!;
    [Child(Parts + "Step/Text_Num")] private readonly Text mTextInfoStepNum = null!;
    [Child(Parts + "Turn/Text_Num")] private readonly Text mTextInfoTurnNum = null!;
    [Child(Parts + "Increase/Text_Num")] private readonly Text mTextInfoIncreseNum = null!;
    [Child(Card + "Information/Comment/Text_Comment")] private readonly Text mTextInfoComment = null!;
    [Child(Card + "Rank/Text_Num")] private readonly Text mTextRankNo = null!;
    [Child(Card + "HighScore/Text_Num")] private readonly Text mTextScorePoint = null!;
    [Child(Card + "UserID/Text_ID")] private readonly Text mTextUserID = null!;
    /// <summary>
    /// The close button sits on the card itself, so each card must be given its own listener
    /// through SetFuncClose.
    /// </summary>
    [Child(Card + "Button_Close", Sound = CCommonSoundDefine.COMMON_SOUND_ENUM.COMMON_SE_CANCEL)]
    private readonly UIButtonControllerAndroidReturn mUIButtonCloseController = null!;

    public void SetFuncClose(Action action) => mUIButtonCloseController.SetListenerOnClick(action);

    /// <summary>
    /// Both arguments must belong to the same user, since nothing here compares them.
    /// </summary>
    public void SetInfo(MinigameRankInfo rank, UserInformation user)
    {
        ShowPerson(mImageCharacterIcon, mTextUserLevel, user);
        ShowMedal(mImageMedalIcon, rank.rank);
        mTextLoginTime.Value = FriendUIUtility.GetLoginTimeText(user.last_access_utime);
        mTextUserName.Value = user.user_name;
        mTextTownName.Value = user.town_name;
        // Step, turn and bonus appear as plain digits, while rank and score below are grouped.
        mTextInfoStepNum.Value = rank.step.ToString();
        mTextInfoTurnNum.Value = rank.turn.ToString();
        mTextInfoIncreseNum.Value = rank.bonus.ToString();
        // The comment depends on the rank alone, not on the score; the cast is there because
        // rank.rank is unsigned.
        mTextInfoComment.Value = MinigameRank.GetCommentText((int)rank.rank);
        // Only the number is written, without the ending that MinigameTexts.Rank adds in the list.
        mTextRankNo.Value = Figures.Grouped(rank.rank);
        mTextScorePoint.Value = Figures.Grouped(rank.score);
        mTextUserID.Value = user.pseudo_user_id;
    }
}
