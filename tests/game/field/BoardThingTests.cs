/*
 * Drives the controllers of trees, chests and mana points on the middle hex of a small board. Each
 * test first writes the table rows that its object looks up by id, then sets the object up and
 * moves time on by frames or counted turns. What is checked is mostly the link between an object
 * and its hex: the flags have to change when a tree falls, a chest opens or mana is taken.
 * PlantTree does the setup for the tree tests.
 */
using static Quorel.CActiveSkillData;
using static Quorel.CFieldManaPointData;
using static Quorel.CFieldTreasureBoxData;
using static Quorel.CFieldTreeData;
using static Quorel.CFieldTreeItemData;
using static Quorel.CMonsterSkillData;

namespace Quorel.Tests.Game;

/// <summary>What stands on the board: trees to fell, chests to open, mana that grows again.</summary>
public sealed class BoardThingTests : PlayerTest
{
    private readonly FieldHexManager board;

    // Here nothing has any actions to play, so that all are over at once.
    public BoardThingTests() => board = SmallBoard.Make();

    /// <summary>
    /// The tree starts with 10 points, and both attacks together leave the given rest: a power of
    /// 250 takes 2, 50 and 0 still take 1, and 9000 stops at 0.
    /// </summary>
    [Theory]
    [InlineData(250, 8)]
    [InlineData(50, 9)]
    [InlineData(0, 9)]
    [InlineData(9000, 0)]
    public void ASkillCutsIntoATreeByItsOwnPower(int power, int left)
    {
        Rows(new SActiveSkillData { mACTIVE_SKILL_ID = 1, mPower = power }, new SActiveSkillData { mACTIVE_SKILL_ID = 2, mPower = 150 });
        Rows(new SMonsterSkillData { mMONSTER_SKILL_ID = 1 });
        var tree = PlantTree();
        // The 999 would fell the tree at once if it counted; that 9 points can be left shows that
        // the damage comes from the skill's row.
        tree.AttackedByActiveSkill(1, 999);
        tree.AttackedByMonsterSkill(1, 999);
        Assert.Equal((left, left == 0), (tree.mHp, tree.IsDead()));
        // A power of 150 gives back 1 point, even to a tree that is at 0.
        tree.HealedByActiveSkill(2);
        Assert.Equal(left + 1, tree.mHp);
        // Negative damage heals, but not beyond the 10 points of the tree's row.
        tree.HpDamaged(-100);
        Assert.Equal(10, tree.mHp);
    }

    [Fact]
    public void AFelledTreeFreesItsHexAndIsWaitedForNoLonger()
    {
        var tree = PlantTree();
        var trees = Scene.Find("TreeManager")!.Get<FieldTreeManager>()!;
        tree.HpDamaged(4);
        // The manager counts as busy from here until the animation is over, and whoever waits for
        // IsIdleAll waits that long. With 6 points left the tree keeps its hex.
        tree.StartDamageAnimation();
        Assert.False(trees.IsIdleAll());
        Assert.True(board.IsTree(SmallBoard.Middle));
        Frames(3);
        Assert.True(trees.IsIdleAll());

        tree.HpDamaged(40);
        tree.StartDamageAnimation();
        // The hex is free as soon as the fatal animation starts. The tree leaves the manager's
        // list within 3 frames, while its object stays in the scene for longer and is gone after
        // 62 more.
        Assert.False(board.IsTree(SmallBoard.Middle));
        Frames(3);
        Assert.True(trees.IsIdleAll());
        Assert.Empty(trees.mListTreeController);
        Assert.True(tree.Exists());
        Frames(62);
        Assert.False(tree.Exists());
    }

    [Fact]
    public void ATreeDropsByItsRatesAndOftenNothing()
    {
        // The id 3 is the one that PlantTree writes into the tree's row as mTreeItemId.
        Rows(new SFieldTreeItemData
        {
            mTREE_ITEM_ID = 3, mDropItemId1 = 11, mDropItemRate1 = 30, mDropItemId2 = 12, mDropItemRate2 = 20, mDropItemId3 = -1,
        });
        var tree = PlantTree();
        var drops = Enumerable.Range(0, 2000).Select(_ => tree.GetDropItemId()).CountBy(static i => i).ToDictionary();
        Assert.Equal([-1, 11, 12], drops.Keys.Order());
        // Rates are percentages: 2000 draws should give about 600 times 11 and 400 times 12, the
        // rest -1 for nothing. The bounds lie some six standard deviations away, so chance alone
        // hardly ever fails this.
        Assert.InRange(drops[11], 480, 720);
        Assert.InRange(drops[12], 290, 510);
    }

