using Quorel.Content;

namespace Quorel.Tests.Content;

/// <summary>Boards of a small world in a folder of its own.</summary>
public sealed class StageKindTests : ContentTest
{
    public StageKindTests()
    {
        Write("tables/Common/CommonModelResourceData.csv", """
            mCOMMON_MODEL_RESOURCE_ID,mResourcePath
            1,models/monsters/mouse
            2,models/monsters/cheese
            3,models/monsters/crumb
            4,models/plants/tree
            5,models/field/chest
            """);
        // A cheese is a hole out of which mice come, and a mouse falls apart into crumbs.
        Write("tables/Monster/MonsterData.csv", """
            mMONSTER_ID,mModelResourceId,mIsMonsterHole,mMonsterGenerateId,mDivisionMonsterId1,mStageId1
            1001,1,,,3001,
            2001,2,yes,1,,
            3001,3,,,,
            """);
        // Closes the chain that the cheese begins: monster 2001 has generator 1, which brings
        // 1001, which divides into 3001. A board with just a cheese must therefore know all three.
        Write("tables/Monster/MonsterGenerateData.csv", "mMONSTER_GENERATE_ID,mIntervalTurnCount,mMonsterId1\n1,3,1001\n");
        Write("tables/Field/FieldTreeData.csv", "mTREE_ID,mModelResourceId,mTrapMonsterId\n1001,4,\n");
        Write("tables/Field/FieldTreasureBoxData.csv", "mTREASURE_BOX_ID,mResourceId\n7,5\n");
        Write("tables/Field/FieldManaPointData.csv", "mMANA_POINT_ID,mInterval\n1,4\n");
        Write("tables/Field/FieldBgResourceData.csv", "mBG_RES_ID,mResourcePath\n1000,models/field/ground-lawn\n");
        Write("tables/Field/FieldObstacleResourceData.csv",
            "mOBSTACLE_RESOURCE_ID,mResourcePath\n100100,obstacles/stone\n102000,obstacles/grove\n");
        // Layout 1 leads on to layout 2, and stage 11 below begins with layout 1. That is why the
        // drawings hold two boards wherever the whole stage is judged.
        Write("tables/Field/FieldStageLayoutData.csv", "mSTAGE_LAYOUT_ID,mPath,mNextStageLayoutId\n1,Stage/1,2\n2,Stage/2,\n");
        // Mission 1 needs one tree. Mission 2 has the number 0 but still needs a chest on the
        // stage, as the test of faults for missions shows.
        Write("tables/Field/FieldMissionData.csv", "mID_FIELD_MISSION,mFieldMission,mNumber\n1,TOTAL_TREE,1\n2,ALL_TREASURE,0\n");
        Write("tables/Field/FieldStageData.csv", """
            mFIELD_STAGE_ID,mStageLayoutId,mLimitTurn,mMissionId1,mMissionId2
            11,1,30,1,2
            """);
        // A sign can stand for more than one thing: c puts down a chest with a chance of 40 and
        // mana point 1. The two warps name each other's sign, so both have to be on a board.
        Write("stages/legend.stage", """
            .  plain
            @  start
            >  next
            *  goal
            (  warp to )
            )  warp to (
            t  tree
            o  stone
            c  chest 40%, mana 1
            B  cheese
            """);
    }

    [Fact]
    public void HexesKnowTheirNeighboursAsTheyAreDrawn()
    {
        // One drawing serves two boards. The 1 among the hexes is a spot, which the line of board
        // 1 fills with a tree and that of board 2 with a chest. Mirroring swaps left and right, so
        // the spot moves from hex 4 to hex 2 and the stone from 2 to 4.
        var output = Build("""
              . >
             o @ 1
              . .
            1  t
            2 mirrored c
            """);
        var map = Board(output, "Stage/1");
        // Ids count from near to far and from left to right: 0 1, 2 3 4, 5 6.
        var middle = map.mListHexData[map.mStartHexId].mHexParam;
        Assert.Equal(3, middle.mHexId);
        Assert.Equal((0, 1, 2, 4, 5, 6), (middle.mNeighborHexBackLeft, middle.mNeighborHexBackRight, middle.mNeighborHexLeft,
            middle.mNeighborHexRight, middle.mNeighborHexForwardLeft, middle.mNeighborHexForwardRight));
        // The stone on hex 2 still counts as a neighbour, although its hex isn't enabled.
        Assert.Equal(6, middle.mListNeighbors.Count);
        // Hex 4 is at the right edge, so its list holds just the three neighbours that exist.
        Assert.Equal([1, 3, 6], map.mListHexData[4].mHexParam.mListNeighbors.Order());
        // Where the game puts hexes, neighbours are equally far apart, and those ahead lie further away.
        Assert.All(middle.mListNeighbors, id => Assert.InRange(Vector2.Distance(Place(map, 3), Place(map, id)), 1.6f, 1.8f));
        // Both axes run against the drawing: ahead means a smaller z, and right means a smaller x.
        Assert.True(Place(map, 5).Y < Place(map, 3).Y && Place(map, 4).X < Place(map, 3).X);

        Assert.Equal((1001, false), (map.mListHexData[4].mTreeId, map.mListHexData[2].mHexParam.mEnabled));
        var mirrored = Board(output, "Stage/2");
        Assert.Equal((7, 40, 1),
            (mirrored.mListHexData[2].mTreasureBoxId, mirrored.mListHexData[2].mTreasureBoxProb, mirrored.mListHexData[2].mManaPointId));
        Assert.True(mirrored.mListHexData[4].mFlagObstacle1);
    }

