/*
 * Leads from the faded-in scene to the player's first phase through a chain of states. Each
 * SetState method either puts up its screen and enters its state, or passes straight on to the
 * next link when there is nothing to show. The Process methods run once a step while their state
 * lasts and call the next SetState method when the screen is done. Title and tutorial belong to
 * the first floor, and so do the linked spirits, whose talk controllers are shared between the
 * method that makes them and the one that closes them.
 */
using static Quorel.CCommonSoundDefine.COMMON_SOUND_ENUM;
using static Quorel.CFieldMinigameEnum;
using static Quorel.CTutorialData;
using static Quorel.DefineResource;

namespace Quorel;

/// <summary>
/// How a floor begins: its title, what the player has to learn, the boss, and the spirits who do something together. Later
/// floors only announce their boss.
/// </summary>
public partial class FieldGameManager
{
    /// <summary>Seconds for which the linked spirits are seen, unless a touch sends them away.</summary>
    private const float LinkTime = 1;

    private readonly List<UISpiritTalkController> mListSpiritTalkController = [];
    private UIFieldTitleController mUIFieldTitleController = null!;
    private UIFieldSpiritLinkController mUIFieldSpiritLinkController = null!;
    private SceneObject mUIFieldBossBattle = null!, mUISpiritTalk = null!;
    private SceneObject? mLinkSpiritEffectObject;
    private float mTimeCount;

    /// <summary>
    /// The first spirit stands for all of them. The list has an entry whenever this is asked, since
    /// ShowLinkedSpirits refuses an empty link.
    /// </summary>
    private bool HasTalkEnded => !mListSpiritTalkController[0].Object.IsActive;

    public void SetStateTitle()
    {
        if (!mIsFirstFloor)
        {
            SetStateBossBattle();
            return;
        }
        mUIFieldTitleController = UIManager.Place<UIFieldTitleController>(PATH_PREFAB_UI_FIELD + "UI_Field_Title", "UI_Field_Title");
        mUIFieldTitleController.SetStatus(mFieldStageId);
        mUIFieldTitleController.SetOpen();
        mStateManager.SetNextState(FIELD_STATE.TITLE);
    }

    public void SetStateBossBattle()
    {
        if (!mEnemyManager.IsBossBattle())
        {
            SetStateSpiritLinkUI();
            return;
        }
        mUIFieldBossBattle = Show("UI_Field_BossBattle");
        SoundManager.PlaySE(COMMON_SE_BOSS_ENTRANCE);
        // Halved only while the boss is announced; ProcessBossBattle brings the music back to full
        // volume.
        SoundManager.ChangeBGMVolume(0.5f, 0);
        mStateManager.SetNextState(FIELD_STATE.BOSS_BATTLE);
    }

    public void SetStateSpiritLinkUI()
    {
        var deck = mPlayerManager.mFieldPlayerParameter.mArraySpirit;
        // Outside the first floor of a normal stage, or in secret mode, -1 takes the same way as a
        // deck without a link.
        int link = mIsFirstFloor && mMinigameType == FIELD_MINIGAME_ENUM.NORMAL && !mIsSecretMode
            ? SpiritFunctions.GetSpiritLinkId(deck) : -1;
        if (link < 0 || !ShowLinkedSpirits(link, deck))
        {
            // The player's UI has been off since Initialize. This way past the spirits must turn
            // it on itself, as ProcessSpiritLinkUI does on the other.
            mPlayerManager.SetUIEnable(true);
            SetStatePlayerPhase();
            return;
        }
        mUIFieldSpiritLinkController =
            UIManager.Place<UIFieldSpiritLinkController>(PATH_PREFAB_UI_FIELD + "UI_Field_SpiritLink", "UI_Field_SpiritLink");
        mUIFieldSpiritLinkController.SetStatus(link);
        mLinkSpiritEffectObject = EffectManager.Play(CEffectDefine.EFFECT_ENUM.UI_SPIRIT_LINK).Under(mUIFieldSpiritLinkController.Object);
        if (mLinkSpiritEffectObject is not null)
        {
            UIManager.SetEffectSortingLayer(mLinkSpiritEffectObject, 4);
            mLinkSpiritEffectObject.Add<UISiblingIndex>();
        }
        SoundManager.PlaySE(COMMON_SE_SPIRIT_SUMMONS);
        mTimeCount = 0;
        mStateManager.SetNextState(FIELD_STATE.SPIRIT_LINK_UI);
    }

    public void SetStateSpiritLinkCharacter()
    {
        // Set before the call below, which may already move on to PLAYER_PHASE; the other way
        // round, this state would replace that one.
        mStateManager.SetNextState(FIELD_STATE.SPIRIT_LINK_CHARACTER);
        // Without anything to play, the player's phase begins in this very call.
        mPlayerManager.SetStateLinkSkill();
    }

    private void ProcessWait()
    {
        if (FadeSystem.IsFadeEnd() && !Player.IsWaitingForServer) SetStateTitle();
    }

    private void ProcessTitle()
    {
        if (mUIFieldTitleController.IsOpened()) return;
        if (DueTutorial() is { } tutorial) Explain(tutorial);
        else SetStateBossBattle();
    }

    private void Explain(TUTORIAL_TYPE tutorial)
    {
        // The TUTORIAL state does no work of its own, so only this callback leads out of it. It
        // goes on to the spirits, not to the boss.
        new TutorialManager().Open(tutorial, () =>
        {
            SetStateSpiritLinkUI();
            Player.SetTutorialCompleteFlag(tutorial, true);
        }, false);
        mStateManager.SetNextState(FIELD_STATE.TUTORIAL);
    }