    /// <summary>
    /// The second case has enemies but no trap: the list of five is filled whenever the row allows
    /// a trap, whatever the roll for mIsTrap gives.
    /// </summary>
    [Theory]
    [InlineData(false, 100, false, 0)]
    [InlineData(true, 0, false, 5)]
    [InlineData(true, 100, true, 5)]
    [Provokes("罠出現エネミー")]
    public void WhoJumpsOutIsKnownBeforeTheChestIsOpened(bool canBeTrap, int chance, bool isTrap, int enemies)
    {
        Rows(new SFieldTreasureBoxData
        {
            mTREASURE_BOX_ID = 2, mIsTrap = canBeTrap, mTreasureTrapProb = chance, mTreasureMonsterId1 = 1001, mTreasureMonsterProb1 = 60,
        });
        var hex = board.GetHexController(SmallBoard.Middle);
        hex.SetFlagTreasureBox(true);
        hex.SetTreasureBoxObject(SceneObject.Create("TreasureBox", hex.Object), 2);
        var box = hex.GetTreasureBoxController()!;
        Assert.Equal((isTrap, enemies), (box.mIsTrap, box.mListTrapEnemyId.Count));
        // With one monster in the row all five are that one, though its rate is just 60.
        Assert.All(box.mListTrapEnemyId, static id => Assert.Equal(1001, id));

        box.SetStateOpening();
        Frames(3);
        Assert.True(box.IsOpened());
        Assert.Equal((false, false), (hex.mIsTreasureBox, hex.mIsEnable));
        // Errors from the steps before must not count, since the draws are checked for none and
        // the one too many for exactly one.
        Errors.Clear();
        for (int i = 0; i < enemies; i++) box.GetTrapEnemyId();
        Assert.Empty(Errors);
        Assert.Equal(-1, box.GetTrapEnemyId());
        Assert.Single(Errors);
    }

    [Fact]
    public void TakenManaGrowsAgainAfterItsTurns()
    {
        Rows(new SFieldManaPointData { mMANA_POINT_ID = 1, mInterval = 3, mEndEffectId = -1, mLoopEffectId = -1 });
        var hex = board.GetHexController(SmallBoard.Middle);
        hex.mHexData.mManaPointId = 1;
        hex.mIsManaPoint = true;
        hex.mManaPointObject = SceneObject.Create("ManaPoint", hex.Object);
        // Turns that pass while the mana stands there must not count. If these five did, it would
        // be asked for on turns 1 and 4 below instead of 3 and 6.
        for (int turn = 0; turn < 5; turn++) board.CountTurn();
        Assert.True(hex.IsManaPointEnable());
        hex.RemoveManaPointObject();
        Assert.False(hex.IsManaPointEnable());

        var asked = new List<int>();
        for (int turn = 1; turn <= 6; turn++)
        {
            // Cleared before each turn, so that an error can be put down to that turn.
            Errors.Clear();
            board.CountTurn();
            // Here it has no model, which is told each time when it would stand there again.
            if (Errors.Count > 0) asked.Add(turn);
        }
        Assert.Equal([3, 6], asked);
    }

    /// <summary>
    /// Plants a tree of 10 points on the middle hex. The row has to be there before Initialize
    /// looks up id 7, and the hex's flag and the manager's list are filled by hand, because the
    /// felling test watches both being cleared.
    /// </summary>
    private FieldTreeController PlantTree()
    {
        Rows(new SFieldTreeData { mTREE_ID = 7, mHp = 10, mTreeItemId = 3 });
        var trees = SceneObject.Create("TreeManager").Add<FieldTreeManager>();
        trees.Initialize();
        var hex = board.GetHexController(SmallBoard.Middle);
        hex.SetFlagTree(true);
        var tree = SceneObject.Create("Tree", trees.Object).Add<FieldTreeController>();
        tree.Initialize(7, trees, hex);
        trees.mListTreeController.Add(tree);
        return tree;
    }
}