    [Fact]
    public void ABoardListsAllThatMayEverAppearOnIt()
    {
        var output = Build("""
            around grove
              B .
             @ . t >
            1
            """);
        var map = Board(output, "Stage/1");
        // Only the cheese is drawn; the mouse and the crumb get into the list through the tables.
        Assert.Equal([1001, 2001, 3001], map.mListEnemyId.Order());
        Assert.Equal([102000], map.mListObstacleId);
        Assert.Equal((1, 0), (map.mTotalTreeNum, map.mTotalTreasureBoxNum));
        // What grows round the board is no part of it.
        Assert.All(map.mListHexData.Where(static h => h.mFlagObstacle1), h =>
            Assert.True(!h.mHexParam.mEnabled && h.mHexParam.mListNeighbors.Count == 0));
        // These ids are used as indexes into mListHexData, so they have to stay within it even
        // with the grove added round the board.
        foreach (int id in (int[])[map.mStartHexId, map.mCameraLimitHexIdLB, map.mCameraLimitHexIdRF, .. map.mArrayDestinationHexId])
            Assert.InRange(id, 0, map.mListHexData.Count - 1);
        // A hex's id equals its place in the list, which lookups such as mListHexData[id] depend
        // on.
        Assert.Equal(Enumerable.Range(0, map.mListHexData.Count), map.mListHexData.Select(static h => h.mHexParam.mHexId));
    }

    [Theory]
    [InlineData("@ . ! >\n1", 2, "the legend doesn't tell what \"!\" is")]
    [InlineData(". .\n@ . >\n1", 3, "hexes stand between those of the next rows, two columns apart")]
    [InlineData("@ 1 2 >\n1 . ", 3, "nothing is told for spot 2 of line 2")]
    [InlineData(". . >\n1", 3, "the board has no start")]
    [InlineData("@ ( >\n1", 2, "( leads to ), which isn't on the board")]
    [InlineData("@ . >\n3", 3, "FieldStageLayoutData has no row 3")]
    [InlineData("@ . >\nfence hedge", 3, "\"fence\" is neither a sign, a board's number, nor ground, around or edge")]
    [InlineData("@ o >\n1", 3, "nobody gets from the start to the end")]
    [InlineData("@ c >\n1", 3, "nobody gets from the start to the end")]
    [InlineData("@ . .\n1", 3, "no way leads on")]
    public void FaultsNameTheLine(string board, int line, string fault)
    {
        string[] lines = board.Split('\n');
        // Rows of hexes get a space in front, while lines that begin with a digit or an f stay at
        // the left as instructions. No line may be empty, because its first character is looked
        // at.
        string drawn = string.Join('\n', lines.Select(static l => char.IsAsciiDigit(l[0]) || l[0] == 'f' ? l : " " + l));
        // The second board is sound, so that only the first can be at fault.
        var output = Build(drawn + "\n @ ) ( t *\n2");
        // Looks for the whole message among the faults, and others may stand beside it.
        Assert.Contains($"stages/field.stage:{line}: {fault}", output.Faults);
    }

    [Fact]
    public void AStageCanBeWonInTimeAndHasWhatItsMissionsNeed()
    {
        var output = Build($"""
             @{string.Concat(Enumerable.Repeat(" .", 70))} >
            1
             @ *
            2
            """);
        Assert.Equal(
        [
            "stages/field.stage:3: the way through the stage takes about 23 of its 30 turns",
            "stages/field.stage:3: the stage has only 0 of 1 trees for its mission 1",
            "stages/field.stage:3: the stage has no chest for its mission 2",
        ], output.Faults);
    }

