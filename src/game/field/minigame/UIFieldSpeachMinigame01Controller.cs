/*
 * Holds remarks in a list sorted by urgency and speaks one of them at each call of Play. Other
 * code adds a remark when its condition arises and removes it when the condition has passed. Play
 * takes the first, picks one of its wordings and starts the In motion, and the step follows it
 * with Out.
 */
using static Quorel.CFieldMinigame01RemarkConditionEnum;

namespace Quorel;

/// <summary>The guide of the dice game. Of what there is to say it says the most urgent, once a turn.</summary>
[Template(DefineResource.PATH_PREFAB_UI_FIELD + "UI_Field_Speech_Minigame_01")]
public sealed class UIFieldSpeachMinigame01Controller : UIWindowController
{
    private const string Motion = "UI_Field_Speech_Minigame_01_Controller_";

    [Child("Talk")] private readonly UIAnimator mAnimator = null!;
    [Child("Talk/Sprite_Base_Talk/Text_Talk")] private readonly Text mTextTalk = null!;

    /// <summary>What there is to say, the most urgent first.</summary>
    private readonly List<FIELD_MINIGAME01_REMARK_CONDITION> mListTask = [];

    public override void Initialize()
    {
        base.Initialize();
        // Keeps the speech bubble still until the first Play sets the speed to 1.
        mAnimator.Speed = 0;
    }

    public void AddTask(FIELD_MINIGAME01_REMARK_CONDITION condition)
    {
        // A smaller number is more urgent. The comparison lets equals pass, so they keep the order
        // in which they came: with priorities 1, 3, 3, 5 a new 3 goes to place 3, before the 5.
        int priority = PriorityOf(condition), place = 0;
        while (place < mListTask.Count && PriorityOf(mListTask[place]) <= priority) place++;
        mListTask.Insert(place, condition);
    }

    /// <summary>What isn't true any more needn't be said.</summary>
    public void RemoveTask(FIELD_MINIGAME01_REMARK_CONDITION condition) => mListTask.RemoveAll(task => task == condition);

    public void Play()
    {
        if (mListTask.Count == 0) return;
        var row = CFieldMinigame01RemarkConditionEnum.GetData((int)mListTask[0]);
        // Only the spoken remark leaves the list. The others wait for later calls, where a more
        // urgent newcomer may still go ahead of them.
        mListTask.RemoveAt(0);
        // Messages and rates are matched by position, so both lists must keep the same order.
        int message = new[]
        {
            row.mMinigame01MessageId1, row.mMinigame01MessageId2, row.mMinigame01MessageId3, row.mMinigame01MessageId4,
        }.GetByProbability([row.mTextRate1, row.mTextRate2, row.mTextRate3, row.mTextRate4]);
        mTextTalk.Value = CFieldMinigame01MessageText.GetData(message).mMinigame01Message ?? "";
        mAnimator.Speed = 1;
        mAnimator.Play(Motion + "In", 0, 0);
    }

    protected override void OnStep()
    {
        // The check of the name lets Out start only from a finished In; without it, the end of Out
        // would start Out again.
        if (mAnimator.StateName == Motion + "In" && mAnimator.NormalisedTime >= 1) mAnimator.Play(Motion + "Out");
    }

    private static int PriorityOf(FIELD_MINIGAME01_REMARK_CONDITION condition) =>
        CFieldMinigame01RemarkConditionEnum.GetData((int)condition).mPRIORITY;
}
