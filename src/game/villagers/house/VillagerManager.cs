/*
 * Supplies what HostedInteriorManager leaves open for this house: the way out to the town, the
 * kind of talk a tap leads to, and whether the lesson on town symbols is due. The base class calls
 * SetupButtons and ShowFloor while it initialises, PrepareTalk on a tap, and AfterTalk once the
 * talk manager stops updating.
 */
using static Quorel.DefineUI;

namespace Quorel;

/// <summary>A villager's house: its rooms with what the player has given to those who live there, and the villagers themselves.</summary>
public sealed partial class VillagerManager : HostedInteriorManager
{
    public void Leave()
    {
        if (mLayoutObjectPlacement.IsCustom() || IsSpeaking) return;
        mPlayerDataManager.SetDestTownId((int)CTownData.TOWN_AREA.HOUSE_C);
        SceneStateManager.ChangeScene(DefineScene.SCENE.MYTOWN);
    }

    /// <summary>Whether the player owns a town symbol and hasn't been told yet what it is for.</summary>
    public override bool CheckGetSymbolLayoutObject()
    {
        if (mPlayerDataManager.IsTutorialComplete(CTutorialData.TUTORIAL_TYPE.TUTORIAL_SYMBOL_01)) return false;
        foreach (var piece in CLayoutObjectData.mLayoutObjectDataStructDic.Values)
        {
            // One piece under either 0 or 1 is enough, and the first match ends the search.
            if (piece.mObjectCategory == (int)CLayoutObjectCategoryData.LAYOUT_OBJ_CATEGORY.LANDMARK
                && (mPlayerDataManager.GetLayoutObjectNum(piece.mLAYOUT_OBJ_ID, 0) > 0
                    || mPlayerDataManager.GetLayoutObjectNum(piece.mLAYOUT_OBJ_ID, 1) > 0)) return true;
        }
        return false;
    }

    protected override void SetupButtons()
    {
        SetupBars(TownMapManager.GoTo);
        InteriorSceneManager.SetupWayOut(Leave);
        SetupSteps();
    }

    protected override void ShowFloor()
    {
        base.ShowFloor();
        UIManager.Close(UI_CALL_DEFINITION.TOWN_MAP);
        UIManager.Close(UI_CALL_DEFINITION.TOWN_MAP_VILLAGER);
    }

    protected override CommonTalkEventManager.EVENT_TYPE? PrepareTalk(TownCharacterController villager)
    {
        mEventCameraController.SetInitializePosition();
        // Null makes the caller start no talk, leaving the buttons and the state as they are.
        if (EventOccurrenceManager.CheckTalkEvent(villager.mCharacterId)) return null;
        // Needs both a level of at least 0 and a waiting level-up entry; level 2 with an empty
        // list gives COMMON_TALK.
        bool isNearer = mPlayerDataManager.GetLoveParam(villager.mCharacterId) is { mLevel: >= 0, mListLevelUp.Count: > 0 };
        return isNearer ? CommonTalkEventManager.EVENT_TYPE.LOVELITY_LEVELUP : CommonTalkEventManager.EVENT_TYPE.COMMON_TALK;
    }

    protected override void AfterTalk()
    {
        base.AfterTalk();
        // Undoes the stop that the tap made before the talk began.
        mTownCharacterManager.ReStartCharacterEmotion();
    }
}
