/*
 * Runs one villager's balloon, which shows either talk or an item, through opening, a timed stay
 * and closing. SetOpenTalk and SetOpenItem go through Enter, which sets the state, zeroes the
 * timer and starts the motion; OnStep does the rest without further calls. The texts and icons are
 * set separately and do not touch the state or the timer.
 */
namespace Quorel;

/// <summary>One of the villagers who came along: his face, and a balloon that stays for three seconds.</summary>
public sealed class UIFieldVillagerController : UIWindowController
{
    private const string State = "UI_Field_Villager_Controller_";
    /// <summary>
    /// In seconds, counted from the start of the opening motion, so that motion uses up part of the
    /// time.
    /// </summary>
    private const float BalloonTime = 3;

    [Child("Talk")] private readonly UIAnimator mAnimator = null!;
    [Child("MaskVillager/Icon_Villager")] private readonly Image mImageIconVillager = null!;
    [Child("Talk/Sprite_Base_Talk/Text_Talk")] private readonly Text mTextTalk = null!;
    [Child("Talk/Sprite_Base_Get/Text_Talk")] private readonly Text mTextItem = null!;
    [Child("Talk/Sprite_Base_Get/Text_Talk/Icon_Itemcategory")] private readonly Image mImageIconItemCategory = null!;
    private FIELD_VILLAGER_STATE mState;
    private float mTimeCount;

    public enum FIELD_VILLAGER_STATE
    {
        NONE = 0,
        OPEN_TALK = 1,
        CLOSE_TALK = 2,
        OPEN_ITEM = 3,
        CLOSE_ITEM = 4,
        MESSAGE_OFF = 5,
    }

    public override void Initialize()
    {
        base.Initialize();
        SetMessageOff();
    }

    public void SetFieldVillager(int character_id) => mImageIconVillager.Show(
        UIManager.AtlasManager.GetCharacterIcon(character_id), UIManager.AtlasManager.GetCharacterIconMaterial());

    public void SetTextTalk(string text) => mTextTalk.Value = text;

    public void SetTextItem(string text) => mTextItem.Value = text;

    public void SetItemCategoryIcon(int item_id) => mImageIconItemCategory.Show(UIManager.AtlasManager.GetItemCategoryIcon(item_id));

    public void SetOpenTalk() => Enter(FIELD_VILLAGER_STATE.OPEN_TALK, State + "In");

    public void SetOpenItem() => Enter(FIELD_VILLAGER_STATE.OPEN_ITEM, State + "Item_In");

    /// <summary>Takes the balloon away at once.</summary>
    public void SetMessageOff()
    {
        // OnStep has no case for this state, so the balloon rests until the next opening.
        mState = FIELD_VILLAGER_STATE.MESSAGE_OFF;
        // Starting the motion at 1, its end, gives the closed look without showing the movement.
        // It serves for the item balloon too.
        mAnimator.Play(State + "Out", 0, 1);
    }

    protected override void OnStep()
    {
        // Time adds up in every state, but it is only compared in the two open ones, which Enter
        // has begun at zero.
        mTimeCount += Clock.FrameTime;
        switch (mState)
        {
            case FIELD_VILLAGER_STATE.OPEN_TALK when mTimeCount > BalloonTime:
                Enter(FIELD_VILLAGER_STATE.CLOSE_TALK, State + "Out");
                break;
            case FIELD_VILLAGER_STATE.OPEN_ITEM when mTimeCount > BalloonTime:
                Enter(FIELD_VILLAGER_STATE.CLOSE_ITEM, State + "Item_Out");
                break;
            // The condition after "when" covers both closing states, so either one rests only
            // after its motion has played out.
            case FIELD_VILLAGER_STATE.CLOSE_TALK or FIELD_VILLAGER_STATE.CLOSE_ITEM when mAnimator.NormalisedTime >= 1:
                SetMessageOff();
                break;
        }
    }

    /// <summary>
    /// Opening again while a balloon is up restarts both the motion and the three seconds, because
    /// the timer is zeroed here each time.
    /// </summary>
    private void Enter(FIELD_VILLAGER_STATE state, string motion)
    {
        mState = state;
        mTimeCount = 0;
        mAnimator.Play(motion, 0, 0);
    }
}
