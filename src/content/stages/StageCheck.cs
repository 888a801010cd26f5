/*
 * Tests finished boards against the tables and reports what doesn't fit, without changing the
 * boards. For each stage, Run gathers the boards by following the chain of layouts, then checks
 * the way, two missions and the picture book; afterwards it checks the places where stories are
 * told. The dictionary of built boards must be filled before Run, because a layout missing from it
 * ends the chain. Faults of a whole stage are reported at its first board.
 */
using FIELD_MISSION = Quorel.CFieldMissionEnum.FIELD_MISSION;

namespace Quorel.Content;

/// <summary>
/// Finds stages that can't be won in time, or whose boards lack what missions, stories and the picture book promise.
/// </summary>
internal sealed class StageCheck(StageTables tables, StageThings things, Dictionary<int, BuiltBoard> built, ContentOutput output)
{
    /// <summary>How much of a stage's turns the bare way may take: the rest is for monsters, trees and chests.</summary>
    private const float WayShare = 0.5f;

    public void Run()
    {
        foreach (var (id, stage) in tables.Rows<CFieldStageData.SFieldStageData>())
        {
            // A board that isn't there is a fault of the table that names it.
            var boards = BoardsOf(stage.mStageLayoutId);
            // The checks below take the first and the last board, so the list mustn't be empty.
            if (boards.Count == 0) continue;
            if (stage.mMinigameEnum == (int)CFieldMinigameEnum.FIELD_MINIGAME_ENUM.NORMAL) CheckWay(boards, stage.mLimitTurn);
            CheckMission(boards, stage, stage.mMissionId1);
            CheckMission(boards, stage, stage.mMissionId2);
            CheckPictureBook(stage, boards);
        }
        foreach (var map in tables.Rows<CMapData.SMapData>().Values) CheckStory(map);
    }

    private List<BuiltBoard> BoardsOf(int layout)
    {
        var boards = new List<BuiltBoard>();
        var rows = tables.Rows<CFieldStageLayoutData.SFieldStageLayoutData>();
        // Stops at a layout that wasn't built, or at a board already listed, so layouts that lead
        // back to each other don't loop for ever. The row can be indexed directly, because
        // StageKind records a board only after finding its row.
        for (; built.TryGetValue(layout, out var board) && !boards.Contains(board); layout = rows[layout].mNextStageLayoutId)
            boards.Add(board);
        return boards;
    }

    private void CheckWay(List<BuiltBoard> boards, int limit)
    {
        float turns = 0;
        foreach (var board in boards)
        {
            bool isLast = board == boards[^1];
            // The last board must end in a goal and the ones before it must not: a goal found as
            // the end of an earlier board is reported as no way on.
            if (board.End is not { } end || end.mHexParam.mIsClear != isLast)
                Fault(board, isLast ? "the stage has no goal" : "no way leads on");
            else if (board.Turns() is { } way) turns += way + 1;
            else Fault(board, "nobody gets from the start to the end");
        }
        // With a limit of 20 the way may take 10 turns. Two boards with ways of 4 and 5 count as 5
        // and 6, which makes 11 and is reported. Boards with a fault of their own add nothing to
        // the sum.
        if (turns > limit * WayShare) Fault(boards[0], $"the way through the stage takes about {turns:0} of its {limit} turns");
    }

    private void CheckMission(List<BuiltBoard> boards, in CFieldStageData.SFieldStageData stage, int id)
    {
        // A mission id without a row leaves nothing to check.
        if (stage.mMinigameEnum != 0 || !tables.Rows<CFieldMissionData.SFieldMissionData>().TryGetValue(id, out var mission)) return;
        var kind = (FIELD_MISSION)mission.mFieldMission;
        int trees = boards.Sum(static b => b.Map.mTotalTreeNum), boxes = boards.Sum(static b => b.Map.mTotalTreasureBoxNum);
        // Missions that aren't about felling trees ask for 0 trees and so get 0 blows.
        int blows = LeastBlows(boards, kind switch
        {
            FIELD_MISSION.ALL_TREE => trees,
            FIELD_MISSION.TOTAL_TREE => mission.mNumber,
            _ => 0,
        });
        // The first arm that fits wins. A lack of trees must come before the blows, which are
        // counted over the trees that exist and would come out too low.
        string? fault = kind switch
        {
            FIELD_MISSION.ALL_TREE when trees == 0 => "no tree",
            FIELD_MISSION.TOTAL_TREE when trees < mission.mNumber => $"only {trees} of {mission.mNumber} trees",
            _ when blows > stage.mLimitTurn => $"{stage.mLimitTurn} turns, but {blows} blows to strike",
            FIELD_MISSION.GET_ITEM when !Gives(boards, stage.mStageItemId, mission.mItemId) =>
                $"nothing that gives item {mission.mItemId}",
            FIELD_MISSION.ALL_TREASURE when boxes == 0 => "no chest",
            FIELD_MISSION.SUBJUGATION_BOSS or FIELD_MISSION.SUBJUGATION_MONSTER when !Lives(boards, mission.mMonsterId) =>
                "no " + things.NameOfMonster(mission.mMonsterId),
            _ => null,
        };
        if (fault is not null) Fault(boards[0], $"the stage has {fault} for its mission {id}");
    }

