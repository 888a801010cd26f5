/*
 * Fills the current player's data so that the windows of lands have something to show, and opens
 * two windows directly. LandWindowStage calls PreparePlayer before anything is loaded, and later
 * calls Clear, OpenEggs or OpenSide at a word. The state lives in the shared player that
 * PlayerManager hands out, so each call builds on what earlier ones left there.
 */
namespace Quorel.Tests.Game;

/// <summary>What the windows of lands are shown with.</summary>
internal static class LandWindowCases
{
    private const int FirstDerby = 1001;

    private static PlayerDataManager Player => PlayerManager.GetPlayerDataManager()!;

    /// <summary>Four villagers, of whom one is tired, two spirits, two eggs, two lands, and the first stage cleared.</summary>
    public static void PreparePlayer()
    {
        Player.LearnAllLessons();
        foreach (int villager in (int[])[101, 102, 103, 105])
        {
            Player.AddLoveParam(villager, true);
            var row = CCharacterData.GetData(villager);
            Player.AddLocateParam(villager, CCharacterLocate.GetData(row.mLocateId)!.m_data.Values[0].mLocateNo, false);
            // The first argument follows from the villager, 101 giving 151, so the four entries
            // don't overwrite one another.
            Player.SetBuildingParam(50 + villager, new(2000001, row.mCharacterSpecies));
        }
        Player.DecreaseFieldVillagerVitality(102, 19, TimeSupervision.GetUnixTime());
        Player.AddSpiritStock(1010011);
        Player.AddSpiritStock(2010151);
        Player.SetAppearLand(1, true, 5051);
        Player.SetAppearLand(2, true, 5052);
        Player.AddLandEgg(2);
        Player.AddLandEgg(3);
        Player.AddItem(12001, 3);
        Player.AddItem(12002, 3);
        Player.AddItem(19001, 1);
        Player.AddItem(14001, 1);
        Clear(1011);
        Finish(CFieldStageMinigameEnum.GetData(FirstDerby).mOpenQuestId);
    }

    public static void Clear(params int[] stages)
    {
        foreach (int stage in stages)
        {
            Player.SetChallengeStage(stage, true);
            Player.SetAttainStage(stage, true);
            Player.SetNextStageOpened(stage, true);
            Player.SetAttainStageMission(stage, 0, true, 1);
            // Stage 1011 gets mission 0 alone, so there is a cleared stage with mission 1 not
            // attained by this call.
            if (stage != 1011) Player.SetAttainStageMission(stage, 1, true, 1);
        }
    }

    private static void Finish(int quest)
    {
        // The last step is read from the quest's own record, so no step number has to be kept
        // here.
        Player.SetQuestProgressById(quest, Player.GetQuestParamById(quest).mLastProgress);
        Player.SetQuestStatusById(quest, CQuestEnum.QUEST_STATUS.QUEST_COMPLETE);
    }

    public static void OpenEggs()
    {
        var window = UIManager.Open<UIWorldEggManager>()!;
        window.GetWindowMenuController().SetReturn(static () => UIManager.Close(DefineUI.UI_CALL_DEFINITION.WORLD_EGG));
        window.GetWorldEggController().SetEggList();
        // PreparePlayer adds egg 2 before egg 3, so one turn of the list must hand land 3 to this
        // callback. The window closes only if that holds.
        window.GetWorldEggController().SetFunctions(static land =>
        {
            // The player has turned to the second one.
            Assert.Equal(3, land);
            UIManager.Close(DefineUI.UI_CALL_DEFINITION.WORLD_EGG);
        });
    }

    public static void OpenSide()
    {
        // LandWindowStage requests this template in its first phase; the path and name here have
        // to match that request.
        var panel = UIManager.Place<UIWorldRightSideController>(
            DefineResource.PATH_PREFAB_UI_COMMON + "UI_Window_RightSide", "UI_Window_RightSide");
        panel.SetAnimationOpen(false);
    }
}
