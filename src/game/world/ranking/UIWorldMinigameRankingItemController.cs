/*
 * Fills one row of the ranking with rank, score, names, portrait and medal. The table's owner
 * calls SetInfo for the contents and SetOnClick for the touch each time it updates the row, and
 * the row keeps neither value itself.
 */
namespace Quorel;

/// <summary>A row of the ranking.</summary>
[Template(DefineResource.PATH_PREFAB_UI_WORLD + "UI_Minigame_RankingItem_01")]
public sealed class UIWorldMinigameRankingItemController : UIMinigameUserController
{

    /// <summary>
    /// The whole row is one button, and the other parts lie below it, so their paths are built from
    /// this one.
    /// </summary>
    private const string Button = "/Panel_Controller/Button_List";

    [Child(Button)] private readonly UIButtonController mUIButtonItem = null!;
    [Child(Button + "/Mask_Character/Icon_Character")] private readonly Image mImageCharacterIcon = null!;
    [Child(Button + "/Sprite_Medal")] private readonly Image mImageMedalIcon = null!;
    [Child(Button + "/Rank/Text_Rank")] private readonly Text mTextRank = null!;
    [Child(Button + "/Score/Text_Score")] private readonly Text mTextScore = null!;
    [Child(Button + "/Name/Text_Level")] private readonly Text mTextUserLevel = null!;
    [Child(Button + "/Name/Text_Name")] private readonly Text mTextUserName = null!;
    [Child(Button + "/Name/Text_Town")] private readonly Text mTextTownName = null!;

    public void SetOnClick(Action action) => mUIButtonItem.SetListenerOnClick(action);

    public void SetInfo(MinigameRankInfo rank, UserInformation user)
    {
        ShowPerson(mImageCharacterIcon, mTextUserLevel, user);
        ShowMedal(mImageMedalIcon, rank.rank);
        // Unlike on the card, rank and score carry their endings here.
        mTextRank.Value = MinigameTexts.Rank(rank.rank);
        mTextScore.Value = MinigameTexts.Score(rank.score);
        mTextUserName.Value = user.user_name;
        mTextTownName.Value = user.town_name;
    }
}