    /// <summary>How many blows some trees take at the least: the weakest ones, each struck as hard as a hero can.</summary>
    private int LeastBlows(List<BuiltBoard> boards, int trees)
    {
        // Power counts in whole hundreds and as 1 at the least: 250 strikes for 2, 50 for 1.
        // Without a skill that targets trees, 1 is taken too.
        int hardest = tables.Rows<CActiveSkillData.SActiveSkillData>().Values
            .Where(static s => s.mSkillTarget == (int)CSkillTargetData.SKILL_TARGET.TREE)
            .Select(static s => Math.Max(s.mPower / 100, 1)).DefaultIfEmpty(1).Max();
        // A disguised tree counts as one blow. If the hardest strike is 2, trees with 3 and 5 hit
        // points and a disguised one take 2, 3 and 1 blows, so the two weakest take 3 together.
        return HexesOf(boards).Where(static h => h.mTreeId >= 0).Select(h => h.mTreeIsMonster ? 1 : BlowsFor(h.mTreeId))
            .Order().Take(trees).Sum();

        // Rounds up, since a rest of hit points needs one more blow.
        int BlowsFor(int tree) => (tables.Rows<CFieldTreeData.SFieldTreeData>()[tree].mHp + hardest - 1) / hardest;
    }

    /// <summary>Whether companions find an item on a stage, or a tree, a chest or a monster there leaves it.</summary>
    private bool Gives(List<BuiltBoard> boards, int stageItems, int item)
    {
        // Disguised trees are left out, as they count through their monster: AddMonsters has put
        // it into mListEnemyId, along with what comes of splitting, holes and trapped chests.
        return Names<CFieldStageItemData.SFieldStageItemData>(stageItems)
            || HexesOf(boards).Any(h => Names<CFieldTreasureBoxData.SFieldTreasureBoxData>(h.mTreasureBoxId)
                || (h.mTreeId >= 0 && !h.mTreeIsMonster && Names<CFieldTreeItemData.SFieldTreeItemData>(
                    tables.Rows<CFieldTreeData.SFieldTreeData>()[h.mTreeId].mTreeItemId)))
            || boards.SelectMany(static b => b.Map.mListEnemyId).Any(m => Names<CMonsterItemData.SMonsterItemData>(
                tables.Rows<CMonsterData.SMonsterData>()[m].mMonsterItemId));

        // Compares the item with those fields of the row that carry GivesAttribute. An id without
        // a row gives false, so hexes without a chest need no test of their own. The marked fields
        // must hold ints, as their values are unboxed to int.
        bool Names<T>(int id) where T : struct => tables.Rows<T>().TryGetValue(id, out var row)
            && TableFile.Data.First(static t => t.Store.Record == typeof(T)).Store.Fields
                .Any(f => f.Rules<GivesAttribute>().Any() && (int)f.Get(row)! == item);
    }

    private static IEnumerable<StageHexData> HexesOf(List<BuiltBoard> boards) => boards.SelectMany(static b => b.Map.mListHexData);

    private void CheckPictureBook(in CFieldStageData.SFieldStageData stage, List<BuiltBoard> boards)
    {
        foreach (var (id, m) in tables.Rows<CMonsterData.SMonsterData>())
        {
            int[] homes = [m.mStageId1, m.mStageId2, m.mStageId3, m.mStageId4, m.mStageId5, m.mStageId6];
            if (homes.Contains(stage.mFIELD_STAGE_ID) && !Lives(boards, id))
                Fault(boards[0], $"the picture book says that {things.NameOfMonster(id)} lives here");
        }
        foreach (var (id, i) in tables.Rows<CItemData.SItemData>())
        {
            int[] places =
            [
                i.mCollectingStageId1, i.mCollectingStageId2, i.mCollectingStageId3,
                i.mCollectingStageId4, i.mCollectingStageId5, i.mCollectingStageId6,
            ];
            // What only a first victory or a mission brings can't be fetched there again.
            if (places.Contains(stage.mFIELD_STAGE_ID) && stage.mNormalClearItemId != id && !Gives(boards, stage.mStageItemId, id))
                Fault(boards[0], $"the picture book says that item {id} is found here again and again");
        }
    }

    /// <summary>
    /// Goes by the collected list, so a monster that only comes out of a trap, a hole or another
    /// monster lives here too.
    /// </summary>
    private static bool Lives(List<BuiltBoard> boards, int monster) => boards.Exists(b => b.Map.mListEnemyId.Contains(monster));

    /// <summary>Where stories are told, people come and go along the row of the goal.</summary>
    private void CheckStory(CMapData.SMapData place)
    {
        if (!tables.Rows<CFieldStageData.SFieldStageData>().TryGetValue(place.mFieldStageId, out var stage)) return;
        // Strata count from 1, so 2 means the second board of the chain. A stratum beyond the
        // chain, or a board without an end, is passed over.
        if (BoardsOf(stage.mStageLayoutId).ElementAtOrDefault(place.mStratum - 1) is not { End: { } end } board) return;
        int row = end.mHexParam.mHexZ, column = end.mHexParam.mHexX;
        // The first flag is enough, because PutObstacle fills the first slot before the others.
        // For a goal in column 5, columns 2 to 8 of its row are searched, planted obstacles
        // included.
        var wrong = board.Map.mListHexData.Find(h =>
            h.mFlagObstacle1 && h.mHexParam.mHexZ == row && Math.Abs(h.mHexParam.mHexX - column) <= 3);
        if (wrong is not null) Fault(board, "people in a story would run into what stands in the goal's row");
    }

    private void Fault(BuiltBoard board, string message) => output.Fault(board.File, board.Line, message);
}
