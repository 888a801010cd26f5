/*
 * Holds the state machine of a floor and the ways in which a stage ends. UpdateGame steps the
 * machine before player and enemies, and the phase states stay empty because those two managers do
 * the work themselves. At the end, a banner goes up and everybody is put to rest; the first step
 * of GAME_OVER or STAGE_CLEAR then settles the stage with the server. A touch after that leads to
 * the result or back to the world.
 */
using static Quorel.CCommonSoundDefine.COMMON_SOUND_ENUM;
using static Quorel.CFieldMinigameEnum;
using static Quorel.DefineScene;

namespace Quorel;

/// <summary>The course of a floor from its opening to its end. Player and enemies do their work in machines of their own.</summary>
public partial class FieldGameManager
{
    private readonly StateManager<FIELD_STATE> mStateManager = new();
    /// <summary>
    /// Made by Settle only when a normal stage is cleared; it stays null in minigames and after a
    /// defeat.
    /// </summary>
    private FieldResultManager? mFieldResultManager;
    private SceneObject? mUIGameOver, mUIStageClear;

    public enum FIELD_STATE
    {
        WAIT,
        TITLE,
        TUTORIAL,
        BOSS_BATTLE,
        SPIRIT_LINK_UI,
        SPIRIT_LINK_CHARACTER,
        PLAYER_PHASE,
        ENEMY_PHASE,
        GAME_OVER,
        STAGE_CLEAR,
        RESULT,
        EXIT,
    }

    public void SetStatePlayerPhase()
    {
        mPlayerManager.SetStatePhaseStart();
        mStateManager.SetNextState(FIELD_STATE.PLAYER_PHASE);
    }

    public void SetStateEnemyPhase()
    {
        mStateManager.SetNextState(FIELD_STATE.ENEMY_PHASE);
        mEnemyManager.SetStatePhaseStart();
    }

    /// <summary>The hero is down, or has no turns left.</summary>
    public void SetStateGameOver()
    {
        mUIGameOver = Show("UI_GameOver");
        mUIGameOver.Find("Controller/Sheet/Bag")!.IsActive = mMinigameType == FIELD_MINIGAME_ENUM.NORMAL;
        LetRest();
        SoundManager.PlaySE(COMMON_SE_GAME_OVER);
        SoundManager.StopBGM(3);
        mStateManager.SetNextState(FIELD_STATE.GAME_OVER);
    }

    public void SetStateStageClear()
    {
        // Initialize may have set the speed to 1.5 for players who skip skill scenes. The end of a
        // stage runs at normal speed.
        GameSystem.SetTimeScale(1);
        mUIStageClear = Show("UI_StageClear");
        if (mUIStageClear.Get<Text>("Controller/Description/Text_Description") is { } text)
            text.Value = UIManager.GetCommonUIText(CCommonUiText.COMMON_UI_TEXT.UI_TEXT_FIELD_RESULT_NEXT);
        if (EffectManager.Play(CEffectDefine.EFFECT_ENUM.UI_STAGE_CLEAR).Under(mUIStageClear) is { } effect)
            UIManager.SetEffectSortingLayer(effect, 3);
        LetRest();
        mStateManager.SetNextState(FIELD_STATE.STAGE_CLEAR);
    }

    /// <summary>Shows what the stage has brought. A dice minigame ends here, however it went.</summary>
    public void SetStateResult()
    {
        GameSystem.SetTimeScale(1);
        // At most one banner need be there: a minigame can come here from either end, a normal
        // stage only from its clearing.
        if (mUIStageClear.Exists()) mUIStageClear.IsActive = false;
        if (mUIGameOver.Exists()) mUIGameOver.IsActive = false;
        mStateManager.SetNextState(FIELD_STATE.RESULT);
        switch (mMinigameType)
        {
            case FIELD_MINIGAME_ENUM.NORMAL:
                // Settle has made the manager by now, since a normal stage reaches this point only
                // through ProcessStageClear.
                mFieldResultManager!.SetStateResult01();
                break;
            case FIELD_MINIGAME_ENUM.MINIGAME_01:
                ShowScore(mScoreMinigame, mIsHighScoreUpdated, static () => SceneStateManager.ChangeScene(SCENE.WORLD));
                break;
            default:
                SceneStateManager.ChangeScene(SCENE.WORLD);
                break;
        }
    }

