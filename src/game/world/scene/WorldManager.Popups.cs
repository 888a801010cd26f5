using System.Collections;
using static Quorel.CCommonUiText.COMMON_UI_TEXT;
using static Quorel.CQuestEventDefine;

namespace Quorel;

/// <content>What the player is told when lands appear, join each other, or have an ogre in their way.</content>
public sealed partial class WorldManager
{
    /// <summary>A way that has opened from a land to its neighbour, and what is said of it.</summary>
    public struct LandConnectData
    {
        public int landId;
        public int connectTextId;
    }

    /// <summary>Tells the player what a change on the map has brought, one window after the other.</summary>
    /// <param name="obtain_shell">Begin with the shell of the egg.</param>
    public void OpenPopupWindow(List<LandConnectData> list_connect_data, bool obtain_shell)
    {
        if (obtain_shell)
        {
            ShowShell(() => Continue(list_connect_data));
        }
        else if (list_connect_data is [.., var last])
        {
            Tell($"\n【{Names.Land(last.landId)}】\n{CWorldConnectLandText.GetData(last.connectTextId).mConnectLandText}", () =>
            {
                list_connect_data.RemoveAt(list_connect_data.Count - 1);
                Continue(list_connect_data);
            });
        }
        else
        {
            if (!mIsTutorial) return;
            // If the tour is about another egg, that can be placed next.
            ShowCommonUI();
            SetStateTutorial(WORLD_TUTORIAL_STATE.TOUCH_LAND_01);
            return;
        }
        SetWaittingUI();

        void Continue(List<LandConnectData> rest) => StartRoutine(OpenPopupWindowSub(rest));
    }

    /// <summary>Lets the buttons for eggs and moves say that the ogre is in the way.</summary>
    public void SetOgreUISetting()
    {
        mUIWorldRightSideController.SetPlaceFuncton(Explain);
        mUIWorldRightSideController.SetRelocateFuncton(Explain);

        void Explain()
        {
            Tell(UIManager.GetCommonUIText(UI_TEXT_DIALOG_02_WORLD_OGRE_CONFIRM), Resumption);
            SetWaittingUI();
        }
    }

    private static void Tell(string text, Action? read) =>
        UIManager.Open<UIWindowDialog02Manager>()!.GetWindowDialog02Controller().Tell(text, read);

    private static void ShowShell(Action seen)
    {
        var prize = UIManager.Open<UIObtainingManager>()!.GetObtainingController();
        prize.SetItem(WorldLandManager.EggShell, 1, false);
        prize.SetFuncButtonOK(seen);
    }

    /// <summary>Whether the ogre walks over the map.</summary>
    private static bool IsOgreInTheWay() =>
        Milestone.IsReached(QUEST_EVENT_ENUM.OGRE_APPEAR) && !Milestone.IsReached(QUEST_EVENT_ENUM.OGRE_LAND);

    private IEnumerator OpenPopupWindowSub(List<LandConnectData> list_connect_data)
    {
        // The window before must have closed.
        yield return null;
        if (list_connect_data.Count > 0)
        {
            OpenPopupWindow(list_connect_data, false);
            yield break;
        }
        ShowCommonUI();
        if (mIsTutorial) SetStateTutorial(WORLD_TUTORIAL_STATE.TOUCH_LAND_01);
        else Resumption();
    }
}
