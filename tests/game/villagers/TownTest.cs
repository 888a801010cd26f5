/*
 * Builds a bare town for tests of villagers: flat ground with anchors, one shared figure as model,
 * and table rows for whoever a test invites. The constructor resets static state and lays the
 * ground. A test then calls Invite for each villager and Visit afterwards, which loads what they
 * need and returns a running manager. Find and Leave look villagers up in that manager by id.
 */
using Quorel.Tests.Engine;
using static Quorel.CCharacterLocateMoveTypeEnum;
using static Quorel.CCharacterLocatePlacementTypeEnum;
using static Quorel.CCharacterSpeciesEnum;

namespace Quorel.Tests;

/// <summary>A town of which there is only the ground, nine groups with four places each, and whom the test invites.</summary>
public abstract class TownTest : ServerTest
{
    protected const int VILLAGER_MAX = 3;

    private const string Figure = """
        <object name="Figure">
          <object name="msh"/>
          <object name="Reference"><object name="Top_Fix" at="0 1 0"/><object name="Shadow_loc"/></object>
        </object>
        """;

    protected TownTest()
    {
        Assets.Mount(new MemorySource().Add(AssetKind.Template, "figure", Figure));
        InputManager.Initialize();
        Rows(new CCommonModelResourceData.SCommonModelResourceData { mCOMMON_MODEL_RESOURCE_ID = 1, mResourcePath = "figure" });
        Rows(new CTownProgressEnum.STownProgressEnum { mVillagerMax = VILLAGER_MAX });
        // Both of these are static and outlive a test, so they are set anew before each one.
        TownCharacterManager.ClearHomeInfoRecheck();
        TownCharacterManager.mIsChangeVillager = true;
        Ground = SceneObject.Create("Ground");
        Ground.Add(new WalkArea { Outlines = [new(new(-8, -8), new(8, -8), new(8, 8), new(-8, 8))] });
        for (int group = 0; group < 9; group++)
        {
            var anchors = SceneObject.Create(AnchorGroup.NameOf(group), Ground);
            // The groups form a grid with steps of 5: group 5 lies at (5, 0, 0). The farthest
            // place, the last of group 8, is at 6.6 on both axes and so still inside the outline,
            // which ends at 8.
            anchors.LocalPosition = new(group % 3 * 5 - 5, 0, group / 3 * 5 - 5);
            for (int point = 0; point < 4; point++)
                SceneObject.Create($"{point:000}", anchors).LocalPosition = new(point % 2 * 1.6f, 0, point / 2 * 1.6f);
        }
    }

    protected SceneObject Ground { get; }

    /// <summary>
    /// The speed follows from the id, so a test can work it out: 101 % 4 is 1, which gives 0.85.
    /// </summary>
    protected static float SpeedOf(int id) => 0.6f + id % 4 * 0.25f;

    /// <summary>Adds somebody to the tables and to the player's record.</summary>
    protected void Invite(
        int id, CHARACTER_SPECIES species, LOCATE_PLACEMENT_TYPE type = LOCATE_PLACEMENT_TYPE.FIX,
        CHARACTER_MOVE_TYPE moves = CHARACTER_MOVE_TYPE.WANDER, string? anchor = null, int probability = 100, bool isMain = false,
        int chapter = 0)
    {
        // The id is also the locate id, which ties this row to the group registered below. Model 1
        // is the figure that the constructor mounted.
        Rows(new CCharacterData.SCharacterData
        {
            mCHARACTER_ID = id,
            mCharacterSpecies = (int)species,
            mIsMainCharacter = isMain,
            mLocateId = id,
            mAddCharacterProfileQuestId = -1,
            mChapterId = chapter,
            mChapterIdEn = chapter,
            mModelResourceId = 1,
            mCharacterHeight = 1,
            mCharacterDiameter = 0.5f,
        });
        var group = new CCharacterLocate.CLOCATEID();
        group.Records[0] = new CCharacterLocate.SCharacterLocate
        {
            mSetCharacterAnchor = anchor,
            mBuilding_TownArea = -1,
            mAPPEAR_QUEST_ID = -1,
            mDISAPPEAR_QUEST_ID = -1,
            mPlacementType = (int)type,
            mProbability = probability,
            mMoveType = (int)moves,
            mInitRotate = -1,
            mMoveSpeed = SpeedOf(id),
            mMoveAdjacentProbability = 50,
            mTalkProbability = 60,
        };
        Groups<CCharacterLocate.SCharacterLocate>((id, group));
        Player.AddLocateParam(id, 0, true);
    }

    /// <summary>Comes to the town, with all that the scene does for its people.</summary>
    protected TownCharacterManager Visit()
    {
        var manager = new TownCharacterManager();
        manager.LoadResource(() => 0);
        // Loading is driven by hand here, and Initialize has to wait until the loader has nothing
        // left.
        while (!ResourceLoader.IsEndAll())
        {
            ResourceLoader.Update();
            ActionManager.Update();
        }
        manager.Initialize(Ground, _ => false);
        Frames();
        // Requests that the arrival has set off are over before the test goes on.
        AwaitUntil(static () => !UIManager.IsConnecting());
        return manager;
    }

    /// <summary>
    /// Ids without an object in the town are skipped.
    /// </summary>
    protected static void Leave(TownCharacterManager manager, params ReadOnlySpan<int> people)
    {
        foreach (int id in people) manager.GetAnchorSceneObject(id)?.Destroy();
    }

    /// <summary>
    /// Null means that the villager isn't there, which tests use as an answer.
    /// </summary>
    protected static TownCharacterController? Find(TownCharacterManager manager, int id) =>
        manager.GetAnchorSceneObject(id)?.Get<TownCharacterController>();
}