    /// <summary>Leaves the stage with empty hands.</summary>
    public void SetStateExit()
    {
        GameSystem.SetTimeScale(1);
        mStateManager.SetNextState(FIELD_STATE.EXIT);
        SceneStateManager.ChangeScene(SCENE.WORLD);
    }

    /// <summary>
    /// States without work are registered too, with an empty action. The machine starts in WAIT,
    /// which ProcessWait leaves when the fade is over and the server has answered.
    /// </summary>
    private void InitializeStates()
    {
        mStateManager.Initialize();
        mStateManager.RegistState(FIELD_STATE.WAIT, ProcessWait);
        mStateManager.RegistState(FIELD_STATE.TITLE, ProcessTitle);
        mStateManager.RegistState(FIELD_STATE.TUTORIAL, static () => { });
        mStateManager.RegistState(FIELD_STATE.BOSS_BATTLE, ProcessBossBattle);
        mStateManager.RegistState(FIELD_STATE.SPIRIT_LINK_UI, ProcessSpiritLinkUI);
        mStateManager.RegistState(FIELD_STATE.SPIRIT_LINK_CHARACTER, static () => { });
        mStateManager.RegistState(FIELD_STATE.PLAYER_PHASE, static () => { });
        mStateManager.RegistState(FIELD_STATE.ENEMY_PHASE, static () => { });
        mStateManager.RegistState(FIELD_STATE.GAME_OVER, ProcessGameOver);
        mStateManager.RegistState(FIELD_STATE.STAGE_CLEAR, ProcessStageClear);
        // In a minigame there is no result manager, and this does nothing while the score window
        // is open.
        mStateManager.RegistState(FIELD_STATE.RESULT, () => mFieldResultManager?.UpdateGame());
        mStateManager.RegistState(FIELD_STATE.EXIT, static () => { });
        mStateManager.SetInitState(FIELD_STATE.WAIT);
    }

    private void ProcessGameOver()
    {
        // True only in the first step of the state, so the stage is settled once.
        if (mStateManager.IsCurrentStateBegin()) Settle(isClear: false);
        // Who still taps in haste must first be told that it is over.
        bool isTold = mUIGameOver!.Get<UIAnimator>("Controller") is not { StateName: "UI_GameOver_Controller_In" };
        // Without an animator the player counts as told, so a missing one cannot lock the screen.
        if (!isTold || !InputManager.IsClick(0)) return;
        // A lost minigame still has a score to show; any other defeat goes straight back to the
        // world.
        if (mMinigameType == FIELD_MINIGAME_ENUM.MINIGAME_01) SetStateResult();
        else SetStateExit();
    }

    private void ProcessStageClear()
    {
        // The step that settles takes no touch, so the result cannot open before its data has been
        // prepared.
        if (mStateManager.IsCurrentStateBegin()) Settle(isClear: true);
        else if (InputManager.IsClick(0)) SetStateResult();
    }

    private void LetRest()
    {
        mPlayerManager.SetStateWait();
        mEnemyManager.SetStateWait();
    }

    /// <summary>
    /// Makes the stage count as soon as its end is announced, wherever the program ends from then on. Everybody on the board has
    /// come to rest by now, and the touch that leads on is seen when the server has answered.
    /// </summary>
    private void Settle(bool isClear)
    {
        if (mMinigameType == FIELD_MINIGAME_ENUM.MINIGAME_01)
        {
            // The score counts whether the game was cleared or lost, so isClear plays no part
            // here.
            EnterScore();
        }
        else if (isClear && mMinigameType == FIELD_MINIGAME_ENUM.NORMAL)
        {
            mFieldResultManager = new();
            mFieldResultManager.Initialize();
            // The manager gets the player's data and the outcome of the floor before its own
            // Settle is called.
            mFieldResultManager.mPlayerDataManager = Player;
            mFieldResultManager.mFieldPlayerParameter = mPlayerManager.mFieldPlayerParameter;
            mFieldResultManager.Settle();
        }
        else
        {
            // Comes here for a lost normal stage and for both ends of other minigames. Defeated
            // enemies are counted even then, though no score is sent.
            Player.AddDefeatEnemy(mPlayerManager.mFieldPlayerParameter.mDictionaryDefeatEnemy);
            Player.NetworkRequestFinishFieldStage(mFieldStageId, isClear, 0, 0, [], null);
        }
    }
}