    /// <summary>What the player has to learn before this stage.</summary>
    private TUTORIAL_TYPE? DueTutorial()
    {
        // The two stage lessons come first. Once theirs is complete, these stages fall through to
        // the general rules below, where the third lesson also needs a spirit in the deck. Null
        // means there is nothing to teach.
        if (mFieldStageId == 1011 && IsDue(TUTORIAL_TYPE.TUTORIAL_FIELD_01)) return TUTORIAL_TYPE.TUTORIAL_FIELD_01;
        if (mFieldStageId == 1021 && IsDue(TUTORIAL_TYPE.TUTORIAL_FIELD_02)) return TUTORIAL_TYPE.TUTORIAL_FIELD_02;
        bool hasSpirit = Array.Exists(mPlayerManager.mFieldPlayerParameter.mArraySpirit, static s => s.mSpiritId >= 0);
        return mMinigameType switch
        {
            FIELD_MINIGAME_ENUM.NORMAL when hasSpirit && IsDue(TUTORIAL_TYPE.TUTORIAL_FIELD_03) => TUTORIAL_TYPE.TUTORIAL_FIELD_03,
            FIELD_MINIGAME_ENUM.MINIGAME_01 when IsDue(TUTORIAL_TYPE.TUTORIAL_MINIGAME01_RULE_01) =>
                TUTORIAL_TYPE.TUTORIAL_MINIGAME01_RULE_01,
            _ => null,
        };

        static bool IsDue(TUTORIAL_TYPE tutorial) => !Player.IsTutorialComplete(tutorial);
    }

    private void ProcessBossBattle()
    {
        // Waits until the animation has played through once. Without an animator the pattern does
        // not match, and the opening goes on at once.
        if (mUIFieldBossBattle.Get<UIAnimator>("Controller") is { NormalisedTime: < 1 }) return;
        mUIFieldBossBattle.IsActive = false;
        SoundManager.ChangeBGMVolume(1, 0);
        SetStateSpiritLinkUI();
    }

    private void ProcessSpiritLinkUI()
    {
        mTimeCount += Clock.FrameTime;
        var first = mListSpiritTalkController[0];
        // Before LinkTime only a touch closes the scene; afterwards it closes by itself if the
        // first spirit is still talking. A touch at 0.4 s sets the time to 1, so the next step
        // already takes the second branch and further touches do nothing.
        if (mTimeCount < LinkTime ? InputManager.IsClick(0) : first.IsTalking())
        {
            mTimeCount = LinkTime;
            foreach (var spirit in mListSpiritTalkController) spirit.SetClosing(mListSpiritTalkController.Count > 2);
            if (mLinkSpiritEffectObject.Exists()) mLinkSpiritEffectObject.IsActive = false;
            mUIFieldSpiritLinkController.Close();
        }
        // Closing takes some steps: the panels stay until the first spirit's object has become
        // inactive.
        if (!HasTalkEnded) return;
        mUISpiritTalk.IsActive = false;
        mUIFieldSpiritLinkController.Object.IsActive = false;
        mPlayerManager.SetUIEnable(true);
        SetStateSpiritLinkCharacter();
    }

    /// <summary>Lets the spirits of a link come in: one in the middle, two at the sides, or all three.</summary>
    private bool ShowLinkedSpirits(int link, PlayerSpiritParameter[] deck)
    {
        var flags = SpiritFunctions.GetLinkFlags(link, deck);
        var spirits = new List<int>();
        for (int i = 0; i < deck.Length; i++)
        {
            if (flags is not null && flags[i]) spirits.Add(deck[i].mSpiritId);
        }
        // There are places for three at most, and HasTalkEnded needs at least one. The check comes
        // before anything is made, so a refusal leaves nothing on the screen.
        if (spirits.Count is < 1 or > 3)
        {
            SystemLog.OutputLogError("精霊会話に参加する精霊の数が不正です.");
            return false;
        }
        mUISpiritTalk = UIManager.Make(PATH_PREFAB_UI_SPIRIT + "UI_SpiritTalk", "UI_SpiritTalk", UIManager.GetMaskPanel());
        var controller = mUISpiritTalk.Find("Controller")!;
        controller.Get<UIAnimator>()?.Play("UI_SpiritTalk_Position_Controller_" + (spirits.Count == 2 ? "Two" : "Normal"));
        string[] places = spirits.Count == 2 ? ["Spirit_L", "Spirit_R"] : ["Spirit_C", "Spirit_L", "Spirit_R"];
        // Only the first spirits.Count names are searched. One spirit keeps Spirit_C and hides
        // both sides; two keep the sides and hide the middle; three keep all the places.
        foreach (var child in controller.Children) child.IsActive = Array.IndexOf(places, child.Name, 0, spirits.Count) >= 0;
        mListSpiritTalkController.Clear();
        for (int i = 0; i < spirits.Count; i++)
        {
            // The order of the deck decides the place: with three spirits the first stands in the
            // middle, the second at the left, the third at the right.
            var talk = controller.Find(places[i])!.Add<UISpiritTalkController>();
            talk.Initialize();
            talk.SetSpirit(spirits[i]);
            talk.SetOpening(spirits.Count > 2);
            mListSpiritTalkController.Add(talk);
        }
        return true;
    }

    /// <summary>Puts one of the field's windows on the screen.</summary>
    private static SceneObject Show(string name) => UIManager.Make(PATH_PREFAB_UI_FIELD + name, name, UIManager.GetMaskPanel());
}