    /// <summary>
    /// A tree leaves item 1, the chest 2, the crumbs of the cheese's mice 3, companions find 4, each victory brings 5, and the
    /// first one 6. The picture book names the stage for whatever its mission asks for.
    /// </summary>
    [Theory]
    [InlineData("GET_ITEM,1,1")]
    [InlineData("GET_ITEM,1,2")]
    [InlineData("GET_ITEM,1,3")]
    [InlineData("GET_ITEM,1,4")]
    [InlineData("GET_ITEM,1,5", "the stage has nothing that gives item 5 for its mission 1")]
    [InlineData("GET_ITEM,1,6", "the stage has nothing that gives item 6 for its mission 1",
        "the picture book says that item 6 is found here again and again")]
    [InlineData("TOTAL_TREE,2,")]
    [InlineData("ALL_TREE,0,", "the stage has 8 turns, but 9 blows to strike for its mission 1")]
    public void AStageHasWhatItsMissionAndThePictureBookPromise(string mission, params string[] faults)
    {
        Write("tables/Monster/MonsterItemData.csv", "mMONSTER_ITEM_ID,mDropItemId1\n1,3\n");
        // Replaces the constructor's table to add the column for items: the crumb, 3001, now has
        // item row 1, which drops item 3. The mice reach it only by falling apart.
        Write("tables/Monster/MonsterData.csv", """
            mMONSTER_ID,mModelResourceId,mIsMonsterHole,mMonsterGenerateId,mDivisionMonsterId1,mMonsterItemId
            1001,1,,,3001,
            2001,2,yes,1,,
            3001,3,,,,1
            """);
        // Blows are counted with the skills for trees: power 200 takes 2 off, so a tree with 5
        // needs 3 blows, and three trees need 9, more than the 8 turns. Two trees need 6 and fit.
        // The 900 is for enemies and would make it one blow each if it counted.
        Write("tables/Skill/ActiveSkillData.csv", "mACTIVE_SKILL_ID,mSkillTarget,mPower\n1,TREE,100\n2,TREE,200\n3,ENEMY,900\n");
        Write("tables/Field/FieldTreeData.csv", "mTREE_ID,mModelResourceId,mTrapMonsterId,mHp,mTreeItemId\n1001,4,,5,1\n");
        Write("tables/Field/FieldTreeItemData.csv", "mTREE_ITEM_ID,mDropItemId1\n1,1\n");
        Write("tables/Field/FieldTreasureBoxData.csv", "mTREASURE_BOX_ID,mResourceId,mTreasureItemId1\n7,5,2\n");
        Write("tables/Field/FieldStageItemData.csv", "mSTAGE_ITEM_ID,mStoneDropItemId1\n1,4\n");
        Write("tables/Field/FieldMissionData.csv", $"mID_FIELD_MISSION,mFieldMission,mNumber,mItemId\n1,{mission}\n");
        // Item 6 comes with the first victory only and item 5 with the later ones, so neither can
        // serve a mission within the stage; the picture book objects to 6 alone.
        Write("tables/Field/FieldStageData.csv", """
            mFIELD_STAGE_ID,mStageLayoutId,mLimitTurn,mMissionId1,mStageItemId,mFirstClearItemId,mNormalClearItemId
            11,1,8,1,1,6,5
            """);
        // Takes the item from the mission's third field, which is why missions without an item
        // still end in a comma. Their row then has an empty id.
        Write("tables/Item/ItemData.csv", $"mITEM_ID,mCollectingStageId1\n{mission.Split(',')[2]},11\n");

        var output = Build("""
              t t t
             @ . . >
              c B
            1
             @ *
            2
            """);

        Assert.Equal(faults.Select(static fault => "stages/field.stage:5: " + fault), output.Faults);
    }

    /// <summary>Builds one file of boards on the lawn, whose first line is taken.</summary>
    private ContentOutput Build(string boards)
    {
        Write("stages/field.stage", $"ground lawn\n{boards}\n");
        return Build(new StageKind());
    }

    /// <summary>
    /// Single throws unless exactly one asset has this path, so a board that wasn't built fails
    /// here.
    /// </summary>
    private static StageMapData Board(ContentOutput output, string path) =>
        RecordJson.Read<StageMapData>(output.Assets.Single(a => a.Path == path).Data);

    /// <summary>Where the game puts a hex: x and z.</summary>
    private static Vector2 Place(StageMapData map, int id)
    {
        var hex = map.mListHexData[id].mHexParam;
        // Odd rows are shifted by 0.85, half the width of 1.7, and rows are 1.5 apart. Neighbours
        // in a row are thus 1.7 apart and those in the next row about 1.72, the root of 0.85² +
        // 1.5², both within the range the test allows.
        return new(hex.mHexX * -1.7f - (hex.mHexZ % 2 == 1 ? 0.85f : 0), hex.mHexZ * -1.5f);
    }
}
