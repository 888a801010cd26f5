/*
 * Keeps track of the present area and moves between areas. SetupDictionaryCameraAnchor must fill
 * the anchors before CheckChangeTown can compare them with the camera. A tap on the map enters
 * ChangeTownInUI, which hands the journey to TownMapManager or starts a fade; ProcessFadeOut then
 * moves the camera and opens a shop if the area has one, and ProcessFadeIn gives control back.
 */
using static Quorel.CTownData;
using static Quorel.DefineScene;
using static Quorel.DefineUI;

namespace Quorel;

/// <content>The areas of the town: the present one follows the camera, and the map leads to any of them.</content>
public sealed partial class MyTownManager
{
    /// <summary>
    /// Leads from an anchor to its area's id; if two areas share an anchor, TryAdd keeps the first.
    /// </summary>
    private readonly Dictionary<SceneObject, int> mDictionaryCameraAnchor = [];
    private STownData mTownData;

    /// <summary>Where the map leads to when the screen is covered.</summary>
    private int mNextTownId = -1;

    private void SetupDictionaryCameraAnchor()
    {
        mDictionaryCameraAnchor.Clear();
        foreach (var area in CTownData.mTownDataStructDic.Values)
        {
            // Rows of another category or with a negative resource id are passed over without an
            // error.
            if (area.mTownCategory != 0 || area.mTownResourceId < 0) continue;
            if (TownAreas.FindCameraAnchor(mGroundTransform, area) is { } anchor)
            {
                mDictionaryCameraAnchor.TryAdd(anchor, area.mTOWN_AREA);
            }
            else SystemLog.OutputLogError($"The town's ground has no camera anchor for {(TOWN_AREA)area.mTOWN_AREA}.");
        }
    }

    private void SetCameraPos(int town_id)
    {
        if (TownAreas.FindCameraAnchor(mGroundTransform, CTownData.GetData(town_id)) is not { } anchor) return;
        mMainCamera.Position = anchor.Position;
        mMainCamera.Rotation = anchor.Rotation;
    }

    /// <summary>Makes the area present whose anchor is nearest to the camera.</summary>
    private void CheckChangeTown()
    {
        var camera = mMainCamera.Position;
        float least = float.MaxValue;
        int nearest = mTownData.mTOWN_AREA;
        foreach (var (anchor, area) in mDictionaryCameraAnchor)
        {
            float distance = Vector3.DistanceSquared(anchor.Position, camera);
            // Only a greater distance is skipped, so of two anchors equally far away the later one
            // wins. Without anchors the present area stays.
            if (distance > least) continue;
            least = distance;
            nearest = area;
        }
        if (nearest != mTownData.mTOWN_AREA) ChangeTown(nearest);
    }

    private void ChangeTown(int next_town_id)
    {
        // Compares the target with the old area, so mTownData must be replaced only afterwards.
        // Between two areas other than the park the button is left alone.
        if (mPlayerDataManager.IsHaveSymbol())
        {
            if (next_town_id == (int)TOWN_AREA.PARK) mUIButtonSetSymbolController.SetAnimationOpen(false);
            else if (mTownData.mTOWN_AREA == (int)TOWN_AREA.PARK) mUIButtonSetSymbolController.SetAnimationClose(false);
        }
        mTownData = CTownData.GetData(next_town_id);
    }

    /// <summary>Opens the shop of a shop's area.</summary>
    private void CheckOpenUI(int town_id)
    {
        switch ((TOWN_AREA)town_id)
        {
            case TOWN_AREA.CARPENTER: TouchCarpenterShop(); break;
            case TOWN_AREA.FURNITURE: TouchFurnitureShop(); break;
            case TOWN_AREA.ITEM: TouchItemShop(); break;
            case TOWN_AREA.LOTTERY: TouchLottery(); break;
            case TOWN_AREA.COLOR: TouchPaint(); break;
        }
    }

    /// <summary>Goes where the town map was tapped.</summary>
    private void ChangeTownInUI(
        SCENE next_scene, int next_town_id, int villager_anchor_id, DefineSanctuary.SANCTUARY_DISTRICT next_sanctuary)
    {
        // Only a target in this scene and of the present category can be reached by moving the
        // camera.
        if (next_scene != SCENE.MYTOWN || CTownData.GetData(next_town_id).mTownCategory != mTownData.mTownCategory)
        {
            TownMapManager.GoTo(next_scene, next_town_id, villager_anchor_id, next_sanctuary);
            return;
        }
        mNextTownId = next_town_id;
        mUIMenuBarController.SetEnable(false);
        FadeSystem.FadeOutStart();
        mStateManager.SetNextState(MYTOWN_STATE.DURING_FADEOUT);
    }

    private void ProcessFadeOut()
    {
        // Called until the screen is covered; the steps below wait for that, so the jump isn't
        // seen.
        if (!FadeSystem.IsFadeEnd()) return;
        UIManager.Close(UI_CALL_DEFINITION.TOWN_MAP);
        UIManager.Close(UI_CALL_DEFINITION.CARPENTER_HOME);
        SetCameraPos(mNextTownId);
        CheckOpenUI(mNextTownId);
        ChangeTown(mNextTownId);
        FadeSystem.FadeInStart();
        // Comes after CheckOpenUI, so that the fade-in is the last state asked for here.
        mStateManager.SetNextState(MYTOWN_STATE.DURING_FADEIN);
    }

    private void ProcessFadeIn()
    {
        if (!FadeSystem.IsFadeEnd()) return;
        mUIMenuBarController.SetEnable(true);
        // A shop opened under the cover is still open now, so the town waits for it instead of
        // resuming.
        if (UIManager.IsClosedAll()) Resumption();
        else mStateManager.SetNextState(MYTOWN_STATE.WAITING_UI);
    }
}
